/*
 * Reports taps on its one button together with the item given last. The click handler captures
 * that item and replaces the former one, so a reused view never reports an old item.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Store.Items;
using Tilewind.Ui;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Store.Views;

/// <summary>An entry that is a single button.</summary>
public class GenericStoreItemView : ContextedUiBehaviour, IStoreItemView
{
    [Authored]
    internal UiButton _button = null!;

    public event Action<StoreItem?>? OnClick;

    public void SetStoreItem(StoreItem item)
    {
        _button.ReplaceOnClick(() => OnClick?.Invoke(item));
        LazyInit();
    }

    protected override void InitWithContextInternal(IContext context)
    {
    }
}
