/*
 * Builds the entries of the store in code, one method for each template name. Build finds the
 * method in s_builders; the method makes a root, adds the visible parts, and adds a view component
 * whose fields are pointed at those parts. AddBuyButton, RowText and AddAggregatedSlot hold what
 * several parts have in common. Texts that come from the product are left empty here. Places are
 * given as offsets, so a changed size or offset has to be checked against its neighbours.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Levels.Characters;
using Tilewind.Meta.Purchases.Baskets;
using Tilewind.Meta.Store.Items;
using Tilewind.Meta.Store.Views;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Store;

/// <summary>The templates that the rows of the store can name as the view of an entry.</summary>
[TemplateFamily]
public static class StoreItemTemplates
{
    /// <summary>The width of an entry that has a row to itself.</summary>
    public const float Width = 894;

    /// <summary>The height of packs and of the offers of promotions.</summary>
    public const float OfferHeight = 414;

    /// <summary>The size of an offer's picture, which stands above its coins.</summary>
    public const float OfferPictureSize = 254;

    /// <summary>How far the picture of an offer with coins is above the middle.</summary>
    public const float OfferPictureRise = 40;

    private const float RowHeight = 168;
    /// <summary>
    /// The stars are 46 apart and start at -234, so the seventh is at -234 + 6 * 46 = 42. More of
    /// them would run towards the button, whose left edge is at 182.
    /// </summary>
    private const int TriviaStars = 7;
    private static readonly Vector2 s_rowButton = new(236, 96);
    /// <summary>
    /// The button's middle. At 236 wide it reaches from 182 to 418, inside the row's right edge at
    /// 894 / 2 = 447.
    /// </summary>
    private static readonly Vector2 s_rowButtonPlace = new(300, 0);

    /// <summary>
    /// The keys are the names by which store rows ask for a view, so renaming one breaks the rows
    /// that use it.
    /// </summary>
    private static readonly Dictionary<string, Func<UiBuilder, SceneObject>> s_builders = new()
    {
        ["StoreCarousel"] = BuildCarousel,
        ["StoreCoins"] = BuildCoins,
        ["StorePack"] = BuildPack,
        ["StoreRewardRow"] = BuildRow,
        ["StoreHighlight"] = BuildHighlight,
        ["StoreShowMore"] = BuildShowMore,
        ["StoreDailyTrivia"] = BuildDailyTrivia,
    };

    /// <summary>
    /// Static initializers run from top to bottom: s_builders must stand above this, and this above
    /// Entries, or the lists would be built from null.
    /// </summary>
    public static IReadOnlyList<string> Names { get; } = [.. s_builders.Keys];

    /// <summary>The names of these templates, and of those that other features bring to the store.</summary>
    public static IReadOnlyList<string> Entries { get; } = [.. Names, BasketCardTemplate.Name];

    /// <summary>
    /// Takes a name from Names. The basket card is listed in Entries but has no builder here, and a
    /// name without a builder throws KeyNotFoundException.
    /// </summary>
    public static SceneObject Build(UiBuilder ui, string name) => s_builders[name](ui);

    private static SceneObject BuildCarousel(UiBuilder ui)
    {
        // The pages are higher than an offer, for its ribbon and its shadow.
        const float pageHeight = OfferHeight + 52;
        SceneObject root = ui.Root(size: new(Width, pageHeight + LookCarousels.DotsHeight));
        root.Add<StoreGridCell>(static cell => (cell.IgnoreSize, cell.Overhang) = (true, 22));
        SceneObject page = ui.Object(root, "Page");
        // The page is the carousel's wrapping prefab, not a page to be seen, so it is switched
        // off.
        page.SetActive(false);
        ui.Carousel<IAPCarousel>(root)._wrappingPrefab = page;
        return root;
    }

    private static SceneObject BuildCoins(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new(286, 372));
        // Three cards go side by side: 3 * 286 = 858 fits in the width of 894, and three shares of
        // 33 stay below 100.
        root.Add<StoreGridCell>(static cell => cell.RelativeWidth = 33);
        ui.Piece(root, "Card", "row");
        root.Add<IAPStoreMarketItemCurrencyController>(view =>
        {
            // Picture and figure have the same size and place, so either can stand for the product
            // without moving the rest of the card.
            view._icon = ui.LoadedIcon(root, "Picture", 152, new(0, 70));
            view._iconPrefab = ui.LoadedTemplate(root, "Figure", new(152), new(0, 70));
            view._rewardComponent = ui.Rewards(root, "Amount", new(260, 80), new(0, -34));
            ShowAmountOnly(view._rewardComponent);
            AddBuyButton(ui, view, new(236, 92), new(0, -120));
            view._discountBadge = ui.Discount(root, "Discount", 136, new(66, 172));
        });
        return root;
    }

    /// <summary>The heap of coins above the amount stands for the currency's icon.</summary>
    private static void ShowAmountOnly(UIRewardComponent rewards)
    {
        // Changes the item that the reward component holds, so ui.Rewards must have run first. The
        // icon is only switched off, and the number gets the middle and a box of 250 by 80.
        UICurrencyBaseComponent item = rewards._uiCurrencyComponent.Get<UICurrencyBaseComponent>()!;
        item._icon.SceneObject.SetActive(false);
        TextStyle.Amount.ApplyTo(item._number);
        (item._number.Rect.AnchoredPosition, item._number.Rect.SizeDelta) = (Vector2.Zero, new Vector2(250, 80));
    }

    /// <summary>
    /// Three columns share the row: the reward from -426 to -266, the texts from -254 to 162, and
    /// the button from 182 to 418. Widening one means moving the others.
    /// </summary>
    private static SceneObject BuildRow(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new(Width, RowHeight));
        ui.Piece(root, "Card", "row");
        root.Add<IAPStoreMarketItemPackController>(view =>
        {
            view._rewardComponent = ui.Rewards(root, "Reward", new(160, 150), new(-346, 8), iconSize: 98);
            view._title = RowText(ui, root, "Name", "", TextStyle.Heading, y: 42).Localized();
            view._description = ui
                .Paragraph(
                    root, "Description", "", TextStyle.Label with { Size = 30 }, new(416, 76), new(-46, -24),
                    TextAlignment.MiddleLeft)
                .Localized();
            AddBuyButton(ui, view, s_rowButton, s_rowButtonPlace);

            // The ribbon fits between the button and the entry above.
            view._saleRibbon = ui.SaleRibbon(root, at: new(300, 87));
            view._saleRibbon.Transform.LocalScale = new Vector3(0.85f);
        });
        return root;
    }

    private static SceneObject BuildPack(UiBuilder ui)
    {
        // The middles of the two columns. The picture, 254 wide, ends at -135, and the title, 500
        // wide, begins at -84.
        const float left = -262;
        const float right = 166;
        SceneObject root = ui.Root(size: new(Width, OfferHeight));
        ui.OfferCard(root, new(left, 20));
        SceneObject slots = ui.PackSlots(root, new(right, 22));
        root.Add<IAPStoreMarketItemPackViewExtended>(view =>
        {
            // Icon and figure are children of this object, so moving or scaling _picture takes
            // both along. Its lower edge is at 40 - 127 = -87, where the coin chip begins with its
            // top at -126 + 40 = -86.
            SceneObject picture = ui.Object(root, "Picture", new(OfferPictureSize), new(left, OfferPictureRise));
            view._picture = (UiRect)picture.Transform;
            view._icon = ui.LoadedIcon(picture, "Icon", OfferPictureSize);
            view._iconPrefab = ui.LoadedTemplate(picture, "Figure", new(OfferPictureSize));
            view._title = ui.Label(root, "Name", "", TextStyle.Gold, new(500, 76), new(right, 144)).Localized();
            view._regularCurrencyText = ui.Chip(root, "Coins", "coin", "", new(250, 80), new(left, -126));
            // The chip returns its text. The text's parent is kept as well, so that the coin and
            // the amount can be hidden together.
            view._regularCurrencyHolder = view._regularCurrencyText.Transform.Parent!.SceneObject;

            view._slotsRoot = slots.Transform;
            view._powerUpsSlot = AddAggregatedSlot(ui, slots, "PowerUps");
            view._boostersSlot = AddAggregatedSlot(ui, slots, "Boosters");
            CurrencySlot lives = ui.PackSlot(slots, "InfiniteLives", "icon_life_inf");
            (view._infiniteLivesHolder, view._infiniteLivesDurationText) = (lives.SceneObject, lives._number);
            // A template for further slots. It hangs on the root and not in the slots object, so
            // that it takes no place among the real slots, and it is switched off.
            view._genericCurrencySlotPrefab = ui.PackSlot(root, "Slot", "");
            view._genericCurrencySlotPrefab.SceneObject.SetActive(false);

            AddBuyButton(ui, view, new(420, 100), new(right, -122));
            view._saleRibbon = ui.SaleRibbon(root, at: new(-296, 198));
            view._discountBadge = ui.Discount(root, "Discount", 200, new(-306, 198));
        });
        return root;
    }

    /// <summary>
    /// One plate with two layouts of the same icons: a wide row of large ones, and a compact grid
    /// of small ones. The view gets both layouts, along with the texts for a duration and for a
    /// number.
    /// </summary>
    private static AggregatedCurrencySlot AddAggregatedSlot(UiBuilder ui, SceneObject parent, string name)
    {
        SceneObject plate = ui.PackPlate(parent, name);
        SceneObject wide = ui.Object(plate, "Wide");
        ((UiRect)wide.Transform).Fill(bottom: 50, top: 6);
        // The negative spacing lets neighbours overlap: icons 76 wide start 70 apart.
        wide.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (-6, Alignment.MiddleCenter));
        SceneObject compact = ui.Object(plate, "Compact", new(96, 0));
        var top = (UiRect)compact.Transform;
        // Anchored and pivoted at the top middle, the grid hangs from the plate's upper edge. Its
        // own height is 0, so a pivot elsewhere would shift it once it gets a height.
        top.AnchorMin = top.AnchorMax = top.Pivot = new Vector2(0.5f, 1);

        return plate.Add<AggregatedCurrencySlot>(slot =>
        {
            (slot._layoutElement, slot._holder) = (plate.Get<UiLayoutItem>()!, plate);
            (slot._wideLayout, slot._compactLayout) = (wide, compact);
            // Two icons of 48 fill the width of 96, which matches their cells' share of 50. Lines
            // overlap by 8.
            slot._grid = compact.Add<StoreGrid>(static grid => (grid._topPadding, grid._verticalSpacing) = (6, -8));
            slot._durationText = ui.PackAmount(plate, "Duration");
            slot._numberText = ui.PackAmount(plate, "Number");
            (slot._durationHolder, slot._numberHolder) = (slot._durationText.SceneObject, slot._numberText.SceneObject);
            // Infinite lives are left out because BuildPack gives them a slot of their own.
            slot._infiniteIcons = [.. InventoryItems.InfItems.Except([InventoryItems.InfLife]).SelectMany(AddIcons)];
            slot._numberIcons = [.. PackContents.PowerUps.SelectMany(AddIcons)];
        });

        // Makes an icon for each layout and returns both under the same uid. The lists therefore
        // hold a key twice, large before small, and must not be turned into a dictionary by key.
        IEnumerable<StringSceneObjectPair> AddIcons(string uid)
        {
            SceneObject large = ui.Icon(wide, uid, $"icon_{uid}", 76).SceneObject;
            large.KeepSize(76);
            SceneObject small = ui.Icon(compact, uid, $"icon_{uid}", 48).SceneObject;
            small.Add<StoreGridCell>(static cell => cell.RelativeWidth = 50);
            return [new() { Key = uid, Value = large }, new() { Key = uid, Value = small }];
        }
    }

    /// <summary>A single product on a card as large as a pack's, with room for a description.</summary>
    private static SceneObject BuildHighlight(UiBuilder ui)
    {
        // The same columns as in BuildPack. With no coins below it, the picture can be 300 high
        // and stay at the middle, and it ends at -262 + 150 = -112, before the title at -84.
        const float left = -262;
        const float right = 166;
        SceneObject root = ui.Root(size: new(Width, OfferHeight));
        ui.OfferCard(root, new(left, 0));
        root.Add<IAPStoreMarketItemPackController>(view =>
        {
            view._icon = ui.LoadedIcon(root, "Picture", 300, new(left, 0));
            view._title = ui.Label(root, "Name", "", TextStyle.Gold, new(500, 76), new(right, 134)).Localized();
            view._description = ui
                .Paragraph(
                    root, "Description", "", TextStyle.Tip with { Edge = LookColors.ShadeEdge }, new(480, 130), new(right, 24))
                .Localized();
            AddBuyButton(ui, view, new(420, 100), new(right, -122));
            view._saleRibbon = ui.SaleRibbon(root, at: new(-296, 198));
        });
        return root;
    }

    private static SceneObject BuildShowMore(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new(Width, 116));
        LookButton button = ui.Button(root, "ShowMoreButton", "STORE_SHOW_MORE", new(520, 112), kind: ButtonKind.Secondary);
        // The notifier is a child of the button and moves with it. Its middle, at (244, 46), lies
        // just inside the button's upper right corner at (260, 56).
        root.Add<ShowMoreItem>(view =>
            (view._button, view._notifierWidget) = (button, ui.Notifier(button.SceneObject, at: new(244, 46))));
        return root;
    }

    private static SceneObject BuildDailyTrivia(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new(Width, RowHeight));
        ui.Piece(root, "Card", "row-own");
        ui.Icon(root, "Picture", "quiz", 124, new(-346, 4));
        RowText(ui, root, "Name", "STORE_TRIVIA_TITLE", TextStyle.Heading, y: 46);
        root.Add<IAPDailyTriviaView>(view =>
        {
            view._streakDays = RowText(ui, root, "Streak", "", TextStyle.Small, y: 2).Localized();
            // ToArray-like spreading runs AddStar once for each day from 0 to 6, so the stars are
            // in day order and the index is the day.
            view._stars = [.. Enumerable.Range(0, TriviaStars).Select(AddStar)];

            view._notAnsweredHolder = ui.Object(root, "Open", s_rowButton, s_rowButtonPlace);
            view._goButton = ui.Button(
                view._notAnsweredHolder, "GoButton", "GENERIC_PLAY_BUTTON", s_rowButton, kind: ButtonKind.Secondary);
            view._notifierWidget = ui.Notifier(view._notAnsweredHolder, at: new(106, 42), size: 50);

            // Stands in the same place as the play button's holder. Neither is switched off here,
            // so choosing between them is left to the view.
            view._answeredHolder = ui.Icon(root, "Answered", "check", 110, s_rowButtonPlace).SceneObject;
            // Named by the view's own constant, so that the clip and the code that refers to it
            // cannot drift apart.
            Clip pop = new(IAPDailyTriviaView.JustFilled, 0.6f, Tracks: [new ClipTrack(ClipSet.Root, Motion: StockMotion.Pop)]);
            view._checkmarkAnimator = view._answeredHolder.Add<Animator>(animator => animator.Clips = new ClipSet([], [pop]));
        });
        return root;

        SceneObject AddStar(int day)
        {
            var place = new Vector2(-234 + (day * 46), -40);
            // Only the star is returned to the view. The smaller dot stays under it, and marks the
            // day when the star is hidden.
            ui.Icon(root, "Day", "dot", 26, place);
            return ui.Icon(root, "Star", "star", 44, place).SceneObject;
        }
    }

    /// <summary>
    /// The box is 1.4 times as high as the letters, so a size of 30 gives 42. Its right edge, at
    /// -46 + 208 = 162, stops short of the row's button.
    /// </summary>
    private static UiText RowText(UiBuilder ui, SceneObject row, string name, string textId, TextStyle style, float y) =>
        ui.Label(row, name, textId, style, new(416, style.Size * 1.4f), new(-46, y), TextAlignment.MiddleLeft);

    /// <summary>
    /// Fills the fields that the store's views share for buying. The price is the button's own
    /// label, so it is empty until the view writes to it.
    /// </summary>
    private static void AddBuyButton(UiBuilder ui, BaseStoreItemView view, Vector2 size, Vector2 at)
    {
        LookButton buy = ui.Button(view.SceneObject, "BuyButton", "", size, at);
        (view._buttons, view._priceText) = ([buy], buy.Label);
        // The lock sits 16 inside the button's upper right corner. For a row that is (300, 0) +
        // (118, 48) - (16, 16) = (402, 32).
        view._lockedRoot = ui.Icon(view.SceneObject, "Lock", "lock", 72, at + (size / 2) - new Vector2(16)).SceneObject;
    }
}
