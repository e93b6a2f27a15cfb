/*
 * Builds the offers' modals by template name and fills in the authored fields of their views. Pack
 * serves the offers that differ only in their PackPromotionConfig, while Double, Weekend and Sale
 * have layouts of their own. Pack and Weekend share AddPrice for the button, the labels and the
 * countdown; Double and Sale wire their own buttons and call AddTimer themselves. Product names
 * and prices stay empty here, because ProductLabels.Show writes them from the product.
 */
using System.Numerics;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Meta.Store;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>The modals of the offers.</summary>
[TemplateFamily]
internal static class PackTemplates
{
    private const float Height = 1290;
    private const float Width = PromotionLook.ContentWidth;

    private static readonly Vector2 s_button = new(0, -412);

    /// <summary>
    /// The entries are functions, so pictures are looked up and configurations made only when a
    /// modal is built, and anew for each build.
    /// </summary>
    private static readonly Dictionary<string, Func<UiBuilder, SceneObject>> s_builders = new()
    {
        ["promo_starter_modal"] = static ui => Pack(ui, new PackPromotionConfig
        {
            StoreItemUid = PromotionProducts.Starter,
            HeaderGradient = PromotionColors.Sunset,
            RewardBackgroundGradient = PromotionColors.Between("8C2F66", "6A1F55"),
            MainColor = Tint.Parse("5A1A4A"),
            RewardItemBackgroundColor = Tint.Parse("4A1240"),
            CustomRewardSprite = LookPictures.Find("guide-win"),
        }),
        ["promo_explorer_modal"] = static ui => Pack(ui, new PackPromotionConfig
        {
            StoreItemUid = PromotionProducts.Explorer,
            HeaderGradient = PromotionColors.Sea,
            RewardBackgroundGradient = PromotionColors.Between("17697F", "0C4459"),
            MainColor = Tint.Parse("073B4C"),
            RewardItemBackgroundColor = Tint.Parse("05303F"),
            CustomRewardSprite = LookPictures.Find("mate"),
        }),
        ["promo_double_modal"] = Double,
        ["promo_weekend_modal"] = Weekend,
        ["promo_sale_modal"] = Sale,
    };

    public static IEnumerable<string> Names => s_builders.Keys;

    /// <summary>
    /// Throws KeyNotFoundException for a name that is not in Names.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => s_builders[name](ui);

    /// <summary>
    /// The panel's title is passed empty because AddPrice hands it to the labels, which write the
    /// product's name there.
    /// </summary>
    private static SceneObject Pack(UiBuilder ui, PackPromotionConfig config) =>
        ui.PromotionPanel<PackPromotionView>("", Height, (view, panel) =>
        {
            view._config = config;
            UiImage ground = ui.Rounded(panel, "Card", new(Width, 780), new(0, 150), radius: 44);
            view._mainBackgroundImage = [ground];
            SceneObject card = ground.SceneObject;

            // Measured from the card's centre, the header spans 383 down to -137 and the strip
            // below spans -145 down to -383. That leaves a gap of 8 between them and a margin of 7
            // to the card's edge at 390, the same as at the sides.
            SceneObject header = ui.Rounded(card, "Header", new(Width - 14, 520), new(0, 123), radius: 38).SceneObject;
            // Gets its colours only in InitColorsFromConfig, as does the strip's gradient below.
            view._headerGradient = header.Add<UiGradient>();
            ui.Rays(header, 1000, new(70, -20));
            // The guide picture is provisional: InitColorsFromConfig puts the configuration's
            // sprite in its place or hides the image.
            view._customRewardImage = ui.Floating(header, "Guide", "guide", 300, new(-225, -70));
            ui.Icon(header, "Coins", "coin-heap-3", 240, new(262, -135));
            view._picture = ui.ProductIcon(header, 370, new(80, -45));

            SceneObject strip = ui.Rounded(card, "Rewards", new(Width - 14, 238), new(0, -264), radius: 38).SceneObject;
            view._rewardBackgroundGradient = strip.Add<UiGradient>();
            view._contentRoot = ui.Object(strip, "Items").Transform;
            // Keeps the rewards centred whatever their number: three items of 142 take 3 × 142 + 2
            // × 10 = 446.
            view._contentRoot.SceneObject.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (10, Alignment.MiddleCenter));
            AddItemFactory(ui, view, panel);
            AddPrice(ui, view, panel);
        });

    /// <summary>
    /// Makes the pattern of a reward item and the factory that copies it. The pattern lives in a
    /// pool of no size, outside the strip, so it is never counted among the rewards in the row.
    /// </summary>
    private static void AddItemFactory(UiBuilder ui, PackPromotionView view, SceneObject panel)
    {
        var size = new Vector2(142, 194);
        SceneObject pool = ui.Object(panel, "ItemPool", Vector2.Zero);
        // One image has two users: the view tints it on the pattern, and the MarketItemView below
        // holds it as its coloured ground.
        UiImage ground = view._rewardItemBackgroundImage = ui.Rounded(pool, "Item", size, default, radius: 26);
        SceneObject item = ground.SceneObject;
        item.KeepSize(size.X, size.Y);
        // Hides the pattern itself; PackPromotionView.ShowContent switches on the items made from
        // it.
        item.SetActive(false);
        item.Add<MarketItemView>(market =>
        {
            market._colorisedBG = ground;
            market._icon = ui.LoadedIcon(item, "Icon", 112, new(0, 28));
            market._countText = ui.Value(item, "Count", "", TextStyle.Counter, new(130, 56), new(0, -60));
        });
        view._marketItemFactory = pool.Add<MarketItemFactory>(factory => factory._prefab = item);
    }

    /// <summary>
    /// Has no PackPromotionConfig: the product's uid goes straight to the view and the colours are
    /// fixed here. The rewards appear as chips through _unifiedPackContentView.
    /// </summary>
    private static SceneObject Weekend(UiBuilder ui) =>
        ui.PromotionPanel<SimplifiedPackPromotionView>("", Height, (view, panel) =>
        {
            view._storeItemUid = PromotionProducts.Weekend;
            SceneObject stage = ui.Showcase(panel, new(Width, 780), new(0, 150), PromotionColors.Berry);
            ui.Floating(stage, "Balloon", "balloon", 220, new(-280, 160));
            ui.Icon(stage, "LeftCoins", "coin-heap-2", 260, new(-195, -10));
            ui.Icon(stage, "RightCoins", "coin-heap-3", 280, new(205, 0));
            ui.Icon(stage, "Chest", "chest-purple", 420, new(0, 100));
            view._unifiedPackContentView = ui.PackChips(stage, new(750, 220), new(0, -255), new(240, 100), isCentred: true);
            AddPrice(ui, view, panel);
        });

    /// <summary>Each card shows half of the product.</summary>
    private static SceneObject Double(UiBuilder ui) => ui.PromotionPanel<B1G1PackPromotionView>("", Height, (view, panel) =>
    {
        var buttonSize = new Vector2(370, 140);
        view._config = new PackPromotionConfig { StoreItemUid = PromotionProducts.Double };
        ui.Label(panel, "Lead", "PROMO_DOUBLE_DESC", TextStyle.Heading, new(Width, 70), new(0, 490));
        // The cards are 388 wide and their centres 412 apart, which leaves 24 between them. The
        // buttons below use the same two centres, so a change of 206 must be made in all four
        // places.
        AddHalf(ui, panel, -206, PromotionColors.Sea, "chest-blue");
        AddHalf(ui, panel, 206, PromotionColors.Brass, "chest-red");
        ui.Icon(panel, "Plus", "plus", 112, new(0, 210));

        LookButton buy = ui.Button(panel, "BuyButton", "", buttonSize, s_button with { X = -206 }).WithoutTapSound();
        view._button = buy;
        // Looks locked and free, but B1G1PackPromotionView binds it to the same purchase as the
        // price button.
        view._b1g1LockedFreeButton = ui
            .Button(panel, "FreeButton", "PROMO_FREE", buttonSize, s_button with { X = 206 }, ButtonKind.Secondary, "lock")
            .WithoutTapSound();
        // The former price and the badge are left null, so ProductLabels.Show writes just the name
        // and the price.
        view._labels = new ProductLabels { _storeItemName = LookModals.TitleOf(panel), _priceText = buy.Label };
        AddTimer(ui, view, panel);
    });

    private static void AddHalf(UiBuilder ui, SceneObject panel, float x, ColorGradient colors, string chest)
    {
        SceneObject card = ui.Showcase(panel, new(388, 740), new(x, 60), colors);
        ui.Icon(card, "Chest", chest, 290, new(0, 170));
        // These amounts are fixed here and not read from the product's row. They must stay at half
        // of what the product grants: two cards add up to 9000 coins, 4 shovels and 60 minutes of
        // endless lives.
        AddAmount("coin", LocalizationType.Number, 4500, -65);
        AddAmount("booster-shovel", LocalizationType.NumberX, 2, -175);
        AddAmount("icon_life_inf", LocalizationType.Time, 30, -285);

        void AddAmount(string icon, LocalizationType type, int number, float y)
        {
            // The chip starts empty, and the CurrenciesLocalizer writes the amount when it starts.
            // Chips 98 high at steps of 110 leave 12 between them.
            UiText text = ui.Chip(card, icon, icon, "", new(300, 98), new(0, y));
            text.SceneObject.Add<CurrenciesLocalizer>(
                amount => (amount._text, amount._localizationType, amount._number) = (text, type, number));
        }
    }

    /// <summary>
    /// The title is a fixed text here, since this view has no ProductLabels to write a product's
    /// name.
    /// </summary>
    private static SceneObject Sale(UiBuilder ui) =>
        ui.PromotionPanel<DiscountSalePromotionView>("PROMO_SALE_TITLE", Height, (view, panel) =>
        {
            view._storeUidToFocus = PromotionProducts.Sale;
            SceneObject stage = ui.Showcase(panel, new(Width, 660), new(0, 210), PromotionColors.Sunset);
            ui.Icon(stage, "Coins", "coin-heap-6", 520, new(-50, -30));
            ui.Floating(stage, "Tag", "promo-sale", 280, new(230, 130));
            ui.Paragraph(panel, "Text", "PROMO_SALE_DESC", TextStyle.Heading, new(Width - 40, 170), new(0, -222));
            // The button's own tap sound is off because DiscountSalePromotionView plays one in its
            // handler; with both, a tap would sound twice.
            view._button = ui.MainButton(panel, "StoreButton", "PROMO_SALE_BUTTON", at: s_button).WithoutTapSound();
            AddTimer(ui, view, panel);
        });

    /// <summary>
    /// Fills the fields that a ProductPromotionView needs to sell: the button, the labels and the
    /// timer. Call it once the panel's title exists, because the product's name is written there.
    /// </summary>
    private static void AddPrice(UiBuilder ui, ProductPromotionView view, SceneObject panel)
    {
        LookButton buy = ui.MainButton(panel, "BuyButton", "", at: s_button).WithoutTapSound();
        view._button = buy;
        view._labels = new ProductLabels
        {
            _storeItemName = LookModals.TitleOf(panel),
            _priceText = buy.Label,
            _discountPriceText = ui.FormerPrice(panel, TextStyle.Amount with { Size = 50 }, new(0, -286)),
            _discountBadge = ui.Discount(ui.Object(panel, "Sale", Vector2.Zero, new(240, 465)), "Discount", 190),
        };
        // Enlarges the object around the badge and leaves the badge's own scale alone, so 190
        // appears as 256.5.
        view._labels._discountBadge.Transform.Parent!.LocalScale = new Vector3(1.35f);
        AddTimer(ui, view, panel);
    }

    /// <summary>
    /// Takes the base PromotionView because the sale's view also has a countdown but is no
    /// ProductPromotionView.
    /// </summary>
    private static void AddTimer(UiBuilder ui, PromotionView view, SceneObject panel) =>
        view._timerPromotionView = ui.Timer(panel, "Countdown", at: new(0, -545)).ForPromotion();
}
