namespace Tilewind.Meta.Store.Views;

/// <summary>The entry of a pack that is told by its name and description.</summary>
public sealed class IAPStoreMarketItemPackController : BaseStoreItemView;
