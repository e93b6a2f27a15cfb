using System.Collections;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Starting;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Episodes.Screens;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>Controls an event's map, where its rounds start and end.</summary>
public sealed class SideMapController : FlowScreenController<ISideMapViewPresenter>
{
    private IEventDispatcher _eventDispatcher = null!;
    private IGameEventManager _gameEventManager = null!;
    private ILivesManager _livesManager = null!;
    private GenericHudManager _genericHudManager = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private TimeManager _timeManager = null!;
    private IEpisodicScenesManager? _episodicScenesManager;

    private Routine? _eventEndRoutine;

    private string? _shownEventUid;
    private bool _comesFromInvitation;

    /// <summary>The start of the period that the map shows. The next period may launch as soon as this one is claimed.</summary>
    private DateTime? _shownPeriodStart;

    public override bool ShouldHideHud => false;

    private SideMapGameEvent? CurrentEvent => _gameEventManager.GetCurrentSideMapEvent() as SideMapGameEvent;

    public override void Init(IContext context)
    {
        base.Init(context);
        RegisterPostFXAction(new FlowAction(ExecuteDeeplink));
        RegisterPostFXAction(new FlowAction(InvokeParamsCallback));
        RegisterPostFXAction(new FlowAction(ShowHighPriorityAutoPopups));
        RegisterPostFXAction(new FlowAction(InvokeInterruptionCallback));
        RegisterPostFXAction(new FlowAction(ShowAutoPopups));
    }

    public override bool IsInSameGroup(ScreenType type) => type == ScreenType.SideMapScreen;

    protected override void OnContextInitialized()
    {
        base.OnContextInitialized();
        IContext context = Context!;
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _livesManager = context.Resolve<ILivesManager>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _timeManager = context.Resolve<TimeManager>();
        _episodicScenesManager = context.Resolve<IEpisodicScenesManager?>(allowNull: true);
    }

    protected override void OnShow()
    {
        (_shownEventUid, _shownPeriodStart) = (CurrentEvent?.Uid, CurrentEvent?.GetLastStartTime());
        _comesFromInvitation =
            (ScreensManager.GetPreviousScreenType() & ScreenType.Map) != 0 && CurrentEvent is not EndOfContentGameEvent;
        base.OnShow();
        Subscribe();
        if (CurrentEvent is { } gameEvent)
            PlayerManager.Player!.UpdateLastInteractionTimestamp(gameEvent.Uid, _timeManager.CurrentTimeStamp());
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        LastLevelPlayedData.MarkAsUsed();
        _genericHudManager.BlockHud(false);
        StopWaitingForEnd();
    }

    protected override void OnTransitionStarted()
    {
        base.OnTransitionStarted();
        LastLevelPlayedData.MarkAsUsed();
    }

    /// <summary>A player who comes to play sees the map first. Popups follow the rounds.</summary>
    protected override void RefreshAutoPopupsSkip() =>
        (SkipAutoPopups, _comesFromInvitation) = (_comesFromInvitation || IsShowingReward, false);

    protected override void OnCloseButtonClicked() => ReturnToEpisodeScreen();

    protected override void OnFxFlowStarted()
    {
        base.OnFxFlowStarted();
        LastLevelPlayedData played = PlayerProfileLocal.GetLastLevelPlayedData();
        if (played.Win && !played.WasDataUsed())
            AddFxActions(new TriggerCurrencyFlightFlowAction(Context!, LastLevelPlayedData));
        else if (played.Lose)
            AddFxActions(new TriggerProgressLoseFlowAction(Context!));
    }

    protected override void OnFxFlowEnded()
    {
        // The steps behind the effects are all there is to do.
    }

    private void Subscribe()
    {
        Unsubscribe();
        _eventDispatcher.AddListener<LevelFlowRequestedEvent>(OnLevelRequested);
        _eventDispatcher.AddListener<FlowContinueRequestedEvent>(OnContinueRequested);
        _eventDispatcher.AddListener<EventFlowRequestedEvent>(OnEventLevelRequested);
        _eventDispatcher.AddListener<ViewEpisodicSceneEvent>(OnViewScene);
        _eventDispatcher.AddListener<BuildEpisodicSceneEvent>(OnBuildScene);
        ScreensManager.OnSuccessedScreenTransition += OnScreenChanged;
        if (IsFlowInProgress)
            FlowEndedEvent += HandleEventEnd;
        else
            HandleEventEnd();
    }

    private void Unsubscribe()
    {
        _eventDispatcher.RemoveListener<LevelFlowRequestedEvent>(OnLevelRequested);
        _eventDispatcher.RemoveListener<FlowContinueRequestedEvent>(OnContinueRequested);
        _eventDispatcher.RemoveListener<EventFlowRequestedEvent>(OnEventLevelRequested);
        _eventDispatcher.RemoveListener<ViewEpisodicSceneEvent>(OnViewScene);
        _eventDispatcher.RemoveListener<BuildEpisodicSceneEvent>(OnBuildScene);
        ScreensManager.OnSuccessedScreenTransition -= OnScreenChanged;
        FlowEndedEvent -= HandleEventEnd;
    }

    private void OnLevelRequested(LevelFlowRequestedEvent request) => TryToOpenStartRoundModal(request.Arg1);

    private void OnContinueRequested(FlowContinueRequestedEvent request) => TryToOpenStartRoundModal(playHaptic: true);

    private void OnEventLevelRequested(EventFlowRequestedEvent request) => TryToOpenStartRoundModal(playHaptic: true);

    private bool IsGameEventEnded()
    {
        if (CurrentEvent is not { } gameEvent)
            return true;

        // A player who has just entered another event's map is about to see it.
        bool isEntering = gameEvent.Uid != _shownEventUid && gameEvent.Uid == _gameEventManager.EnteredSideMapUid;
        if (!isEntering && gameEvent.GetLastStartTime() != _shownPeriodStart)
            return true;

        TimeSpan timeLeft = gameEvent.GetTimeLeft();
        gameEvent.TryCompleteRelativeEvent();
        return timeLeft <= TimeSpan.Zero || gameEvent.Status is GameEventStatus.Ended or GameEventStatus.Missing;
    }

    private void HandleEventEnd()
    {
        if (IsGameEventEnded() && !ModalsManager.IsShowingAModal(includingQueue: true))
            ReturnToEpisodeScreen();
        else if (_eventEndRoutine is not { Done: false })
            _eventEndRoutine = _routineExecutor.StartCoroutine(ReturnWhenEventEnds());
    }

    private IEnumerator ReturnWhenEventEnds()
    {
        // The event's clock goes on while the game is paused, the routine's does not.
        while (!IsGameEventEnded())
            yield return Wait.RealSeconds((float)CurrentEvent!.GetTimeLeft().TotalSeconds);

        // Wait for open modals, or the player would be left on the map of an event that has ended.
        while (ModalsManager.IsShowingAModal(includingQueue: true))
            yield return null;

        ReturnToEpisodeScreen();
    }

    private void StopWaitingForEnd()
    {
        _routineExecutor.StopCoroutine(_eventEndRoutine);
        _eventEndRoutine = null;
    }

    private void OnScreenChanged(ScreenType screen)
    {
        if (IsGameEventEnded())
            ReturnToEpisodeScreen();
    }

    private void ReturnToEpisodeScreen()
    {
        if (ScreensManager.GetCurrentController() is IFlowScreenController map)
            map.InterruptFlow(new InterruptionData { Action = LeaveUnlessModalShows });
        else
            LeaveUnlessModalShows();
    }

    private void LeaveUnlessModalShows()
    {
        if (ModalsManager.IsShowingAModal(includingQueue: true))
            return;

        LoadingProcessTracker.LogShowScreen(
            nameof(ScreenType.EpisodeScreen), ScreensManager.GetTrackingPreviousScreenType(), "AutoReturn");
        ShowEpisodeScreen();
    }

    private void ShowEpisodeScreen() =>
        ScreensBuilder.ShowScreen<EpisodeScreenController, FlowActionsScreenControllerFlowParam>(
            ScreenType.EpisodeScreen,
            transitionCommands: null,
            new FlowActionsScreenControllerFlowParam(FlowController.FlowType.Manual, callback: null));

    private void OnViewScene(ViewEpisodicSceneEvent request)
    {
        if (!ScreensManager.IsTransitionInProgress && _episodicScenesManager is { } scenes)
            scenes.UICurrentSceneUid = request.Arg0;

        OpenScene(EpisodeScreenMode.Replay, request.Arg0, new EpisodicSceneOpenData(request.Arg1, request.Arg2));
    }

    private void OnBuildScene(BuildEpisodicSceneEvent request) =>
        OpenScene(EpisodeScreenMode.Construction, request.Arg0, new EpisodicSceneOpenData(request.Arg1, request.Arg2));

    private void OpenScene(EpisodeScreenMode mode, string? sceneUid, EpisodicSceneOpenData openData)
    {
        // The change would be refused, and the screen that already loads would get the mode of this scene.
        if (ScreensManager.IsTransitionInProgress)
            return;

        IEpisodicScenesManager.SceneToLoad = sceneUid;
        if (_episodicScenesManager is { } scenes)
            (scenes.ScreenMode, scenes.OpenData) = (mode, openData);

        _genericHudManager.ForceShowBottomBar(false);
        ShowEpisodeScreen();
    }

    /// <summary>
    /// Opens the start modal for the current round, or the lives modal if there are none. Returns false if neither opens.
    /// </summary>
    public bool TryToOpenStartRoundModal(bool playHaptic)
    {
        if (CurrentEvent is not { TakesRounds: true } gameEvent)
            return false;

        string? levelUid = gameEvent.CurrentLevel;
        if (string.IsNullOrEmpty(levelUid))
        {
            QzvDebug.LogError(LogCat.General, "Trying to open empty level");
            return false;
        }

        ScreenType screen = ScreensManager.IsTransitionInProgress
            ? ScreensManager.GetTransitionTargetScreenType()
            : ScreensManager.GetCurrentScreenType();
        if (screen != ScreenType.SideMapScreen)
            return false;

        if (_livesManager.CanPlayLevel)
            return TryToOfferLevel(levelUid, playHaptic);

        NoMoreLivesController offer = ModalsBuilder.CreateModalView<NoMoreLivesController>(ModalsType.MapNoMoreLives)!;
        offer.Setup(levelUid, gameEvent.CurrentLevelState, () => TryToOpenStartRoundModal(playHaptic: true), onHide: null);
        offer.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic: true);
        return true;
    }

    private bool TryToOfferLevel(string levelUid, bool playHaptic)
    {
        IDictionary<string, ProgressionLevelConfig> levels = Config.Get<ProgressionLevelConfig>()!;
        if (!levels.ContainsKey(levelUid))
        {
            QzvDebug.LogError(LogCat.Match3, $"Level config for level '{levelUid}' not found. Configs count = {levels.Count}");
            return false;
        }

        SideMapStartLevelController modal = ModalsBuilder.CreateModalView<SideMapStartLevelController>(ModalsType.RoundStart)!;
        modal.SetupAsStartLevel(levelUid);
        modal.ShowModal(ShowMode.Delayed, setupParams: null, playHaptic);
        return true;
    }
}
