/*
 * Dresses a pack's modal from _config and lists the product's rewards. OnSetup applies the colours
 * and then runs the base setup, while ShowContent takes the product's row, chooses the picture and
 * has _marketItemFactory make an item for each reward. The items come from one pattern, which is
 * why the order of these steps matters.
 */
using FBConfig;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>A pack in the colours of its configuration, with the product's picture and a list of its rewards.</summary>
public sealed class PackPromotionView : ProductPromotionView
{
    [Authored]
    internal PackPromotionConfig _config = new();

    [Authored]
    internal UiGradient _headerGradient = null!;

    [Authored]
    internal UiGradient _rewardBackgroundGradient = null!;

    [Authored]
    internal UiImage[] _mainBackgroundImage = [];

    /// <summary>Belongs to the pattern of the reward items, so it is tinted before any is made.</summary>
    [Authored]
    internal UiImage _rewardItemBackgroundImage = null!;

    [Authored]
    internal ProductPicture _picture = new();

    [Authored]
    internal UiImage _customRewardImage = null!;

    [Authored]
    internal MarketItemFactory _marketItemFactory = null!;

    [Authored]
    internal Transform _contentRoot = null!;

    public override string StoreItemUid => _config.StoreItemUid;

    public void InitColorsFromConfig()
    {
        _headerGradient.Gradient = _config.HeaderGradient;
        _rewardBackgroundGradient.Gradient = _config.RewardBackgroundGradient;
        foreach (UiImage image in _mainBackgroundImage)
            image.Color = _config.MainColor;

        _rewardItemBackgroundImage.Color = _config.RewardItemBackgroundColor;
        _customRewardImage.Sprite = _config.CustomRewardSprite;
        // Without a sprite the image's object is switched off, so no blank picture is left in the
        // header.
        _customRewardImage.SceneObject.SetActive(_config.CustomRewardSprite is not null);
    }

    protected override void OnSetup()
    {
        // Comes before the base setup so that ShowContent cannot run first; an item made earlier
        // would keep the pattern's old colour.
        InitColorsFromConfig();
        base.OnSetup();
    }

    protected override void ShowContent(IAPStoreMarketItemConfig row)
    {
        if (_config.CustomRewardSprite is not null)
            _picture.Show(row);
        else
            _picture.Hide();

        _marketItemFactory.Init();
        // Set before the loop, since it has to be known when Create writes the count of endless
        // lives.
        _marketItemFactory.UseShortVersionFor([InventoryItems.InfLife]);
        foreach ((string uid, long count) in row.GetPackReward())
        {
            SceneObject item = _marketItemFactory.Create(uid, count);
            item.Transform.SetParent(_contentRoot, keepWorldPlace: false);
            // The pattern is kept inactive, so the item is switched on here, once it is in its
            // row.
            item.SetActive(true);
        }
    }
}
