/*
 * Builds the store's modal in code and fills the authored fields of its presenter. Build creates
 * the body with its list and tabs, then the head with ribbon, close button and bonus spin, and
 * last the balances. The helpers write the objects they create straight into the presenter, so a
 * field left out here stays null or keeps its default there. Body and head are separate, so the
 * body can rise without tabs while ribbon and balances stay in place.
 */
using System.Numerics;
using Tilewind.Levels.Characters;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Store.Views;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.Meta.Store;

[Template("StoreModal")]
internal static class StoreTemplate
{
    private const float HeadY = 738;
    private const float BalancesY = 881;
    /// <summary>
    /// Tabs of height 112 centred here reach down to 500, four units below the panel's top edge,
    /// which leaves no gap between them.
    /// </summary>
    private const float TabsY = 556;
    private const float PanelTop = 504;
    /// <summary>
    /// Lifts the panel's top from 504 to 674, close to the ribbon at 738.
    /// </summary>
    private const float RiseWithoutTabs = 170;
    /// <summary>
    /// The width, and the greatest height that the presenter allows the panel.
    /// </summary>
    private static readonly Vector2 s_panel = new(1008, 1416);

    // Enough for any window.
    private static readonly Vector2 s_surroundings = new(6000);

    /// <summary>
    /// The ribbon and the first balance are kept in locals because later steps need them: the
    /// motion takes the ribbon, and the unlimited lives take the measures of the balance.
    /// </summary>
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        var view = root.Add<StoreModalViewPresenter>();
        UiImage dimmer = ui.Dimmer(root);
        SceneObject content = ui.Object(root, "Content");

        SceneObject body = ui.Object(content, "Body");
        (view._body, view._riseWithoutTabs) = ((UiRect)body.Transform, RiseWithoutTabs);
        // The pivot is put on the upper edge, so when the presenter shortens the panel the top
        // stays where it is and the bottom moves up.
        UiImage panel = ui.Panel(body, "Panel", s_panel);
        (panel.Rect.Pivot, panel.Rect.AnchoredPosition) = (new Vector2(0.5f, 1), new Vector2(0, PanelTop));
        (view._panel, view._highestPanel) = (panel.Rect, s_panel.Y);
        AddList(ui, view, panel.SceneObject);
        AddTabs(ui, view, body);

        SceneObject head = ui.Object(content, "Head", new(996, 0), new(0, HeadY));
        UiText title = ui.Ribbon(head, "STORE_TITLE", 560);
        // The ribbon's text brings its own localized component. The presenter later replaces the
        // text id with the title of the selected category.
        view._titleText = title.SceneObject.Get<LocalizedTextPro>();
        view.CloseButton = ui.CloseButton(head);
        view.CloseButton.Rect.AnchoredPosition = new Vector2(-35, 0);
        AddBonusSpin(ui, view, head);

        LightweightWalletWidget lives =
            AddBalance(ui, content, "Lives", "life", WalletCurrencies.LifeCurrency, StoreCategory.Premium, 240, -262);
        AddUnlimitedLives(ui, lives);
        // The presenter initializes the widgets in this list and subscribes to their buttons; a
        // balance missing here would not react to taps.
        view._walletWidgets =
        [
            lives,
            AddBalance(ui, content, "Coins", "coin", WalletCurrencies.RegularCurrency, StoreCategory.Regular, 304, 228),
        ];
        root.Add<ModalMotion>(motion =>
            (motion._dimmer, motion._panel, motion._ribbon) = (dimmer, content.Add<UiGroup>(), (UiRect)title.Transform.Parent!));
        return root;
    }

    /// <summary>
    /// The list follows the panel's size at fixed insets. Top and bottom take 34 and 38, so the
    /// view is 72 lower than the panel, and that is the margin FitPanel adds to the entries.
    /// </summary>
    private static void AddList(UiBuilder ui, StoreModalViewPresenter view, SceneObject panel)
    {
        SceneObject list = ui.Object(panel, "List");
        ((UiRect)list.Transform).Fill(left: 34, bottom: 38, right: 34, top: 34);
        list.Add<Touchable>();
        list.Add<UiClip>(static clip => clip.Radius = 24);
        var items = (UiRect)ui.Object(list, "Items", new(StoreItemTemplates.Width, 0)).Transform;
        // Anchored and pivoted at the top, so the list grows downwards and its entries have
        // negative positions; ScrollToItem takes their absolute value for that reason.
        items.AnchorMin = items.AnchorMax = items.Pivot = new Vector2(0.5f, 1);

        (view._widthReference, view._itemsRoot) = ((UiRect)list.Transform, items);
        view._scrollRect = list.Add<UiScrollView>(scroll => (scroll.Content, scroll.Horizontal) = (items, false));
        view._storeGrid = items.SceneObject.Add<StoreGrid>(static grid =>
            (grid._topPadding, grid._bottomPadding, grid._verticalSpacing, grid._horizontalRelativeSpacing) = (40, 36, 28, 2));

        SceneObject idle = ui.Object(panel, "IdleItems", Vector2.Zero);
        // Whatever the factory parks under this holder stays invisible, because the holder is
        // inactive.
        idle.SetActive(false);
        view._itemsFactory = panel.Add<StoreItemsFactory>(factory =>
        {
            factory._itemsHolder = idle.Transform;
            // Pairs each entry name with the template of that name. An item names its view through
            // its Prefab, so a new kind of entry has to be in Entries.
            factory._prefabsPairs = [.. StoreItemTemplates.Entries.Select(PairOf)];
        });

        static StringSceneObjectPair PairOf(string name) => new() { Key = name, Value = Templates.Get(name) };
    }

    private static void AddTabs(UiBuilder ui, StoreModalViewPresenter view, SceneObject body)
    {
        SceneObject tabs = view._tabsHolder = ui.Object(body, "Tabs", new(876, 112), new(0, TabsY));
        // Expanding the widths lets the tabs share the row, whatever the number of visible
        // categories.
        tabs.Add<UiRow>(static row => (row.Spacing, row.ExpandsWidths, row.ExpandsHeights) = (20, true, true));
        view._categoryTabContainer = tabs.Transform;
        view._categoryGroupManager = tabs.Add<IAPStoreCategoryGroupManager>();

        // The pattern for the tabs lies beside the row and not in it. FillCategories reuses the
        // row's children, so it would otherwise take the pattern for the first tab and hide it as
        // surplus.
        SceneObject tab = ui.Object(body, "Tab", new(204, 112));
        tab.SetActive(false);
        UiImage closed = ui.Piece(tab, "Closed", "tab");
        UiImage open = ui.Piece(tab, "Open", "tab-on");
        // Negative insets let the open tab reach beyond the bounds of the closed one.
        open.Rect.Fill(0, -44, 0, -18);
        view._categoryButtonPrefab = tab.Add<IapCategoryView>(category =>
        {
            (category._selectedHolder, category._deselectedHolder) = (open.SceneObject, closed.SceneObject);
            category._selectButton = tab.Add<UiButton>();
            category._thumbnailImage = ui.LoadedIcon(tab, "Icon", 62, new(0, 18));
            category._thumbnailImage._loadingIndicatorEnabled = false;
            // One label for each state, lying inside the piece for that state, so it appears and
            // disappears with it.
            category._tabNames =
            [
                ui.Value(closed.SceneObject, "Text", "", TextStyle.Plate, new(180, 44), new(0, -29)),
                ui.Value(open.SceneObject, "Text", "", TextStyle.Heading with { Size = 33 }, new(180, 50), new(0, -34)),
            ];
            category._notifierWidget = ui.Notifier(tab, at: new(80, 50), size: 50);
        });
    }

    /// <summary>
    /// The note is a child of the holder, so it vanishes with the wheel in categories without a
    /// promotion uid. The wheel and the note call the same toggle.
    /// </summary>
    private static void AddBonusSpin(UiBuilder ui, StoreModalViewPresenter view, SceneObject head)
    {
        SceneObject holder = view._wheelHolder = ui.Object(head, "BonusSpin", new(132), new(-446, 0));
        ui.Piece(holder, "Ground", "button-round", new(160, 163), new(0, -6), scale: 1.25f);
        ui.IconButton(holder, "BonusSpinButton", "wheel-icon", 124).Calling(view, static v => v.ToggleFreeSpinInfo());

        // The note is shifted 300 to the right and its tail 300 to the left, so the tail ends up
        // under the middle of the wheel.
        SceneObject note = view._freeSpinInfoModal =
            ui.Piece(holder, "Note", "tooltip", new(700, 176), new(300, -192)).SceneObject;
        UiImage tail = ui.Icon(note, "Tail", "tooltip-tail", 64, new(-300, 102));
        (tail.Rect.SizeDelta, tail.Transform.LocalAngle) = (new Vector2(64, 40), 180);
        ui.Paragraph(note, "Text", "STORE_BONUS_SPIN_INFO", TextStyle.Plate with { Size = 36 }, new(640, 120));

        // The note hides most of the tabs, so a tap beside it closes it too.
        ui.Object(note, "Surroundings", s_surroundings).Add<Touchable>();
        note.Add<UiButton>().Calling(view, static v => v.ToggleFreeSpinInfo());
    }

    private static LightweightWalletWidget AddBalance(
        UiBuilder ui, SceneObject parent, string name, string icon, string currency, StoreCategory category, float width, float x)
    {
        UiText balance = ui.Capsule(parent, $"{name}Balance", icon, "0", width, new(x, BalancesY));
        SceneObject capsule = balance.Transform.Parent!.SceneObject;
        // The presenter looks for this button on the widget's own object when it subscribes to
        // taps, so it has to sit on the capsule.
        capsule.Add<UiButton>();
        capsule.Add<ButtonSound>();
        return capsule.Add<LightweightWalletWidget>(widget =>
        {
            (widget._currency, widget._balanceText, widget.StoreCategory) = (currency, balance, category);
            // Found by name, so it depends on the capsule calling its icon exactly that.
            widget._icon = capsule.Transform.Find("Icon")!.SceneObject;
        });
    }

    /// <summary>Adds the heart and the countdown that the top bar shows too.</summary>
    private static void AddUnlimitedLives(UiBuilder ui, LightweightWalletWidget lives)
    {
        var heart = (UiRect)lives._icon.Transform;
        UiRect balance = lives._balanceText.Rect;
        lives._unlimitedIcon = ui.Icon(
            lives.SceneObject, "UnlimitedIcon", "icon_life_inf", heart.SizeDelta.X, heart.AnchoredPosition).SceneObject;
        UiText time = ui.Value(
            lives.SceneObject, "UnlimitedTime", "", TextStyle.Counter, balance.SizeDelta, balance.AnchoredPosition);
        lives._unlimitedTime = time.SceneObject.Add<UITimerComponent>(timer => timer._timeText = time);
        lives._unlimitedIcon.SetActive(false);
        time.SceneObject.SetActive(false);
    }
}
