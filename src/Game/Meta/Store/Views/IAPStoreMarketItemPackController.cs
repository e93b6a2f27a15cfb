namespace Tilewind.Meta.Store.Views;

/// <summary>The store entry of a pack that is shown by its name and description.</summary>
public sealed class IAPStoreMarketItemPackController : BaseStoreItemView;
