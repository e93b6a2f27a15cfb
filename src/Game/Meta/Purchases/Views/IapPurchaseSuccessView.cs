/*
 * Opens the panel and shows at most one picture: the row's Icon wins over its IconPrefab, and a
 * row with neither shows none.
 */
using FBConfig;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Purchases.Views;

/// <summary>Thanks for a purchase and shows the product's picture.</summary>
public sealed class IapPurchaseSuccessView : IapPurchaseResultView
{
    [Authored]
    internal AsyncLoadableImage _icon = null!;

    [Authored]
    internal AsyncLoadablePrefab _iconPrefab = null!;

    public void Show(IAPStoreMarketItemConfig row)
    {
        Show();
        // Both are hidden first, so a picture from an earlier purchase can't stay beside or
        // instead of the new one.
        _icon.Hide();
        _iconPrefab.Hide();
        if (row.Icon is { Length: > 0 } icon)
            _icon.Show(icon);
        else if (row.IconPrefab is { Length: > 0 } template)
            _iconPrefab.Show(template);
    }
}
