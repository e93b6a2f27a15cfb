/*
 * Offers the current item of an endless treasure chain on a banner. ShouldBeShown looks the item
 * up on the template, and OnSetup looks it up again on the copy and keeps it, so that a tap buys
 * the item that was displayed. Whether the item has a chest decides both the picture and the way
 * the reward is presented.
 */
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Purchases.Treasures;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>Sells the next item of an endless treasure, while that is one to buy. Its grant moves the chain on.</summary>
public sealed class EndlessTreasureBanner : BannerView
{
    [Authored]
    internal UiImage _visualTypeImage = null!;

    /// <summary>The icon for an item without a chest.</summary>
    [Authored]
    internal Sprite? _defaultIcon;

    [Authored]
    internal IAPInfo _iapInfo = null!;

    [Authored]
    internal EndlessTreasureVisualConfig _endlessTreasureVisualConfig = new([]);

    [Authored]
    internal string _endlessTreasureUid = "";

    private EndlessTreasure _endlessTreasureItem = null!;

    protected override string TitleLocalizationUid => "ENDLESS_TREASURE_TITLE";

    private bool HasChest => _endlessTreasureItem.VisualType != VisualType.None;

    /// <summary>
    /// The pattern also rejects null, so a chain without a current item hides the banner.
    /// </summary>
    public override bool ShouldBeShown() => Service<IapManager>().Ready && FindCurrentItem() is { HasStoreItem: true };

    protected override void OnSetup()
    {
        // Counts on ShouldBeShown having passed: a null item would throw on the next line.
        // HasChest reads this field, so it is set first.
        _endlessTreasureItem = FindCurrentItem()!;
        _iapInfo.Setup(_endlessTreasureItem.StoreMarketItemConfig, _endlessTreasureItem.ProductData!);
        _visualTypeImage.Sprite =
            HasChest ? _endlessTreasureVisualConfig.GetSprite(_endlessTreasureItem.VisualType) : _defaultIcon;
    }

    protected override void ActionButtonHandler()
    {
        string productUid = _endlessTreasureItem.StoreMarketItemConfig.Uid;
        // Items with a chest get the reward screen with the view for that chest; the others get
        // neither.
        BannerManager.DoBannerPurchase(productUid, Banner.Promotion?.Uid, new IapPurchaseParams
        {
            ShowGacha = false,
            ShowGenericRewardScreen = HasChest,
            RewardViewOverride = HasChest ? _endlessTreasureVisualConfig.GetViewOverride(_endlessTreasureItem.VisualType) : null,
        });
    }

    private EndlessTreasure? FindCurrentItem() =>
        Service<EndlessTreasureManager>().GetCurrentEndlessTreasureItem(_endlessTreasureUid);
}
