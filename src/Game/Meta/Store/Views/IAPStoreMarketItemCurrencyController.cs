namespace Tilewind.Meta.Store.Views;

/// <summary>The entry of an amount of coins.</summary>
public sealed class IAPStoreMarketItemCurrencyController : BaseStoreItemView;
