using FBConfig;

namespace Tilewind.Meta.Store.Items;

/// <summary>An entry that is no product: the show-more button, the daily trivia, a basket or a carousel's marker.</summary>
public sealed class GenericStoreItem : StoreItem
{
    public GenericStoreItem(IAPStoreItemConfig row) => (Uid, Prefab) = (row.ItemUid ?? "", row.Prefab);
}
