namespace Tilewind.Meta.Wallet;

/// <summary>Provides the numbers shown on flying icons.</summary>
public interface ICurrenciesCountProvider
{
    bool ShouldDisplayCount(string currencyUid);

    string GetLocalizedCount(string currencyUid, int count);
}
