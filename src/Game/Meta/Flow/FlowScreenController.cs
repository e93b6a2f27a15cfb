using System.Collections;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Levels;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Tutorials;
using Tilewind.Player;
using Tilewind.Services.DeepLinks;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Flow;

/// <summary>A map that first shows what the last level has brought, and then does whatever else is due.</summary>
public abstract class FlowScreenController<TViewPresenter> : BaseScreensController<TViewPresenter>, IFlowScreenController
    where TViewPresenter : class, IFlowActionsScreenViewPresenter
{
    private const float LongestFxSeconds = 40;

    /// <summary>What shows the last level's result. It is made anew for each showing of the map.</summary>
    protected readonly List<FlowAction> FXFlowActions = [];

    private readonly List<FlowAction> _postFxFlowActions = [];
    private IEventDispatcher _eventDispatcher = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private IGenericModalsBlocker _genericModalsBlocker = null!;
    private FlowActionsScreenControllerFlowParam? _flowParams;

    /// <summary>What the player wanted while the flow ran.</summary>
    private InterruptionData? _interruptionData;

    private Routine? _flowRoutine;
    private bool _fxFlowCompleted;

    private ITutorialPlaybackController? _tutorialPlaybackController;
    private DeepLinkExecutionManager _deepLinkExecutionManager = null!;
    private AutoPopupManager _autoPopupManager = null!;

    /// <summary>The map has nothing more to do by itself.</summary>
    public event Action? FlowEndedEvent;

    public bool IsFlowInProgress => _flowRoutine is { Done: false };

    protected IModalsManager ModalsManager { get; private set; } = null!;

    protected LastLevelPlayedData LastLevelPlayedData { get; private set; } = null!;

    public override void Setup(IBaseViewParams parameters)
    {
        base.Setup(parameters);
        _flowParams = parameters as FlowActionsScreenControllerFlowParam;
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        OnDispose();
    }

    /// <summary>Does what the player wants at once, or as soon as the flow lets it.</summary>
    public virtual void InterruptFlow(InterruptionData? interruptionData = null)
    {
        if (!IsFlowInProgress && !ScreensManager.IsTransitionInProgress)
        {
            interruptionData?.Action?.Invoke();
            return;
        }

        _interruptionData = interruptionData;
        ModalsManager.TriggerResetInterruptionTracking();
        if (!_fxFlowCompleted)
            _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<LevelRewardInterruptionEvent>());
    }

    /// <summary>Adds a step behind the effects, until the map is left.</summary>
    protected void RegisterPostFXAction(FlowAction action) => _postFxFlowActions.Add(action);

    protected override void OnContextInitialized()
    {
        base.OnContextInitialized();
        IContext context = Context!;
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _genericModalsBlocker = context.Resolve<IGenericModalsBlocker>();
        ModalsManager = context.Resolve<IModalsManager>();
        ResolveStepServices(context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        LastLevelPlayedData = PlayerProfileLocal.GetLastLevelPlayedData();
        _flowRoutine = _routineExecutor.StartCoroutine(RunFlow());
    }

    protected override void OnHide()
    {
        base.OnHide();
        OnDispose();
    }

    /// <summary>The place to fill <see cref="FXFlowActions"/>.</summary>
    protected virtual void OnFxFlowStarted() =>
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<FlowActionsStartedEvent>());

    protected abstract void OnFxFlowEnded();

    private IEnumerator RunFlow()
    {
        DestroyAll(FXFlowActions);
        _postFxFlowActions.ForEach(static action => action.Reset());
        _fxFlowCompleted = false;
        OnFxFlowStarted();
        _genericModalsBlocker.StartBlocking(GenericModalsBlocker.BlockingReason.LevelFX, LongestFxSeconds);
        foreach (FlowAction action in FXFlowActions)
            yield return action.Execute(breakCallback: null);

        _fxFlowCompleted = true;
        _genericModalsBlocker.StopBlocking(GenericModalsBlocker.BlockingReason.LevelFX);
        OnFxFlowEnded();
        TellEffectsShown();
        if (IsPostFxFlowAvailable())
            yield return RunPostFxActions();

        EndFlow();
    }

    private IEnumerator RunPostFxActions()
    {
        bool isBroken = false;
        foreach (FlowAction action in _postFxFlowActions.ToArray())
        {
            yield return action.Execute(() => isBroken = true);
            if (isBroken)
                yield break;
        }
    }

    private void EndFlow()
    {
        _flowRoutine = null;
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<FlowActionsEndedEvent>());
        FlowEndedEvent?.Invoke();
    }

    private void TellEffectsShown()
    {
        LevelFXChainCompleted message = _eventDispatcher.GetMessage<LevelFXChainCompleted>();
        message.Set(LastLevelPlayedData.LastPlayedMarkerUid ?? "");
        _eventDispatcher.TriggerEvent(message);
    }

    private bool IsPostFxFlowAvailable()
    {
        ScreenType screen = ScreensManager.GetCurrentScreenType();
        if (screen is not (ScreenType.SideMapScreen or ScreenType.EpisodeScreen))
        {
            QzvDebug.LogError(LogCat.General, $"Expecting SideMapScreen or EpisodeScreen, but got {screen}");
            return false;
        }

        if (_tutorialPlaybackController?.IsTutorialShouldBlockNonImmediatePopupsDisplay == true)
            return false;

        if (ModalsManager.IsShowingAModal(includingQueue: true))
        {
            QzvDebug.LogWarning(
                LogCat.General,
                $"Flow in Screen: {screen} is interrupted with other modals, they will be force hidden: {ModalsManager.LogQueue()}");
            ModalsManager.HideAllModals();
        }

        return true;
    }

    private void OnDispose()
    {
        _flowParams = null;
        _interruptionData = null;
        _routineExecutor?.StopCoroutine(_flowRoutine);
        _flowRoutine = null;
        DestroyAll(FXFlowActions);
        DestroyAll(_postFxFlowActions);
    }

    private static void DestroyAll(List<FlowAction> actions)
    {
        actions.ForEach(static action => action.Destroy());
        actions.Clear();
    }

    protected IEnumerator ExecuteDeeplink(Action? breakCallback) => _deepLinkExecutionManager.Execute(breakCallback);

    protected IEnumerator ShowAutoPopups(Action? breakCallback) =>
        _autoPopupManager.ShowForCurrentScreen(highPriorityOnly: false, breakCallback);

    /// <summary>Calls back whoever opened the map.</summary>
    protected IEnumerator InvokeParamsCallback(Action? breakCallback)
    {
        if (_flowParams?.Callback is not { } callback)
            yield break;

        callback();
        breakCallback?.Invoke();
    }

    /// <summary>Does what the player asked for meanwhile, unless a modal has shown it already.</summary>
    protected IEnumerator InvokeInterruptionCallback(Action? breakCallback)
    {
        if (_interruptionData is not { Action: { } action } data)
            yield break;

        _interruptionData = null;
        bool isShownAlready = data.ModalsFilter is { } filter && ModalsManager.LastShownModals.Any(filter.Contains);
        if (!isShownAlready && data.ShouldInterruptPredicate?.Invoke() != false)
            action();

        breakCallback?.Invoke();
    }

    private void ResolveStepServices(IContext context)
    {
        _tutorialPlaybackController = context.Resolve<ITutorialPlaybackController?>(allowNull: true);
        _deepLinkExecutionManager = context.Resolve<DeepLinkExecutionManager>();
        _autoPopupManager = context.Resolve<AutoPopupManager>();
    }
}
