using FBConfig;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>Buy one, get one: the template shows the parts, and the buttons of the free ones buy the whole product too.</summary>
public sealed class B1G1PackPromotionView : ProductPromotionView
{
    /// <summary>Only its product is used.</summary>
    [Authored]
    internal PackPromotionConfig _config = new();

    [Authored]
    internal UiButton? _b1g1LockedFreeButton;

    [Authored]
    internal UiButton? _b1g2LockedFreeButton;

    public override string StoreItemUid => _config.StoreItemUid;

    protected override void ShowContent(IAPStoreMarketItemConfig row)
    {
        _b1g1LockedFreeButton.ReplaceOnClick(BuyButtonHandler);
        _b1g2LockedFreeButton.ReplaceOnClick(BuyButtonHandler);
    }
}
