namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Hands out the pooled objects of currency flights.</summary>
public interface ICurrencyObjectProvider
{
    /// <summary>Returns an icon for the currency, or null. Its picture may arrive later.</summary>
    SceneObject? GetCurrencyObject(string currencyUid);

    /// <summary>Returns a copy of an effect template, or null.</summary>
    SceneObject? GetImpactFx(SceneObject template);
}
