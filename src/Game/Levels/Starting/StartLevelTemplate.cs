/*
 * Builds the start modal and hands its objects to StartLevelViewPresenter and the smaller views on
 * it. Build first dresses the panel and creates the StartLevelEventPanels component, then fills a
 * column with rewards, goals, gifts, boosters, streak and buttons in the order of the calls.
 * Badges, event panels and the header are attached outside that column. The event panels component
 * has to be created before StartLevelEventTemplate.AddPanels and AddPlaces, since both store
 * references in it.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Levels.Goals;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Starting;

[Template("StartLevelModal")]
internal static class StartLevelTemplate
{
    /// <summary>
    /// Shared by the parts of the column; on the 960 wide panel it leaves 64 free on each side.
    /// </summary>
    private const float Width = 832;
    private const int MostGoals = 10;

    private static readonly Vector2 s_panel = new(960, 1128);
    /// <summary>
    /// The heading and the list fill this height: the 156 high list centred at -31 spans -109 to
    /// 47, and a 60 high heading centred at 78 starts at 48.
    /// </summary>
    private static readonly Vector2 s_upperPart = new(Width, 219);
    private static readonly Vector2 s_heading = new(0, 78);
    private static readonly Vector2 s_list = new(0, -31);

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<StartLevelViewPresenter>("LEVEL_TITLE", s_panel, (view, panel) =>
        {
            // Found by name, so the modal must already have built its ribbon when this callback
            // runs.
            SceneObject ribbon = panel.Transform.Find("Ribbon")!.SceneObject;
            view._levelTitle = LookModals.TitleOf(panel);
            view._popupStagePaletteApplier = ui.DressByStage(panel, ribbon);
            view._eventPanels = panel.Add<StartLevelEventPanels>();
            // This is the rect that StartLevelEventPanels moves when the header or an event panel
            // comes or goes.
            view._eventPanels._mainPanelRoot = (UiRect)panel.Transform;

            // Parts added to this object are stacked in call order, so moving a call below moves
            // that part on the screen.
            SceneObject content = ui.FittedColumn(panel, Width, spacing: 43, margin: 186, drop: 8);
            AddRewards(ui, view, content);
            AddGoals(ui, view, content);
            AddGiftStreak(ui, view, content);
            StartLevelBoosterTemplate.AddBoosters(ui, view, content);
            AddStreak(ui, view, content);
            AddButtons(ui, view, content);
            // Attached to the panel and the ribbon instead of the column, so the badges take no
            // room among the parts.
            AddBadges(ui, view, panel, ribbon);
            StartLevelEventTemplate.AddPanels(ui, view, panel);
            AddPlaces(ui, view._eventPanels, panel);
            // The modal's own close button serves as the one at the top right; AddPlaces creates
            // the other one. StartLevelEventPanels shows one of them at a time.
            view._eventPanels._topRightCloseButton = view.CloseButton!;
        });

    /// <summary>
    /// Gives the part the same size twice: as its rect and, through KeepSize, as the size it keeps
    /// inside the column.
    /// </summary>
    private static SceneObject AddPart(UiBuilder ui, SceneObject content, string name, Vector2 size)
    {
        SceneObject part = ui.Object(content, name, size);
        part.KeepSize(size.X, size.Y);
        return part;
    }

    private static void AddRewards(UiBuilder ui, StartLevelViewPresenter view, SceneObject content)
    {
        SceneObject stars = view._starsHolder = AddPart(ui, content, "Rewards", s_upperPart);
        SceneObject difficulty = view._levelDifficultyHolder = ui.Object(stars, "Difficulty", new(Width, 60), s_heading);
        view._levelDifficulty = ui.Label(difficulty, "Text", "STARTLEVEL_REWARDS", TextStyle.Heading)
            .SceneObject.Get<LocalizedTextPro>()!;
        UiImage recess = ui.Recess(stars, "Tier", new(Width, 156), s_list);
        SceneObject row = ui.Object(recess.SceneObject, "Row", new(Width - 40, 150));
        row.Add<UiRow>(line => (line.Spacing, line.Alignment) = (56, Alignment.MiddleCenter));
        // The builder returns the amount's text; its parent is the whole reward with the icon,
        // which is what has to be switched.
        SceneObject star = ui.Reward(row, "Star", "star", "1", 118).Transform.Parent!.SceneObject;
        // Two slots, so a level reward with a third currency is logged as an error by
        // StartLevelModalTierView and its last currency is left out.
        UICurrencyBaseComponent[] slots = [AddReward(ui, row, "First"), AddReward(ui, row, "Second")];
        UiText bonus = ui.Tag(row, "Bonus", "");
        bonus.Transform.Parent!.SceneObject.KeepSize(148, 62);
        view._rewardView = recess.SceneObject.Add<StartLevelModalTierView>(tier =>
        {
            tier._rewardComponents = slots;
            tier._rewardPercent = bonus;
            // The star and the bonus lie in this row too, so a passed stage hides them together
            // with the currencies.
            tier._rewardHolder = row;
            tier._starHolder = star;
            // The outline and the check mark hang on the recess and not on the row, so they remain
            // visible when a passed stage hides the row.
            tier._completionOutlineHolder = ui.Piece(recess.SceneObject, "Passed", "row-own", new(Width, 156)).SceneObject;
            tier._checkMarkHolder = ui.Icon(recess.SceneObject, "Check", "check", 96).SceneObject;
            tier._fillerImage = recess;
            // Both stage sprites are the recess's own, so the choice in Setup does not change the
            // background here; the other marks and the alpha tell the states apart.
            tier._defaultStageSprite = tier._currentStageCustomSprite = recess.Sprite;
            tier._canvasGroup = recess.SceneObject.Add<UiGroup>();
        });
    }

    private static UICurrencyBaseComponent AddReward(UiBuilder ui, SceneObject row, string name)
    {
        UiText amount = ui.Reward(row, name, "coin", "");
        SceneObject reward = amount.Transform.Parent!.SceneObject;
        return reward.Add<UICurrencyBaseComponent>(currency =>
        {
            // Looks up the child by the name that the reward builder uses, so the two must agree.
            currency._icon = reward.Transform.Find("Icon")!.SceneObject.Get<UiImage>()!;
            currency._number = amount;
        });
    }

    private static void AddGoals(UiBuilder ui, StartLevelViewPresenter view, SceneObject content)
    {
        SceneObject goals = view._goalsHolder = AddPart(ui, content, "Goals", s_upperPart);
        ui.Label(goals, "Text", "START_LEVEL_GOALS", TextStyle.Heading, at: s_heading);
        SceneObject recess = ui.Recess(goals, "List", new(Width, 156), s_list).SceneObject;
        SceneObject row = ui.Object(recess, "Row", new(Width - 30, 150));
        row.Add<UiRow>(line => (line.Spacing, line.Alignment) = (0, Alignment.MiddleCenter));
        view._goalsPanel = recess.Add<ItemsListPanelWithStatus>(list =>
        {
            list._item = Templates.Get(GoalItemWithStatusTemplate.Name)!;
            // One row is handed over, and it is told to take up to ten goals. With no spacing, ten
            // share 802, about 80 each.
            list._itemsInARow = MostGoals;
            list._row1 = row.Transform;
        });
    }

    private static void AddGiftStreak(UiBuilder ui, StartLevelViewPresenter view, SceneObject content)
    {
        SceneObject gifts = view._butlerStreakHolder = AddPart(ui, content, "Gifts", s_upperPart);
        // Tutorials that look for StartLevelGoals are led to this gift part; AddGoals puts no
        // tutorial name on its own part.
        gifts.NameForTutorials(TutorialElements.StartLevelGoals);
        ui.Label(gifts, "Text", "START_LEVEL_GIFTS_FOR_STREAK", TextStyle.Heading, at: s_heading);
        SceneObject recess = ui.Recess(gifts, "Row", new(Width, 156), s_list).SceneObject;
        // The globe of 144 fits the recess, which is 156 high. The win streak is shown here,
        // unlike on the panel below the modal.
        ui.ButlerGiftPanel(recess, globeSize: 144, showWinStreak: true);
    }

    private static void AddStreak(UiBuilder ui, StartLevelViewPresenter view, SceneObject content)
    {
        SceneObject streak = ui.Row(content, "Streak", new(Width, 128)).SceneObject;
        streak.KeepSize(Width, 128);
        StartLevelWinStreak counter = view._winStreak = streak.Add<StartLevelWinStreak>();
        // The button is on the row itself, so the whole streak can be pressed.
        counter._sdbButton = streak.Add<UiButton>();
        counter._sdbFigure = ui.Object(streak, "Figure", new(108), new(-348, 2)).Add<SkeletonView>(figure =>
        {
            // Without a built-in content folder the rig becomes null, and building goes on.
            figure.Rig = BuiltInContent.Folder?.ReadRig("Pinwheel");
            // Lets a press on the figure reach the button on the row.
            figure.CatchesPointer = false;
        });
        TextStyle title = TextStyle.Heading with { Size = 36 };
        ui.Label(streak, "Text", "WIN_STREAK_TITLE", title, new(500, 60), new(-26, 28), TextAlignment.MiddleLeft);
        counter._sdbProgressBar = ui.Bar(streak, "Bar", 500, new(-26, -24), 46);
        // The bar brings its own text, found by its name, so no second one is added.
        counter._sdbProgressText = counter._sdbProgressBar.Transform.Find("Text")!.SceneObject.Get<UiText>()!;
        UiImage prize = ui.Icon(streak, "Prize", StreakPictures.SuperPinwheel, 104, new(332, 4));
        counter._sdbFxAnimator = prize.SceneObject.Add<Animator>();
    }

    private static void AddButtons(UiBuilder ui, StartLevelViewPresenter view, SceneObject content)
    {
        SceneObject buttons = AddPart(ui, content, "Buttons", new(Width, 162));
        view._singleButtonLayout = ui.Object(buttons, "PlayAlone", new(534, 162));
        // Shifted right by 149 to make room for a video button at its left. The layout spans -118
        // to 416, and the 270 wide button, centred at 149 - 430 = -281, spans -416 to -146.
        // Together they fill Width with a gap of 28.
        view._doubleButtonLayout = ui.Object(buttons, "PlayOrWatch", new(534, 162), new(149, 0));
        view._adBooster = AddVideoButton(ui, view._doubleButtonLayout, "Video");
        view._adBoosterAnimator = view._adBooster.SceneObject.Add<Animator>();
        // Takes the same spot as the first video button, so the two cover each other if both are
        // active.
        view._alternativeAdBooster = AddVideoButton(ui, view._doubleButtonLayout, "OtherVideo");
        // Built once, and placed under the layout for playing alone.
        LookButton play =
            ui.MainButton(view._singleButtonLayout, "Play", "START_LEVEL_AD_REWARD_BUTTON_TITLE").WithoutTapSound();
        view._playButton = play;
        view._playButtonText = play.Label!.SceneObject.Get<LocalizedTextPro>()!;
    }

    private static LookButton AddVideoButton(UiBuilder ui, SceneObject layout, string name) =>
        ui.Button(layout, name, "START_LEVEL_FREE_BOOSTER", new(270, 162), new(-430, 0), ButtonKind.Secondary, "video");

    private static void AddBadges(UiBuilder ui, StartLevelViewPresenter view, SceneObject panel, SceneObject ribbon)
    {
        view._gameEventIcon = ui.EventIcon(ribbon, "Event", 124, new(-440, 0));
        view._warningImage = ui.Icon(ribbon, "Warning", "warning-silver", 104, new(296, 50));
        // The image is created with the silver picture, so that sprite is taken from it. Gold and
        // repeat are kept beside it as replacements for the same image.
        view._silverWarningImage = view._warningImage.Sprite;
        view._goldWarningImage = LookPictures.Find("warning-gold");
        view._repeatWarningImage = LookPictures.Find("warning-repeat");
        view._zozaScoreHolder = ui.Object(panel, "Multiplier", new(160, 62), new(-330, 0));
        view._zozaScoreHolder.PinToTop(-94);
        view._zozaMultiplierText = ui.Tag(view._zozaScoreHolder, "Tag", "");
        // Starts hidden, so a level without a multiplier needs no extra step.
        view._zozaScoreHolder.SetActive(false);
    }

    /// <summary>Keeps its distance from the upper edge of a panel whose height changes.</summary>
    private static void PinToTop(this SceneObject part, float height)
    {
        var rect = (UiRect)part.Transform;
        // With both anchors at the middle of the upper edge, the Y set next counts from that edge.
        // -94 stays 94 below it and 126 stays 126 above it, however tall the panel becomes. X is
        // left as it was.
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f, 1);
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = height };
    }

    private static void AddPlaces(UiBuilder ui, StartLevelEventPanels panels, SceneObject panel)
    {
        panels._bottomCloseButton = ui.CloseButton(panel);
        // An event panel raises the main panel by 64 in both cases (20 to 84, 60 to 124), and a
        // header lowers it by 40 (60 to 20, 124 to 84). Keep these differences in step when
        // changing one value.
        panels._headerAndEventPanelHeight = 84;
        panels._headerNoEventPanelHeight = 20;
        panels._noHeaderAndEventPanelHeight = 124;
        panels._noHeaderNoEventPanelHeight = 60;
        SceneObject header = ui.Object(panel, "Header", new(640, 200));
        // For a rect measured from its centre, the 200 high header spans 26 to 226 above the
        // panel's upper edge.
        header.PinToTop(126);
        panels._headerThemeablePlacement = header.Add<ThemeablePlacement>(placement =>
            placement._themePlacementId = ThemePlacementId.StartLevelModalHeaderDecoration);
    }
}
