using Tilewind.Meta.Store.Items;

namespace Tilewind.Meta.Store.Views;

/// <summary>The view of an entry of the store.</summary>
public interface IStoreItemView
{
    event Action<StoreItem?>? OnClick;

    /// <summary>Called whenever the view is taken from its pool.</summary>
    void SetStoreItem(StoreItem item);
}
