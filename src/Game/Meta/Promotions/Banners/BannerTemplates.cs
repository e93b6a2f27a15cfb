/*
 * Builds the banner templates by name. Names lists the keys of one table and Build runs the
 * builder stored under a key, so an entry in that table is all that makes a template known here.
 * The builders go through BannerCard, which takes the sort order, a card picture and a button
 * text, and hands a callback the new view and card to fill. The callbacks write the authored
 * fields that the views read later in Setup and ShouldBeShown. The small helpers at the end create
 * the parts that several banners have in common.
 */
using System.Numerics;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Meta.Promotions.Packs;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Meta.Store.Views;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Promotions.Banners;

/// <summary>The banners of the promotions, and the two that are built in.</summary>
[TemplateFamily]
internal static class BannerTemplates
{
    /// <summary>
    /// BannersConfig maps the uids of the two banners without a promotion to these names, so they
    /// must stay keys of the table below.
    /// </summary>
    public const string AskForLives = "banner_ask_for_lives";
    public const string Wheel = "banner_out_of_moves_gacha";

    private const string Sunset = "card-offer";
    private const string Sea = "promo-card";
    /// <summary>
    /// Builders that pass this as the button text take the third callback argument as the price
    /// text and hand it to their view or info. The others pass a text id and discard that argument.
    /// </summary>
    private const string Price = "";
    private const float PictureSize = 176;

    /// <summary>
    /// These two arrays are shared by several templates, so writing to an element would move all
    /// the banners that hold the array.
    /// </summary>
    private static readonly BannerPlacement[] s_outOfMoves = [BannerPlacement.OutOfMoves];
    private static readonly BannerPlacement[] s_outOfLives = [BannerPlacement.OutOfLives];

    /// <summary>
    /// A name missing here makes Build throw a KeyNotFoundException, and a name entered twice keeps
    /// only the later builder, without an error. The starter pack passes an empty placement list,
    /// which lets all carousels show it, while the other packs are kept to the out-of-moves modal.
    /// </summary>
    private static readonly Dictionary<string, Func<UiBuilder, SceneObject>> s_builders = new()
    {
        [Wheel] = BuildWheel,
        [AskForLives] = static ui => Generic(ui, 0, "team", "NO_MORE_LIVES_ASK_TEAM", "BANNER_ASK_DESC", "BANNER_ASK_BUTTON"),
        ["promo_heart_well_banner"] = HeartWell,
        ["promo_starter_banner"] = static ui => Pack(ui, 20, PromotionProducts.Starter, placements: []),
        ["promo_explorer_banner"] = static ui => Pack(ui, 30, PromotionProducts.Explorer, s_outOfMoves),
        ["promo_double_banner"] = static ui => Pack(ui, 30, PromotionProducts.Double, s_outOfMoves),
        ["promo_weekend_banner"] = static ui => Pack(ui, 30, PromotionProducts.Weekend, s_outOfMoves),
        ["promo_sale_banner"] = Sale,
        ["promo_treasure_banner"] = Treasure,
        ["promo_basket_banner"] = Basket,
        ["promo_survey_banner"] = static ui => Generic(ui, 60, "chat", "SURVEY_TITLE", "BANNER_SURVEY_DESC", "OPEN_LOC"),
    };

    public static IEnumerable<string> Names => s_builders.Keys;

    public static SceneObject Build(UiBuilder ui, string name) => s_builders[name](ui);

    /// <summary>
    /// Sets no placements, so the view keeps its empty default and is not tied to one modal.
    /// </summary>
    private static SceneObject BuildWheel(UiBuilder ui) =>
        ui.BannerCard<OutOfMovesGachaBannerView>(0, Sea, "BANNER_WHEEL_BUTTON", (view, card, _) =>
        {
            ui.WheelDisc(card, PictureSize, view._gachaThemeableView, BannerLook.PicturePlace + new Vector2(0, 4));
            ui.BannerText(card, "BANNER_WHEEL_DESC");
            UiText free = ui.Tag(card, "Ribbon", "PROMO_FREE", 180, new(324, 110));
            // The ribbon component goes on the parent of the tag's text, so hiding the ribbon
            // hides the whole tag and not just its words.
            view._saleRibbon = free.Transform.Parent!.SceneObject.Add<SaleRibbon>(ribbon => ribbon._title = free.Localized());
            // Setup passes this id to the ribbon's SetTitle, so it has to repeat the id that the
            // tag was built with.
            view._saleRibbonText = "PROMO_FREE";
        });

    /// <summary>
    /// Fixes the placement to the out-of-lives modal for its callers, the survey included.
    /// </summary>
    private static SceneObject Generic(
        UiBuilder ui, int sortOrder, string picture, string titleId, string textId, string buttonId) =>
        ui.BannerCard<GenericBannerView>(sortOrder, Sea, buttonId, (view, card, _) =>
        {
            (view._titleLocalizationUid, view._specifiedPlacements) = (titleId, s_outOfLives);
            AddPicture(ui, card, picture);
            ui.BannerText(card, textId);
        });

    private static SceneObject HeartWell(UiBuilder ui) =>
        ui.BannerCard<HeartWellBannerView>(10, Sunset, Price, (view, card, price) =>
        {
            (view._priceText, view._specifiedPlacements) = (price, s_outOfLives);
            AddPicture(ui, card, "promo-heart-well");
            ui.BannerText(card, "IAP_HEART_WELL_DESC");
        });

    private static SceneObject Pack(UiBuilder ui, int sortOrder, string product, BannerPlacement[] placements) =>
        ui.BannerCard<IAPBannerView>(sortOrder, Sunset, Price, (view, card, price) =>
        {
            (view._storeItemUid, view._specifiedPlacements, view._skipClaimModal) = (product, placements, true);
            // The icon is an argument, so it is created on the card before the badge and the chips
            // that AddInfo adds.
            view._iapInfo = AddInfo(ui, card, price, ui.ProductIcon(card, PictureSize, BannerLook.PicturePlace));
            view._timer = ui.BannerTimer(card);
        });

    private static SceneObject Treasure(UiBuilder ui) =>
        ui.BannerCard<EndlessTreasureBanner>(40, Sunset, Price, (view, card, price) =>
        {
            (view._endlessTreasureUid, view._specifiedPlacements) = ("default", s_outOfMoves);
            view._visualTypeImage = AddPicture(ui, card, "coin-heap-2");
            view._endlessTreasureVisualConfig = EndlessTreasureTemplate.Chests();
            // Must follow the line that adds the picture, because the sprite is read back from it.
            // The view returns to this sprite for an item without a chest.
            view._defaultIcon = view._visualTypeImage.Sprite;
            // The info gets a ProductPicture of its own, not tied to the picture above, because
            // the view chooses that sprite itself in OnSetup.
            view._iapInfo = AddInfo(ui, card, price, new ProductPicture());
        });

    private static SceneObject Sale(UiBuilder ui) => ui.BannerCard<DiscountSaleBanner>(40, Sunset, "OPEN_LOC", (view, card, _) =>
    {
        (view._titleLocalizationUid, view._storeUidToFocus) = ("PROMO_SALE_TITLE", PromotionProducts.Sale);
        (view._specifiedPlacements, view._timer) = (s_outOfMoves, ui.BannerTimer(card));
        AddPicture(ui, card, "promo-sale");
        ui.BannerText(card, "PROMO_SALE_DESC");
    });

    private static SceneObject Basket(UiBuilder ui) => ui.BannerCard<BasketBannerView>(50, Sea, Price, (view, card, price) =>
    {
        (view._basketUid, view._storeItemUid) = ("basket_bronze", "com.kitewren.qp.basket.bronze");
        view._specifiedPlacements = s_outOfLives;
        // This chip takes the place that the coins chip has on a pack, 112 left of the details.
        // The info below gets no left item, so its Setup skips that side, and BasketBannerView
        // writes the number.
        view._coinsTotalNumberText =
            ui.Chip(card, "Total", "coin", "", new(210, 84), BannerLook.DetailsPlace - new Vector2(112, 0));
        view._iapInfo = card.Add<IAPInfo>(info =>
        {
            (info._priceText, info._picture) = (price, ui.ProductIcon(card, PictureSize, BannerLook.PicturePlace));
            info._rightAPBannerItem = AddItem(ui, card, "Period", 108);
            // No subtitle type is given, so it is LocalizedUid, the zero value, and the text is
            // looked up as an id.
            info._rightItemConfig = new() { Icon = LookPictures.Find("promo-calendar"), SubtitleText = "BANNER_BASKET_PERIOD" };
        });
    });

    /// <summary>The price, the discount, and the product's coins and boosters on two chips.</summary>
    private static IAPInfo AddInfo(UiBuilder ui, SceneObject card, UiText price, ProductPicture picture) =>
        card.Add<IAPInfo>(info =>
        {
            (info._priceText, info._picture, info._discountBadge) = (price, picture, ui.BannerDiscount(card));
            info._leftIAPBannerItem = AddItem(ui, card, "Coins", -112);
            info._rightAPBannerItem = AddItem(ui, card, "Boosters", 108);
            // The Coins and Boosters types make Apply count the rewards of the product at setup,
            // so no subtitle text is given here.
            info._leftItemConfig = new() { Icon = LookPictures.Find("coin"), SubtitleSubtitleType = SubtitleType.Coins };
            info._rightItemConfig =
                new() { Icon = LookPictures.Find("promo-boosters"), SubtitleSubtitleType = SubtitleType.Boosters };
        });

    /// <summary>
    /// Builds a chip that can show either an icon or a short text above its subtitle. The x is an
    /// offset from DetailsPlace: -112 and 108 put two chips 220 apart.
    /// </summary>
    private static IAPBannerItem AddItem(UiBuilder ui, SceneObject card, string name, float x)
    {
        UiText subtitle = ui.Chip(card, name, "coin", "", new(210, 84), BannerLook.DetailsPlace + new Vector2(x, 0));
        SceneObject chip = subtitle.Transform.Parent!.SceneObject;
        // Relies on Chip returning a text whose parent holds a child called "Icon"; another layout
        // would fail here with a null reference.
        UiImage icon = chip.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!;
        // The text copies the size and position of the icon, since Apply shows only one of the two
        // in the same spot.
        UiText text = ui.Value(chip, "Text", "", TextStyle.Counter, icon.Rect.SizeDelta, icon.Rect.AnchoredPosition);
        return chip.Add<IAPBannerItem>(item => (item._icon, item._text, item._subtitleText) = (icon, text, subtitle.Localized()));
    }

    private static UiImage AddPicture(UiBuilder ui, SceneObject card, string picture) =>
        ui.Icon(card, "Picture", picture, PictureSize, BannerLook.PicturePlace);
}
