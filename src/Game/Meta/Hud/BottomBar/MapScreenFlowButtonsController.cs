/*
 * Drives the large buttons above the bottom tabs on the episode screen and on side maps. Init
 * resolves the services, wires the taps and subscribes to wallet and flow events; Refresh then
 * picks the layout from the current screen, and OnShow and OnHide follow the bar. Taps hand their
 * work to RunThroughFlow, so what may have changed by then is tested inside the callback. Wallet
 * events are passed on to the star animator, and the end of a visualization or of a flow is also
 * the moment to leave a side map whose event is gone.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.Episodes.Journal;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Passport;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>The large buttons above the tabs. It shows the episode screen's group, or the buttons of a side map.</summary>
public sealed class MapScreenFlowButtonsController : QzvComponent
{
    private const string TapSound = "GenericButtonTap";

    [Authored]
    internal MapScreenCombinedFlowButtonsController _mapScreenButtons = null!;

    /// <summary>The level button of a side map.</summary>
    [Authored]
    internal UiButton _levelFlowButton = null!;

    [Authored]
    internal UiButton? _passportFlowButton;

    /// <summary>Opens the travel journal.</summary>
    [Authored]
    internal UiButton? _passportButton;

    [Authored]
    internal UiButton _rankButton = null!;

    [Authored]
    internal UiButton _trophyRankButton = null!;

    [Authored]
    internal SceneObject _levelFlowButtonHolder = null!;

    [Authored]
    internal SceneObject _rankFlowButtonHolder = null!;

    [Authored]
    internal SceneObject _trophyRankButtonHolder = null!;

    /// <summary>Covers the trophy button while the player has not qualified, and takes its taps.</summary>
    [Authored]
    internal UiButton _trophyRankButtonDisabledHolder = null!;

    [Authored]
    internal ClockCountdownText _eventCountdown = null!;

    [Authored]
    internal LocalizedTextPro _levelText = null!;

    [Authored]
    internal StarsBottomBarWidgetAnimator _storyButtonAnimatorController = null!;

    [Authored]
    internal NotifierWidget _zazevovozizNotifierWidget = null!;

    /// <summary>The player's rank, on the trophy button of the end-of-content side map.</summary>
    [Authored]
    internal PopupCityRankWidget _popupCityRankWidget = null!;

    /// <summary>
    /// Null until Init has run, which Unsubscribe uses as the sign that there is nothing to remove.
    /// </summary>
    private IUIWalletManager? _uiWalletManager;
    private IModalsBuilder _modalsBuilder = null!;
    private PassportManager _passportManager = null!;
    private IModalsManager _modalsManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IScreensManager _screensManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private ILocalizationManager _localizationManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    private INotifierStatus _zazevovozizNotifier = null!;

    public MapScreenCombinedFlowButtonsController MapScreenCombinedFlowButtons => _mapScreenButtons;

    public void Init(IContext context)
    {
        // Must run while the fields still hold the services of an earlier Init, since those are
        // where the handlers hang. Without it a second Init on the same services would run each
        // handler twice per event.
        Unsubscribe();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _passportManager = context.Resolve<PassportManager>();
        _modalsManager = context.Resolve<IModalsManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _screensManager = context.Resolve<IScreensManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _zazevovozizNotifier = context.Resolve<GameNotificationManager>().GetNotifierByType(NotifierType.ZazevovozizNotifier);

        _storyButtonAnimatorController.Init(context);
        _mapScreenButtons.Init(context, LevelButtonHandler, PassportButtonHandler, _overlayDialogManager.HideAllOverlayDialogs);
        _levelFlowButton.ReplaceOnClick(LevelButtonHandler);
        _passportFlowButton.ReplaceOnClick(Wonders_PassportButtonHandler);
        _passportButton.ReplaceOnClick(PassportButtonHandler);
        _rankButton.ReplaceOnClick(RankButtonHandler);
        _trophyRankButton.ReplaceOnClick(RankButtonHandler);
        _trophyRankButtonDisabledHolder.ReplaceOnClick(RankButtonHandler);
        _zazevovozizNotifierWidget.Init(_zazevovozizNotifier);
        _popupCityRankWidget.InitializeByContext(context);

        _uiWalletManager.CurrenciesScheduledToVisualizeEvent += OnCurrenciesScheduled;
        _uiWalletManager.CurrenciesVisualizationStartedEvent += OnVisualizationStarted;
        _uiWalletManager.CurrenciesVisualizationEndedEvent += TryReturnToEpisodeScreen;
        _eventDispatcher.AddListener<FlowActionsEndedEvent>(OnFlowEnded);
    }

    /// <summary>Lays out the buttons for the current screen.</summary>
    public void Refresh()
    {
        // Starts from nothing shown, so the branches below only turn on what they need and a
        // screen other than the two leaves the row empty.
        _levelFlowButtonHolder.SetActive(false);
        _rankFlowButtonHolder.SetActive(false);
        _trophyRankButtonHolder.SetActive(false);
        // RankButtonHandler tests this flag first, even when the plain rank button was tapped, so
        // a false left by an end-of-content event must not outlive it.
        _trophyRankButton.Interactable = true;
        _eventCountdown.Uninit();

        ScreenType screen = _screensManager.GetCurrentScreenType();
        if (screen == ScreenType.EpisodeScreen)
            _mapScreenButtons.Setup();

        _mapScreenButtons.SceneObject.SetActive(screen == ScreenType.EpisodeScreen);
        // The type pattern also covers a missing event: with null, or an event of another type,
        // the side map shows none of these buttons.
        if (screen == ScreenType.SideMapScreen && _gameEventManager.GetCurrentSideMapEvent() is SideMapGameEvent gameEvent)
            ShowSideMapButtons(gameEvent);
    }

    public void OnShow()
    {
        // Depends on what the last Refresh left active, so a layout change has to be refreshed
        // before this call for the rank widget to be told.
        if (_trophyRankButtonHolder.ActiveSelf)
            _popupCityRankWidget.OnShow();

        _mapScreenButtons.OnShow();
        _storyButtonAnimatorController.ShowByBottomBar();
    }

    public void OnHide()
    {
        _mapScreenButtons.HideSpeechBubbles();
        _storyButtonAnimatorController.HideByBottomBar();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
        _popupCityRankWidget.Unsubscribe();
    }

    private void ShowSideMapButtons(SideMapGameEvent gameEvent)
    {
        // CurrentRound counts from zero while the label counts from one, so a value of 0 reads as
        // round 1 and 4 as round 5.
        _levelText.SetTextId("GAMEEVENT_ENDGAMEEVENT_ROUND", [gameEvent.CurrentRound + 1]);
        _levelFlowButtonHolder.SetActive(!gameEvent.IsEnded);
        if (gameEvent.GameplayType != GameEventGameplayType.EndOfContent)
        {
            _rankFlowButtonHolder.SetActive(true);
            return;
        }

        _popupCityRankWidget.SetupEvent(gameEvent);
        _trophyRankButtonHolder.SetActive(true);
        _trophyRankButton.Interactable = gameEvent.IsReadyToQualify;
        // Cover and button are set from the same property, so exactly one of them takes taps: not
        // ready gives a dead button under an active cover.
        _trophyRankButtonDisabledHolder.SceneObject.SetActive(!gameEvent.IsReadyToQualify);
        _eventCountdown.Init(_localizationManager, gameEvent.GetTimeLeft);
    }

    private void Unsubscribe()
    {
        if (_uiWalletManager is null)
            return;

        _uiWalletManager.CurrenciesScheduledToVisualizeEvent -= OnCurrenciesScheduled;
        _uiWalletManager.CurrenciesVisualizationStartedEvent -= OnVisualizationStarted;
        _uiWalletManager.CurrenciesVisualizationEndedEvent -= TryReturnToEpisodeScreen;
        _eventDispatcher.RemoveListener<FlowActionsEndedEvent>(OnFlowEnded);
    }

    private void LevelButtonHandler()
    {
        AudioProxy.PlaySound(TapSound);
        HudTaps.Log("level");
        _screensManager.RunThroughFlow(() => _eventDispatcher.RequestLevelFlow(true, playHaptic: false));
    }

    private void Wonders_PassportButtonHandler()
    {
        AudioProxy.PlaySound(TapSound);
        HudTaps.Log("story");
        Analytics.LogEvent(new StoryEngagementEvent());
        _screensManager.RunThroughFlow(() => _passportManager.ShowInfo(ShowMode.Delayed), ModalsType.Passport);
    }

    /// <summary>
    /// Opens the travel journal, not the passport that its name suggests, and sends the notifier's
    /// state at the moment of the tap with the log entry.
    /// </summary>
    private void PassportButtonHandler()
    {
        HudTaps.Log("travel_journal", notifierStatus: _zazevovozizNotifier.GetStatus());
        _screensManager.RunThroughFlow(_modalsBuilder.ShowTravelJournal, ModalsType.ZazevovozizModal);
    }

    /// <summary>
    /// Answers a tap on either rank button or on the cover with the first case that applies: the
    /// trophy button is disabled, the event is not ready to qualify, there is no connection, or the
    /// leaderboard can open. With no ranked event the second test fails, and OpenLeaderboard then
    /// does nothing.
    /// </summary>
    private void RankButtonHandler()
    {
        // The two holders are not shown together, so the active one tells which button the
        // floating text belongs over.
        Transform tapped = (_rankFlowButtonHolder.ActiveSelf ? _rankButton : _trophyRankButton).Transform;
        if (!_trophyRankButton.Interactable)
            _overlayDialogManager.ShowFloatingTextOverControls(_trophyRankButtonDisabledHolder.Transform, "WIN_ROUND_1");
        else if (FindRankedEvent() is { IsReadyToQualify: false })
            _overlayDialogManager.ShowFloatingTextOverControls(tapped, "WIN_ROUND_1");
        else if (!ConnectivityStatusManager.ConnectivityReachable)
            _overlayDialogManager.ShowFloatingTextOverControls(tapped, "OFFLINE_CONNECTION_PROBLEM");
        else
            _screensManager.RunThroughFlow(OpenLeaderboard, ModalsType.EndOfContentLeaderboardModal);
    }

    /// <summary>
    /// Prefers the event of the current side map and falls back to an active or ended
    /// end-of-content event only when there is none. The cast covers both: a side map event that is
    /// not a competition gives null and does not lead to the fallback.
    /// </summary>
    private CompetitionGameEvent? FindRankedEvent() =>
        (_gameEventManager.GetCurrentSideMapEvent()
            ?? _gameEventManager.GetHighestPriorityEvent(EndOfContentEvents.IsActiveOrEnded)) as CompetitionGameEvent;

    private void OpenLeaderboard()
    {
        // Looks the event up again because the flow may call this later than the tap, when the
        // event can be gone.
        if (FindRankedEvent() is { } competition)
            _gameEventManager.ShowLeaderboardModal(competition, ShowMode.Delayed);
    }

    private void OnCurrenciesScheduled(IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies)
    {
        // FirstOrDefault yields a default tuple when nothing matches, and its CurrencyUid is null,
        // so the check below stands for no star won. Entries of zero or less are skipped: star
        // amounts 0 and 3 pick the second.
        string? star = currencies
            .FirstOrDefault(static currency => currency.Amount > 0 && WalletResources.IsStarCurrency(currency.CurrencyUid))
            .CurrencyUid;
        if (star is not null)
            _storyButtonAnimatorController.AnimateCurrencyHighlight(star);
    }

    private void OnVisualizationStarted(CurrencyDictionary currencies, float timeTillFirstLand)
    {
        if (currencies.Any(static currency => currency.Value > 0 && WalletResources.IsStarCurrency(currency.Key)))
            _storyButtonAnimatorController.AnimateCurrencyHit();
    }

    private void OnFlowEnded(FlowActionsEndedEvent message) => TryReturnToEpisodeScreen();

    /// <summary>Leaves a side map whose event is gone.</summary>
    private void TryReturnToEpisodeScreen()
    {
        if (_screensManager.GetCurrentScreenType() != ScreenType.SideMapScreen
            || _gameEventManager.GetCurrentSideMapEvent() is not null)
            return;

        _screensManager.RunThroughFlow(() =>
        {
            // Checked inside the flow, since a modal may have been opened or queued by then; in
            // that case the return is left to a later call.
            if (!_modalsManager.IsShowingAModal(includingQueue: true))
                _screensBuilder.ReturnToEpisodeScreen(_screensManager, "AutoReturn");
        });
    }
}
