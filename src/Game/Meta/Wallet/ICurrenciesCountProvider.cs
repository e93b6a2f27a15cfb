namespace Tilewind.Meta.Wallet;

/// <summary>The numbers on flying icons.</summary>
public interface ICurrenciesCountProvider
{
    bool ShouldDisplayCount(string currencyUid);

    string GetLocalizedCount(string currencyUid, int count);
}
