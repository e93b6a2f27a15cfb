/*
 * Assembles the bottom bar in code and wires its pieces into the fields of the controllers that
 * run it. Add is the entry: it makes the root, the body that slides, the flow buttons, the dock
 * with its tabs, and the markers for flight targets. AddTab builds a plain tab and AddModalTab
 * extends one with a badge and a lock, while AddFlowButtons calls AddEpisodeButtons, which calls
 * AddProgress and AddDifficulty. Order matters, because several steps read components that earlier
 * steps have added. The class keeps no state; what it builds is reached through the returned
 * controller.
 */
using System.Numerics;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>Builds the bottom bar. Places count from the middle of the screen's lower edge.</summary>
internal static class BottomBarLook
{
    /// <summary>
    /// Five columns, from -2 to 2, fill the width of the root: 5 * 216 = 1080.
    /// </summary>
    private const float TabWidth = 216;
    private const float DockHeight = 152;
    private const float FlowRow = 290;
    private const float SideButtonX = 420;
    private const float LevelButtonWidth = 560;
    private const float ProgressWidth = 580;

    public static BottomBarController Add(UiBuilder ui, SceneObject canvas)
    {
        // The root has no height and sits on the lower edge, so a y in this class that is given to
        // it or to the body is a height above that edge.
        SceneObject root = ui.Anchored(canvas, "BottomBar", HudLook.Bottom, new Vector2(1080, 0), Vector2.Zero);
        BottomBarController bar = root.Add<BottomBarController>();
        bar._rootCanvas = root.AddInnerCanvas();
        bar._paletteApplier = root.Add<PaletteApplier>();
        // The travel of 520 clears the tall pieces: the progress button is centred at 290 + 137 =
        // 427 and is 96 high, so its top lies at 475.
        bar._motion = ui.MovingBody(root, new Vector2(0, -520), fades: false);
        SceneObject body = bar._motion.SceneObject;
        bar._mapScreenFlowButtonsController = AddFlowButtons(ui, body);

        // Centred at half its height, so that its lower edge meets the screen's. At 1400 it is
        // wider than the 1080 of the tabs and runs on past the outer ones.
        ui.Piece(body, "Dock", "dock", new Vector2(1400, DockHeight), new Vector2(0, DockHeight / 2), scale: 1);
        bar._zazevovozizButton = AddModalTab(ui, bar, "JournalTab", -2, "map", "HUD_JOURNAL");
        bar._leaderBoardsButton = AddModalTab(ui, bar, "RanksTab", -1, "trophy", "HUD_RANKS");
        bar._socialButton = AddModalTab(ui, bar, "TeamTab", 1, "team", "HUD_TEAM");
        bar._socialButton.SceneObject.NameForTutorials(TutorialElements.Social);
        bar._collectionButton = AddModalTab(ui, bar, "CardsTab", 2, "cards", "HUD_CARDS");
        // The home, back and location tabs share column 0 and lie on top of each other, so just
        // one of them should be active at a time.
        bar._homeButton = AddTab(ui, bar, "HomeTab", 0, "flag", "HUD_HOME");
        bar._backButton = AddTab(ui, bar, "BackTab", 0, "flag", "HUD_BACK");
        bar._currentLocationButton = AddTab(ui, bar, "LocationTab", 0, "flag", "");
        // The loader goes on the same object as the icon, because AddTab puts the bump animator on
        // the picture itself. A loaded flag therefore bumps like any other icon.
        bar._flagImage = bar._currentLocationButton._animator.SceneObject.Add<AsyncLoadableImage>();
        bar._currentLocationText = bar._currentLocationButton._look._label.SceneObject.Add<LocalizedTextPro>();

        // Hangs on the root and not on the body, so it stays put while the bar slides. Its place,
        // 2 * 216 = 432 across and 76 up, is the centre of the cards tab at rest.
        bar._collectionPathEndPoint = AddMarker(ui, root, "CollectionPathEnd", new Vector2(2 * TabWidth, DockHeight / 2));
        // Starts 100 below the screen's edge, at the same place as the BelowScreen marker made
        // further down.
        bar._boosterCurrencyTarget = AddMarker(ui, root, "BoosterTarget", new Vector2(0, -100));
        bar._collectionPathEndPoint.SceneObject.AddFlightTarget(FlightPaths.Cards);
        bar._boosterCurrencyTarget.SceneObject.AddFlightTarget(FlightPaths.Boosters);
        // This marker and the next only hold positions, one in the row of the flow buttons and one
        // below the screen; neither is registered as a flight target.
        bar._boosterCurrencyTargetWhenLevelButtonShown = AddMarker(ui, root, "AtLevelButton", new Vector2(0, FlowRow));
        bar._boosterCurrencyTargetWhenLevelButtonHidden = AddMarker(ui, root, "BelowScreen", new Vector2(0, -100));
        return bar;
    }

    /// <summary>
    /// Makes an object without size or picture, of which only the position counts.
    /// </summary>
    private static Transform AddMarker(UiBuilder ui, SceneObject parent, string name, Vector2 at) =>
        ui.Object(parent, name, Vector2.Zero, at).Transform;

    /// <summary>
    /// Builds the parts first and then hands them to the controller and to DockTabLook, which moves
    /// them when the selection changes. The column may be negative: -2 puts the tab's centre at
    /// -432.
    /// </summary>
    private static BottomBarButtonController AddTab(
        UiBuilder ui, BottomBarController bar, string name, int column, string icon, string textId)
    {
        SceneObject tab = ui.Object(
            bar._motion.SceneObject, name, new Vector2(TabWidth, DockHeight), new Vector2(column * TabWidth, DockHeight / 2));
        HudMotion card = ui.MovingBody(tab, new Vector2(0, -90));
        // The card is 186 high and centred 17 above the tab's middle, so it reaches from -76, the
        // tab's lower edge, to 110, which is 34 above its top. It is also 4 wider on each side,
        // and ignores the pointer so that it takes no taps there.
        ui.Piece(card.SceneObject, "Card", "dock-on", new Vector2(224, 186), new Vector2(0, 17), scale: 1).CatchesPointer = false;
        // Must rest at zero, because DockTabLook writes its position outright, from 0 up to 26,
        // and would wipe out any offset given here.
        SceneObject holder = ui.Object(tab, "IconHolder", Vector2.Zero);
        // Carries the icon's offset of 12 in an object of its own, out of reach of the position
        // that DockTabLook sets on the holder.
        SceneObject place = ui.Object(holder, "IconPlace", Vector2.Zero, new Vector2(0, 12));
        UiImage picture = ui.Icon(place, "Icon", icon, 88);
        TextStyle style = TextStyle.Plate with { Size = 30, SmallestShare = 0.6f };
        UiText label = ui.Label(tab, "Name", textId, style, new Vector2(TabWidth - 44, 44), new Vector2(0, -46));
        ui.TouchArea(tab);

        return tab.Add<BottomBarButtonController>(button =>
        {
            button._bottomBarController = bar;
            button._button = tab.Add<UiButton>();
            button._look = tab.Add<DockTabLook>(
                look => (look._card, look._iconHolder, look._label) = (card, (UiRect)holder.Transform, label));
            button._icon = (UiRect)place.Transform;
            // The bump plays on the picture while the selection scales the holder above it, so the
            // two scales multiply instead of overwriting each other.
            button._animator = picture.SceneObject.AddBump("Impact");
            button._materialSwapper.Components = [picture];
            button._materialSwapper.NewValue = DrawStyle.Grey;
            // Lies on the tab's upper edge: 76 above its centre, and so 152 above the screen's
            // edge.
            button.SpeechBubbleAnchor = AddMarker(ui, tab, "TextAnchor", new Vector2(0, DockHeight / 2));
        });
    }

    /// <summary>A tab with a badge and a lock, which stays above the modal that it opens.</summary>
    private static BottomBarButtonController AddModalTab(
        UiBuilder ui, BottomBarController bar, string name, int column, string icon, string textId)
    {
        BottomBarButtonController button = AddTab(ui, bar, name, column, icon, textId);
        button._overrideSortOrderOnSelection = true;
        SceneObject badge = ui.Object(button.SceneObject, "Badge");
        button.Notifier = ui.Notifier(badge, at: new Vector2(50, 48), size: 50);
        // Lists the holder and not the notifier inside it, so the lock can hide the badge without
        // touching the notifier's own object.
        button._unlockedHolders = [badge];
        button._lockedHolders = [ui.Icon(button.SceneObject, "Lock", "lock", 52, new Vector2(42, 0)).SceneObject];
        return button;
    }

    /// <summary>
    /// Makes the row 290 above the lower edge. Several buttons are laid on the same spot here, as
    /// alternatives for the controllers to choose from.
    /// </summary>
    private static MapScreenFlowButtonsController AddFlowButtons(UiBuilder ui, SceneObject parent)
    {
        SceneObject root = ui.Object(parent, "FlowButtons", Vector2.Zero, new Vector2(0, FlowRow));

        // They stay below a main modal when the tabs are lifted above it.
        root.Add<UiCanvas>(canvas => (canvas.OverridesOrder, canvas.Order) = (true, CanvasOrder.Hud - 1));
        MapScreenFlowButtonsController flow = root.Add<MapScreenFlowButtonsController>();
        // Has to follow the canvas added above, because AddEpisodeButtons fetches that canvas from
        // the flow's object.
        AddEpisodeButtons(ui, flow);

        LookButton round = ui.MainButton(root, "RoundButton", "GAMEEVENT_ENDGAMEEVENT_ROUND", LevelButtonWidth);
        (flow._levelFlowButton, flow._levelFlowButtonHolder) = (round, round.SceneObject);
        // Relies on MainButton giving the button a label with a localized text; without either,
        // the bar could not be built.
        flow._levelText = round.Label!.SceneObject.Get<LocalizedTextPro>()!;

        // The rank button, the trophy holder and the journal button of the episode group all stand
        // at this place, so they are not meant to show together.
        var right = new Vector2(SideButtonX, 0);
        flow._rankButton = ui.NamedRoundButton(root, "RankButton", "trophy", "HUD_RANKS", right);
        flow._rankFlowButtonHolder = flow._rankButton.SceneObject;
        SceneObject trophy = flow._trophyRankButtonHolder = ui.Object(root, "TrophyRank", new Vector2(152), right);
        flow._trophyRankButton = ui.RoundButton(trophy, "TrophyRankButton", "trophy", 152);
        flow._trophyRankButtonDisabledHolder = ui.TouchArea(trophy).SceneObject.Add<UiButton>();
        flow._popupCityRankWidget = PopupCityRankWidget.Build(ui, trophy, flow._trophyRankButton.Transform);
        UiText time = ui.Plate(trophy, "Countdown", "", 164, new Vector2(0, -62));
        // The clock component sits on the very text that it writes to.
        flow._eventCountdown = time.SceneObject.Add<ClockCountdownText>(clock => clock._clockText = time);
        return flow;
    }

    private static void AddEpisodeButtons(UiBuilder ui, MapScreenFlowButtonsController flow)
    {
        SceneObject root = ui.Object(flow.SceneObject, "Episode", Vector2.Zero);
        var group = flow._mapScreenButtons = root.Add<MapScreenCombinedFlowButtonsController>();
        group._flowButtonsCanvas = flow.SceneObject.Get<UiCanvas>()!;
        AddProgress(ui, flow, group);

        // Mirrors the place of the rank buttons; negated again, it puts the journal button on the
        // right.
        var left = new Vector2(-SideButtonX, 0);
        UiImage rays = ui.Icon(root, "BuildHighlight", "rays", 300, left);
        // One turn in 12 seconds is 30 degrees a second.
        rays.SceneObject.Add<TurningWheel>(static wheel => wheel._secondsPerTurn = 12);
        group._storyButtonHighlightObjects = [rays.SceneObject];
        // Kept in the group as well as given to the button, because Setup sets the title again
        // with the number of the scene.
        group._storyButtonTitleTextId = "HUD_BUILD";
        group._storyButton = ui.NamedRoundButton(root, "BuildButton", "hammer", group._storyButtonTitleTextId, left);
        group._storyButton.SceneObject.NameForTutorials(TutorialElements.Story);
        group._storyButtonTitle = group._storyButton.SceneObject.GetInChildren<LocalizedTextPro>(includeInactive: true)!;
        group._storyNotifier = ui.Notifier(group._storyButton.SceneObject, at: new Vector2(64, 62));
        group._passportButton = ui.NamedRoundButton(root, "JournalButton", "photo", "HUD_PLACES", -left);
        // This badge belongs to the flow controller, although its button belongs to the group.
        flow._zazevovozizNotifierWidget = ui.Notifier(group._passportButton.SceneObject, at: new Vector2(64, 62));

        LookButton level = ui.MainButton(root, "LevelButton", "LEVEL_FLOW_BUTTON_TITLE", LevelButtonWidth);
        group._levelFlowButton = level;
        level.SceneObject.NameForTutorials(TutorialElements.LevelButton);
        group._levelText = level.Label!.SceneObject.Get<LocalizedTextPro>()!;
        // No holder is set for normal difficulty, so a normal level shows no ribbon.
        group._difficultyHolders._hardDifficultyHolders = [AddDifficulty(ui, level, "HUD_LEVEL_HARD", PanelKind.Hard)];
        group._difficultyHolders._superHardDifficultyHolders =
            [AddDifficulty(ui, level, "HUD_LEVEL_SUPER_HARD", PanelKind.SuperHard)];

        // Has the place and width of the level button; the group's Setup activates one of the two
        // and hides the other.
        LookButton lounge = ui.MainButton(root, "EndOfContentButton", "ENTER_VIP_LOUNGE", LevelButtonWidth);
        group._endOfContentButtonController = lounge.SceneObject.Add<EndOfContentButtonController>(button =>
        {
            (button._button, button._nameText) = (lounge, lounge.Label!.SceneObject.Get<LocalizedTextPro>()!);
            // Face and label are swapped together, so the whole button turns grey when SetState
            // asks for it.
            button._materialSwapper.Components = [lounge.Face!, lounge.Label];
            button._materialSwapper.NewValue = DrawStyle.Grey;
        });
    }

    /// <summary>A small ribbon on the lower edge of the level button.</summary>
    private static SceneObject AddDifficulty(UiBuilder ui, LookButton level, string textId, PanelKind kind)
    {
        SceneObject holder = ui.Object(level.SceneObject, kind.ToString(), Vector2.Zero, new Vector2(0, -80));
        ui.Ribbon(holder, textId, 620, kind);
        // The ribbon is made at full size and shrunk as a whole, text included: 620 * 0.42 is
        // about 260 wide.
        holder.Transform.LocalScale = new Vector3(0.42f);
        return holder;
    }

    private static void AddProgress(
        UiBuilder ui, MapScreenFlowButtonsController flow, MapScreenCombinedFlowButtonsController group)
    {
        SceneObject holder = ui.Object(group.SceneObject, "ProgressBarHolder", Vector2.Zero, new Vector2(0, 137));
        group._progressBarHolder = holder.Transform;
        // Everything that travels to the top bar with the progress bar hangs under this object;
        // the holder stays behind and marks where it returns to.
        SceneObject button = ui.Object(holder, "ProgressButton", new Vector2(ProgressWidth, 96));
        ui.TouchArea(button);
        group._progressBarButton = button.Add<UiButton>();

        ProgressBar bar = ui.Bar(button, "Bar", ProgressWidth);
        UiText text = bar.SceneObject.GetInChildren<UiText>(includeInactive: true)!;
        UiImage spark = ui.Icon(bar._selfTransform.SceneObject, "Highlight", "rays", 130);
        // Starts hidden; SceneProgressBar receives this object as its highlight.
        spark.SceneObject.SetActive(false);
        bar._progressBarHighlightAnchor = spark.Rect;

        // Centred 6 beyond the right end of the bar: 580 / 2 + 6 = 296.
        SceneObject gift = ui.Object(button, "Gift", new Vector2(100), new Vector2((ProgressWidth / 2) + 6, 6));
        group._nextMonumentRewardButton = ui.IconButton(gift, "SceneRewardButton", "gift", 100);
        // The trigger name must equal ShineTrigger in MapScreenCombinedFlowButtonsController,
        // which fires it.
        group._progressBarBgAnimator = gift.AddBump("Update");
        group._sceneProgressBar = button.Add<SceneProgressBar>(added =>
        {
            (added._progressBar, added._progressText, added._progressBarHighlight) = (bar, text, spark.SceneObject);
            added._progressBarAnimator = text.SceneObject.AddBump("Highlight", "CompletedTrigger");
        });

        // A child of the holder and not of the button, so the star stays here while the top bar
        // has the progress bar. Its x is 4 - 290 = -286, at the left end.
        UiImage star = ui.Icon(holder, "Star", "star", 96, new Vector2(4 - (ProgressWidth / 2), 3));
        // Shares the bar and its text with SceneProgressBar, so both components act on the same
        // objects.
        flow._storyButtonAnimatorController = holder.Add<StarsBottomBarWidgetAnimator>(animator =>
        {
            (animator._hitAnimator, animator._starCurrencyImages) = (star.SceneObject.AddBump("StarIncrement"), [star]);
            (animator._progressBar, animator._progressBarText) = (bar, text);
        });
    }
}
