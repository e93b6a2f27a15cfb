/*
 * Fills the start modal for a progression level or for a round of a side-map event, and passes the
 * player's clicks on as events. OnContextInitialized must run before either setup method, because
 * it resolves the managers and initialises the booster, streak and event panels that they use.
 * Both setups go through ShowCommonParts, Dress and RefreshAd, and differ in title, difficulty,
 * reward percentage and win streak. OnHide stops the streak animation and lifts the suppression
 * that a click on play puts on the event panels.
 */
using Engine.Clips;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Services.Ads;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Starting;

/// <summary>The view of the start modal: title, rewards or goals, boosters, win streak and play button.</summary>
public sealed class StartLevelViewPresenter : ModalsViewPresenter, IStartLevelViewPresenter
{
    private const string RetryLevelText = "BETTER_TRY_NEXT_TIME";
    private const string StartLevelText = "START_LEVEL_AD_REWARD_BUTTON_TITLE";

    [Authored]
    internal LocalizedTextPro _levelTitle = null!;

    [Authored]
    internal LocalizedTextPro _levelDifficulty = null!;

    [Authored]
    internal SceneObject _levelDifficultyHolder = null!;

    [Authored]
    internal LocalizedTextPro _playButtonText = null!;

    [Authored]
    internal UiButton _playButton = null!;

    [Authored]
    internal SceneObject _starsHolder = null!;

    [Authored]
    internal SceneObject _goalsHolder = null!;

    [Authored]
    internal SceneObject _butlerStreakHolder = null!;

    [Authored]
    internal SceneObject _zozaScoreHolder = null!;

    [Authored]
    internal UiText _zozaMultiplierText = null!;

    /// <summary>Marks a hard level.</summary>
    [Authored]
    internal UiImage _warningImage = null!;

    [Authored]
    internal Sprite? _silverWarningImage;

    [Authored]
    internal Sprite? _goldWarningImage;

    [Authored]
    internal Sprite? _repeatWarningImage;

    [Authored]
    internal ItemsListPanel _goalsPanel = null!;

    [Authored]
    internal PopupStagePaletteApplier _popupStagePaletteApplier = null!;

    [Authored]
    internal StartLevelModalTierView _rewardView = null!;

    [Authored]
    internal StartLevelBoosters _boosters = null!;

    [Authored]
    internal StartLevelWinStreak _winStreak = null!;

    [Authored]
    internal StartLevelEventPanels _eventPanels = null!;

    [Authored]
    internal GameEventIcon _gameEventIcon = null!;

    /// <summary>
    /// Shown for BoosterAdPlacement, while _alternativeAdBooster is shown for the other placement.
    /// Both raise BoosterAdButtonClicked, so a listener cannot tell from the event which one was
    /// clicked.
    /// </summary>
    [Authored]
    internal UiButton _adBooster = null!;

    [Authored]
    internal Animator _adBoosterAnimator = null!;

    [Authored]
    internal UiButton _alternativeAdBooster = null!;

    /// <summary>The guide's advice to take a booster along.</summary>
    [Authored]
    internal Animator _deduriAdvicePanelAnimator = null!;

    /// <summary>The layout used when the play button is alone.</summary>
    [Authored]
    internal SceneObject _singleButtonLayout = null!;

    /// <summary>The layout used when the play button is beside the video button.</summary>
    [Authored]
    internal SceneObject _doubleButtonLayout = null!;

    private IGameEventManager _gameEventManager = null!;
    private IButlerGiftManager _butlerGiftManager = null!;
    private VideoAdManager _videoAdManager = null!;

    /// <summary>
    /// Starts with an empty handler, so it can be raised without a null check. The argument is the
    /// booster uid that _boosters reports.
    /// </summary>
    public event Action<string> PurchaseBoosterClicked = static _ => { };

    public event Action PlayButtonClicked = static () => { };

    public event Action BoosterAdButtonClicked = static () => { };

    /// <summary>
    /// Leaves the modal untouched when there is no level state, since the stage for the reward
    /// multiplier is read from it.
    /// </summary>
    public void SetupLevelData(ProgressionLevelConfig config, LevelState? levelState, bool isRetry)
    {
        if (levelState is null)
            return;

        string name = LevelConfigExtensions.GetLevelName(config);
        _levelTitle.SetRawText($"{Localization.getLocalizedText("LEVEL_TITLE")} {name}");
        // The multiplier is read for the stage in levelState, whereas the warning, colours and
        // difficulty text below follow config.GetPaletteStage().
        int rewardPercent = config.GetRewardMultiplier((Stage)levelState.Stage);
        ShowCommonParts(config, isRetry, rewardPercent, showStar: true);

        Stage stage = config.GetPaletteStage();
        // Relies on the numeric order of Stage: only values above Good show the warning. The last
        // arm of the switch keeps the present sprite, so Good, whose image is hidden, needs none
        // of its own.
        _warningImage.SceneObject.SetActive(stage > Stage.Good);
        _warningImage.Sprite = stage switch
        {
            Stage.Better => _silverWarningImage,
            Stage.Best => _goldWarningImage,
            Stage.Complete => _repeatWarningImage,
            _ => _warningImage.Sprite,
        };
        Dress(stage);
        _levelDifficultyHolder.SetActive(true);
        // Good takes the general rewards text. Another stage is looked up by its value, so a new
        // Stage member needs an entry in DificultyNameISOByStage.
        _levelDifficulty.SetTextId(stage == Stage.Good ? "STARTLEVEL_REWARDS" : Level.DificultyNameISOByStage[stage]);
        // The icon is refreshed before the streak because the result picks the streak's delay:
        // with the default values 0.3 seconds when an icon is shown and 0 when it is not.
        bool hasEventIcon = _gameEventIcon.TryRefreshByLevel(config.Uid, isRetry);
        _winStreak.Setup(hasEventIcon);
        RefreshAd();
        _boosters.Setup(config);
    }

    public void SetupLevelDataForEvent(ProgressionLevelConfig config, SideMapGameEvent gameEvent, bool isRetry)
    {
        // CurrentRound counts from zero here and the title from one, so a stored 2 is shown as
        // round 3.
        _levelTitle.SetTextId("GAMEEVENT_ENDGAMEEVENT_ROUND", [gameEvent.CurrentRound + 1]);
        ShowCommonParts(config, isRetry, rewardPercent: 0, showStar: false);
        // The warning and the difficulty holder are switched off explicitly, since an earlier
        // SetupLevelData on the same view may have left them on.
        _warningImage.SceneObject.SetActive(false);
        Dress(Stage.Good);
        _levelDifficultyHolder.SetActive(false);
        _gameEventIcon.TryRefreshByLevel(config.Uid, isRetry);
        RefreshAd();
        _boosters.Setup(config);
    }

    public void HighlightBooster(string boosterUid) => _boosters.Highlight(boosterUid);

    public void RefreshBoosters() => _boosters.Refresh();

    public bool IsBottomPanelEnabled() => _eventPanels.IsBottomPanelEnabled;

    public void SetEventPanelAnchors(bool isPanelShown) => _eventPanels.SetEventPanelAnchors(isPanelShown);

    public void SetupGoals(IReadOnlyList<GoalViewData> goals) => _goalsPanel.Setup(goals);

    /// <summary>
    /// Showing the advice disables the Animator of the ad booster, and hiding it enables that
    /// Animator again, so the two do not compete for attention. Whether the ad button is visible at
    /// all stays with RefreshAd.
    /// </summary>
    public void SetupDeduri(bool show)
    {
        _deduriAdvicePanelAnimator.SceneObject.SetActive(show);
        _adBoosterAnimator.Enabled = !show;
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _gameEventManager = context.Resolve<IGameEventManager>();
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();
        _videoAdManager = context.Resolve<VideoAdManager>();
        _boosters.Init(context);
        // Removing the handler before adding it keeps a single subscription if the context is
        // initialised again. Without this, one click would be reported twice. The Left event below
        // follows the same pattern.
        _boosters.PurchaseBoosterClicked -= OnPurchaseBoosterClicked;
        _boosters.PurchaseBoosterClicked += OnPurchaseBoosterClicked;
        _winStreak.Init(context);
        _eventPanels.Init(context);
        _eventPanels.Left -= TriggerOnCloseClicked;
        _eventPanels.Left += TriggerOnCloseClicked;
        _playButton.ReplaceOnClick(OnPlayClicked);
        // The lambda reads the event at the moment of the click, so handlers added later are
        // called too. Passing the delegate itself would fix the list as it stands now.
        _adBooster.ReplaceOnClick(() => BoosterAdButtonClicked());
        _alternativeAdBooster.ReplaceOnClick(() => BoosterAdButtonClicked());
        _eventPanels._bottomCloseButton.ReplaceOnClick(OnCloseButton);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _boosters.HideLockedBubble();
        _winStreak.Stop();
        // Undoes what OnPlayClicked set, so that the event panels can show and hide again when the
        // modal is next opened.
        _eventPanels.SuppressShowHide(false);
    }

    /// <summary>
    /// Shows the goals on a retry and the rewards otherwise. On a first try one of two holders is
    /// active: with the butler gift available the streak is on and the stars are off, and without
    /// it the reverse. On a retry both are off, whatever the state of the gift.
    /// </summary>
    private void ShowCommonParts(ProgressionLevelConfig config, bool isRetry, int rewardPercent, bool showStar)
    {
        _playButtonText.SetTextId(isRetry ? RetryLevelText : StartLevelText);
        // On a retry the reward view keeps its earlier content, and the sweepstakes score is not
        // looked up.
        if (!isRetry)
            _rewardView.Setup(GetLevelReward(config), StartLevelModalTierView.State.Current, rewardPercent, showStar);

        _eventPanels.Setup(isRetry);
        bool isStreakOffered = _butlerGiftManager.IsUnlockedAndAvailable();
        _goalsHolder.SetActive(isRetry);
        _starsHolder.SetActive(!isRetry && !isStreakOffered);
        _butlerStreakHolder.SetActive(!isRetry && isStreakOffered);
        _zozaScoreHolder.SetActive(false);
    }

    private void Dress(Stage stage)
    {
        _popupStagePaletteApplier.Apply(stage);
        StageDress.ShowTitle(_levelTitle.Text!, stage);
    }

    /// <summary>
    /// Builds the reward text for the reward view. While a sweepstakes is active its target score
    /// is appended as one more comma-separated entry, so a reward of "a=1" with a target of 3
    /// becomes "a=1,sweepstakes_event_score=3". The type test also fails for null, so without such
    /// an event the level's own reward is returned unchanged.
    /// </summary>
    private string? GetLevelReward(ProgressionLevelConfig config)
    {
        string? reward = config.GetTrueReward();
        GameEventBase? running = _gameEventManager.GetHighestPriorityEvent(
            static gameEvent => gameEvent is { Status: GameEventStatus.Active, GameplayType: GameEventGameplayType.Sweepstakes });
        return running is SweepstakesGameEvent sweepstakes
            ? $"{reward},sweepstakes_event_score={sweepstakes.GetTargetScoreForLevel(config)}"
            : reward;
    }

    /// <summary>
    /// Listeners are told first. The event panels are then kept from showing or hiding until OnHide
    /// lifts the suppression.
    /// </summary>
    private void OnPlayClicked()
    {
        PlayButtonClicked();
        _eventPanels.SuppressShowHide(true);
    }

    private void OnPurchaseBoosterClicked(string boosterUid) => PurchaseBoosterClicked(boosterUid);

    /// <summary>
    /// A null placement means that no ad is on offer: both ad buttons are hidden and the single
    /// layout is used. Otherwise the double layout is active, and the placement decides which ad
    /// button appears in it.
    /// </summary>
    private void RefreshAd()
    {
        string? placement = StartLevelController.ChooseAdPlacement(_videoAdManager);
        bool hasAd = placement == StartLevelController.BoosterAdPlacement;
        bool hasAlternative = placement == StartLevelController.AlternativeBoosterAdPlacement;
        _adBooster.SceneObject.SetActive(hasAd);
        _alternativeAdBooster.SceneObject.SetActive(hasAlternative);
        bool isBesideAd = placement is not null;
        _doubleButtonLayout.SetActive(isBesideAd);
        _singleButtonLayout.SetActive(!isBesideAd);
        SceneObject place = isBesideAd ? _doubleButtonLayout : _singleButtonLayout;
        // One play button serves both layouts, so it has to be moved into the active one or it
        // would be hidden with the other. It keeps its local placement and is thus positioned
        // relative to the new parent.
        _playButton.Transform.SetParent(place.Transform, keepWorldPlace: false);
    }
}
