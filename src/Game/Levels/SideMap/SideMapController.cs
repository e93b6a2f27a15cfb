using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Lives;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.SideMap;

/// <summary>The map of an event: from here the player starts its rounds, and here they end.</summary>
public sealed partial class SideMapController : FlowScreenController<ISideMapViewPresenter>
{
    private LastLevelPlayedData _lastLevelPlayedData = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IGameEventManager _gameEventManager = null!;
    private ILivesManager _livesManager = null!;
    private IConfig _config = null!;
    private GenericHudManager _genericHudManager = null!;
    private IGenericModalsBlocker _genericModalsBlocker = null!;
    private IPlayerManager _playerManager = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private TimeManager _timeManager = null!;
    private IEpisodicScenesManager? _episodicScenesManager;

    public override bool ShouldHideHud => false;

    private SideMapGameEvent? CurrentEvent => _gameEventManager.GetCurrentSideMapEvent() as SideMapGameEvent;

    public override void Init(IContext context)
    {
        base.Init(context);
        _lastLevelPlayedData = PlayerProfileLocal.GetLastLevelPlayedData();
        RegisterPostFXAction(new FlowAction(ExecuteDeeplink));
        RegisterPostFXAction(new FlowAction(InvokeParamsCallback));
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
        _config = context.Resolve<IConfig>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        _genericModalsBlocker = context.Resolve<IGenericModalsBlocker>();
        _playerManager = context.Resolve<IPlayerManager>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _timeManager = context.Resolve<TimeManager>();
        _episodicScenesManager = context.Resolve<IEpisodicScenesManager?>(allowNull: true);
    }

    protected override void OnShow()
    {
        base.OnShow();
        Subscribe();
        if (CurrentEvent is { } gameEvent)
            _playerManager.Player!.UpdateLastInteractionTimestamp(gameEvent.Uid, _timeManager.CurrentTimeStamp());
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
        _lastLevelPlayedData.MarkAsUsed();
        _genericHudManager.BlockHud(false);
        _genericModalsBlocker.StopBlocking(GenericModalsBlocker.BlockingReason.LevelFX);
        StopWaitingForEnd();
    }

    protected override void OnTransitionStarted()
    {
        base.OnTransitionStarted();
        _lastLevelPlayedData.MarkAsUsed();
    }

    protected override void OnCloseButtonClicked() => ReturnToEpisodeScreen();

    protected override void OnFxFlowStarted()
    {
        base.OnFxFlowStarted();
        LastLevelPlayedData played = PlayerProfileLocal.GetLastLevelPlayedData();
        FlowAction? effect = null;
        if (played.Win && !played.WasDataUsed())
            effect = new TriggerCurrencyFlightFlowAction(Context!, _lastLevelPlayedData);
        else if (played.Lose)
            effect = new TriggerProgressLoseFlowAction(Context!);

        if (effect is null)
            return;

        FXFlowActions.Add(new WaitForHudShownFlowAction(Context!));
        FXFlowActions.Add(effect);
        FXFlowActions.Add(new WaitForLevelRewardTransactionCompletedFlowAction(Context!));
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
}
