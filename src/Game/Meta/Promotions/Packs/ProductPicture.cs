using FBConfig;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>Shows a product's icon, or else its icon template. It does nothing unless it has a place for each.</summary>
[AuthoredRecord]
public sealed class ProductPicture
{
    [Authored]
    internal AsyncLoadableImage? _storeItemImage;

    [Authored]
    internal AsyncLoadablePrefab? _storeItemPrefab;

    public void Show(IAPStoreMarketItemConfig row)
    {
        if (_storeItemImage is null || _storeItemPrefab is null)
            return;

        Hide();
        if (!string.IsNullOrEmpty(row.Icon))
            _storeItemImage.Show(row.Icon);
        else if (!string.IsNullOrEmpty(row.IconPrefab))
            _storeItemPrefab.Show(row.IconPrefab);
    }

    public void Hide()
    {
        _storeItemImage?.Hide();
        _storeItemPrefab?.Hide();
    }
}
