using System.Collections;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Collection;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.DeepLinks;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Flow;

/// <summary>
/// The base of both map screens. It runs the post-level flow: reward effects, tutorials, links, popups and the next level.
/// </summary>
/// <remarks>
/// Each showing starts one run. The effect steps play while modals are blocked; the post-effect steps follow until one of them
/// calls its break callback. A tap on the HUD during a run is stored and replayed by <see cref="InvokeInterruptionCallback"/>.
/// On a map that stays open, each new date, and a newer version of the game, start a short run that only shows popups.
/// </remarks>
public abstract class FlowScreenController<TViewPresenter> : BaseScreensController<TViewPresenter>, IFlowScreenController
    where TViewPresenter : class, IFlowActionsScreenViewPresenter
{
    private const float LongestFxSeconds = 40;

    /// <summary>How long the map must be left alone, after there is news, before popups open for it.</summary>
    private const double RestSeconds = 3;
    private const string LevelFlowLockUid = "level_flow";

    /// <summary>The steps that show the last level's result. <see cref="OnFxFlowStarted"/> fills it for each run.</summary>
    protected readonly List<FlowAction> FXFlowActions = [];

    private readonly List<FlowAction> _postFxFlowActions = [];
    private ITutorialPlaybackController? _tutorialPlaybackController;
    private LevelRequests? _levelRequests;
    private IEventDispatcher _eventDispatcher = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private IGenericModalsBlocker _genericModalsBlocker = null!;
    private AutoPopupManager _autoPopupManager = null!;
    private IDeepLinkManager _deepLinkManager = null!;
    private DeepLinkExecutionManager _deepLinkExecutionManager = null!;
    private QuickActionsManager _quickActionsManager = null!;
    private ILockManager _lockManager = null!;
    private IUIWalletManager _uiWalletManager = null!;
    private ICollectionManager _collectionManager = null!;
    private GenericHudManager _genericHudManager = null!;
    private FlowActionsScreenControllerFlowParam? _flowParams;

    /// <summary>The stored tap; null if there is none.</summary>
    private InterruptionData? _interruptionData;

    /// <summary>A tutorial has played in this run, so a stored tap is dropped.</summary>
    private bool _skipInterruptionAction;
    private Routine? _flowRoutine;
    private Routine? _deeplinkRoutine;
    private Routine? _missedLinksRoutine;
    private Routine? _newsRoutine;
    private bool _hasNewDate;
    private bool _fxFlowCompleted;

    /// <summary>Raised when a run has ended by itself, but not when it is cut off by leaving the map.</summary>
    public event Action? FlowEndedEvent;

    public bool IsFlowInProgress => _flowRoutine is { Done: false };

    /// <summary>True while the modals of a sweepstakes' prize, which was reached on this map, take the place of popups.</summary>
    protected bool IsShowingReward { get; private set; }

    protected bool SkipLevelFlow { get; set; }

    protected bool SkipAutoPopups { get; set; }

    protected IConfig Config { get; private set; } = null!;

    protected IPlayerManager PlayerManager { get; private set; } = null!;

    protected IModalsManager ModalsManager { get; private set; } = null!;

    protected LastLevelPlayedData LastLevelPlayedData { get; private set; } = null!;

    private bool IsAtRest => !IsFlowInProgress
        && !IsBlockedByTutorial
        && !ScreensManager.IsTransitionInProgress
        && !ModalsManager.IsShowingAModal(includingQueue: true)
        && _genericHudManager is { IsHudVisible: true, IsLoadingElements: false };

    private bool IsBlockedByTutorial => _tutorialPlaybackController?.IsTutorialShouldBlockNonImmediatePopupsDisplay == true;

    /// <summary>Called for every showing. An override registers its post-effect steps afterwards.</summary>
    public override void Init(IContext context)
    {
        base.Init(context);
        DestroyAll(_postFxFlowActions);
        RegisterPostFXAction(new FlowAction(RevealEarnedCards));
    }

    public override void Setup(IBaseViewParams parameters)
    {
        base.Setup(parameters);
        _flowParams = parameters as FlowActionsScreenControllerFlowParam;
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        OnDispose();
        _tutorialPlaybackController = null;
    }

    /// <summary>Runs a tap's action at once, or stores the tap while a run or a screen transition is in progress.</summary>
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
            _eventDispatcher.Send<LevelRewardInterruptionEvent>();
    }

    /// <summary>Appends a step to those that follow the effects, until the map is left.</summary>
    protected void RegisterPostFXAction(FlowAction action) => _postFxFlowActions.Add(action);

    protected override void OnContextInitialized()
    {
        base.OnContextInitialized();
        IContext context = Context!;
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _genericModalsBlocker = context.Resolve<IGenericModalsBlocker>();
        _tutorialPlaybackController = context.Resolve<ITutorialPlaybackController?>(allowNull: true);
        _autoPopupManager = context.Resolve<AutoPopupManager>();
        _deepLinkManager = context.Resolve<IDeepLinkManager>();
        _deepLinkExecutionManager = context.Resolve<DeepLinkExecutionManager>();
        _quickActionsManager = context.Resolve<QuickActionsManager>();
        _lockManager = context.Resolve<ILockManager>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _collectionManager = context.Resolve<ICollectionManager>();
        _genericHudManager = context.Resolve<GenericHudManager>();
        PlayerManager = context.Resolve<IPlayerManager>();
        ModalsManager = context.Resolve<IModalsManager>();
        Config = context.Resolve<IConfig>();
        _levelRequests = new LevelRequests(context);
    }

    protected override void OnShow()
    {
        base.OnShow();
        _levelRequests!.Subscribe();
        IsShowingReward = false;
        _eventDispatcher.RemoveListener<SweepstakesMilestoneReachedEvent>(OnSweepstakesMilestoneReached);
        _eventDispatcher.AddListener<SweepstakesMilestoneReachedEvent>(OnSweepstakesMilestoneReached);
        _deepLinkExecutionManager.DeeplinkQueueUpdated -= TryToExecuteDeepLink;
        _deepLinkExecutionManager.DeeplinkQueueUpdated += TryToExecuteDeepLink;
        LastLevelPlayedData = PlayerProfileLocal.GetLastLevelPlayedData();

        // A reload shows the screen again without hiding it first.
        StopFlow();
        _flowRoutine = _routineExecutor.StartCoroutine(FlowRoutine());
        _deepLinkManager.UpdateCurrentDeepLink();
        _routineExecutor.StopCoroutine(_missedLinksRoutine);
        _missedLinksRoutine = _routineExecutor.StartCoroutine(FollowMissedLinks());

        _hasNewDate = false;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        _routineExecutor.StopCoroutine(_newsRoutine);
        _newsRoutine = _routineExecutor.StartCoroutine(FollowNews());
    }

    protected override void OnHide()
    {
        base.OnHide();
        OnDispose();
    }

    /// <summary>The next screen is shown before this one hides, so the run has to end as soon as the change starts.</summary>
    protected override void OnTransitionStarted()
    {
        base.OnTransitionStarted();
        if (!_fxFlowCompleted)
            StopFlow();
    }

    /// <summary>Called at the start of each run. An override fills <see cref="FXFlowActions"/>.</summary>
    protected virtual void OnFxFlowStarted() => _eventDispatcher.Send<FlowActionsStartedEvent>();

    protected abstract void OnFxFlowEnded();

    /// <summary>Called before the post-effect steps of each run.</summary>
    protected virtual void RefreshAutoPopupsSkip() => SkipAutoPopups = IsShowingReward;

    /// <summary>Appends the wait for the HUD, <paramref name="result"/>, and the wait for the rewards to land.</summary>
    protected void AddFxActions(FlowAction result)
    {
        FXFlowActions.Add(new WaitForHudShownFlowAction(Context!));
        FXFlowActions.Add(result);
        FXFlowActions.Add(new WaitForLevelRewardTransactionCompletedFlowAction(Context!));
    }

    protected IEnumerator PlayTutorial(Action? breakCallback)
    {
        if (_tutorialPlaybackController is null || !_tutorialPlaybackController.TryToPlayFlowTutorial(out IEnumerator? tutorial))
            yield break;

        yield return tutorial;
        SkipAutoPopups = _skipInterruptionAction = true;
        breakCallback?.Invoke();
    }

    protected IEnumerator ExecuteDeeplink(Action? breakCallback) => _deepLinkExecutionManager.Execute(breakCallback);

    /// <summary>Runs the callback of the screen's parameter once, and ends the flow.</summary>
    protected IEnumerator InvokeParamsCallback(Action? breakCallback)
    {
        if (_flowParams?.Callback is not { } callback)
            yield break;

        _flowParams.Destroy();
        callback();
        breakCallback?.Invoke();
    }

    protected IEnumerator ShowHighPriorityAutoPopups(Action? breakCallback) => ShowPopups(highPriorityOnly: true, breakCallback);

    protected IEnumerator ShowAutoPopups(Action? breakCallback) => ShowPopups(highPriorityOnly: false, breakCallback);

    /// <summary>Replays the stored tap, unless the flow has meanwhile shown what it would open.</summary>
    protected IEnumerator InvokeInterruptionCallback(Action? breakCallback)
    {
        // The flow starts while the cover still fades, and a tap that changes the screen would be refused then.
        while (_interruptionData is not null && ScreensManager.IsTransitionInProgress)
            yield return null;

        if (_interruptionData is not { Action: { } action } data)
            yield break;

        _interruptionData = null;
        if (_skipInterruptionAction)
            yield break;

        bool isShownAlready = data.ModalsFilter is { } filter && ModalsManager.LastShownModals.Any(filter.Contains);
        if (!isShownAlready && data.ShouldInterruptPredicate?.Invoke() != false)
            action();

        breakCallback?.Invoke();
    }

    /// <summary>After a level that the player left, shows the popups and ends the flow.</summary>
    protected IEnumerator HandleLevelExit(Action? breakCallback)
    {
        if (LastLevelPlayedData.WasDataUsed()
            || LastLevelPlayedData.LevelOutcome is not (LevelOutcome.Exit or LevelOutcome.ExitWithoutPlaying))
            yield break;

        LastLevelPlayedData.MarkAsUsed();
        yield return ShowAutoPopups(breakCallback);
        breakCallback?.Invoke();
    }

    /// <summary>After a lost level, offers it once more and ends the flow.</summary>
    protected IEnumerator HandleLevelLose(Action? breakCallback)
    {
        if (LastLevelPlayedData.WasDataUsed() || LastLevelPlayedData.Win || string.IsNullOrEmpty(LastLevelPlayedData.LevelUid))
            yield break;

        LastLevelPlayedData.MarkAsUsed();

        // The lost level may have been a round of a side map.
        if (!_levelRequests!.IsMainLevel(LastLevelPlayedData.LevelUid))
            yield break;

        _levelRequests.TryToOpenStartLevelModal(LastLevelPlayedData.LevelUid, playHaptic: true);
        breakCallback?.Invoke();
    }

    /// <summary>Waits for a tap on the HUD, at most for the view's <c>CTADelay</c>.</summary>
    protected IEnumerator PostFxInterruptionAwaiter(Action? breakCallback)
    {
        double end = FrameTime.Now + View!.CTADelay;
        while (_interruptionData is null && FrameTime.Now < end)
            yield return null;
    }

    /// <summary>Opens the next level without a tap, while the lock "level_flow" is still closed.</summary>
    protected IEnumerator ContinueLevelFlow()
    {
        if (SkipLevelFlow || !_lockManager.IsLocked(LevelFlowLockUid, LockItemType.Other))
            yield break;

        _levelRequests!.UpdateFlowFromParams(_flowParams);
        _levelRequests.ApplyFlowBasedOnFlowController(playHaptic: true);
    }

    protected IEnumerator CheckAndProceedQuickActions() => _quickActionsManager.CheckAndProceedQuickAction();

    private static void DestroyAll(List<FlowAction> actions)
    {
        actions.ForEach(static action => action.Destroy());
        actions.Clear();
    }

    /// <summary>Reveals cards that nothing has shown, such as those of an event that ended during a level.</summary>
    private IEnumerator RevealEarnedCards()
    {
        if (SkipAutoPopups || !_collectionManager.HasHiddenCards)
            yield break;

        // The other rewards of the event may still fly.
        yield return Wait.While(_genericModalsBlocker.IsBlocked);
        bool isOver = false;
        _collectionManager.ShowCardsRewardScreenAsync(onStart: null, () => isOver = true).Forget();
        yield return Wait.Until(() => isOver);
    }

    private IEnumerator ShowPopups(bool highPriorityOnly, Action? breakCallback)
    {
        if (!SkipAutoPopups)
            yield return _autoPopupManager.ShowForCurrentScreen(highPriorityOnly, breakCallback);
    }

    private IEnumerator FlowRoutine()
    {
        _postFxFlowActions.ForEach(static action => action.Reset());
        _fxFlowCompleted = _skipInterruptionAction = false;
        OnFxFlowStarted();

        _genericModalsBlocker.StartBlocking(GenericModalsBlocker.BlockingReason.LevelFX, LongestFxSeconds);
        foreach (FlowAction action in FXFlowActions)
            yield return action.Execute(breakCallback: null);

        // An earlier run may have been cut off before its flight.
        _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.LevelReward);
        _fxFlowCompleted = true;
        _genericModalsBlocker.StopBlocking(GenericModalsBlocker.BlockingReason.LevelFX);
        OnFxFlowEnded();
        _eventDispatcher.Send<LevelFXChainCompleted, string>(LastLevelPlayedData.LastPlayedMarkerUid ?? "");

        if (IsPostFxFlowAvailable())
            yield return RunPostFxActions();

        FlowEnded();
    }

    private IEnumerator RunPostFxActions()
    {
        RefreshAutoPopupsSkip();
        bool isBroken = false;
        foreach (FlowAction action in _postFxFlowActions.ToArray())
        {
            yield return action.Execute(() => isBroken = true);
            if (isBroken)
                yield break;
        }
    }

    private void FlowEnded()
    {
        _flowRoutine = null;

        // The run may have led on before it came to a stored tap, which must not open anything much later.
        _interruptionData = null;
        _eventDispatcher.Send<FlowActionsEndedEvent>();
        FlowEndedEvent?.Invoke();
    }

    private bool IsPostFxFlowAvailable()
    {
        ScreenType screen = ScreensManager.GetCurrentScreenType();
        if (screen is not (ScreenType.SideMapScreen or ScreenType.EpisodeScreen))
        {
            QzvDebug.LogError(LogCat.General, $"Expecting SideMapScreen or EpisodeScreen, but got {screen}");
            return false;
        }

        if (IsBlockedByTutorial)
            return false;

        if (ModalsManager.IsShowingAModal(includingQueue: true))
        {
            QzvDebug.LogWarning(
                LogCat.General,
                $"Flow in Screen: {screen} is interrupted with other modals, "
                + $"they will be force hidden: {ModalsManager.LogQueue()}");
            ModalsManager.HideAllModals();
        }

        return true;
    }

    /// <summary>The flow would close the modals of the prize if it went on after them.</summary>
    private void OnSweepstakesMilestoneReached(SweepstakesMilestoneReachedEvent message)
    {
        IsShowingReward = true;
        InterruptFlow(new InterruptionData());
    }

    private void TryToExecuteDeepLink()
    {
        if (IsBlockedByTutorial || IsFlowInProgress || _deeplinkRoutine is { Done: false }
            || ScreensManager.IsTransitionInProgress)
            return;

        if (ModalsManager.IsShowingAModal(includingQueue: true))
            ModalsManager.HideAllModals();

        _deeplinkRoutine = _routineExecutor.StartCoroutine(_deepLinkExecutionManager.Execute(breakCallback: null));
    }

    /// <summary>Runs a deep link that arrived during the flow, as soon as no modal is shown or queued.</summary>
    private IEnumerator FollowMissedLinks()
    {
        while (true)
        {
            yield return null;
            if (_deepLinkExecutionManager.HasScheduledEffect && !ModalsManager.IsShowingAModal(includingQueue: true))
                TryToExecuteDeepLink();
        }
    }

    private void OnDateBoundaryPassed(DateBoundaryPassed message) => _hasNewDate = true;

    /// <summary>The rest begins with the news, as the pictures of a new event need some time to load.</summary>
    private IEnumerator FollowNews()
    {
        while (true)
        {
            yield return null;
            if (!_hasNewDate && !Config.HasNews<GameUpdateConfig>())
                continue;

            for (double restingSince = FrameTime.Now; FrameTime.Now - restingSince < RestSeconds;)
            {
                yield return null;
                if (!IsAtRest)
                    restingSince = FrameTime.Now;
            }

            _hasNewDate = false;
            _flowRoutine = _routineExecutor.StartCoroutine(ShowPopupsOfNews());
        }
    }

    private IEnumerator ShowPopupsOfNews()
    {
        if (Config.HasNews<GameUpdateConfig>())
        {
            Task update = Config.TriggerOnConfigUpdated();
            while (!update.IsCompleted)
                yield return null;
        }

        _skipInterruptionAction = IsShowingReward = false;
        RefreshAutoPopupsSkip();
        _autoPopupManager.RefreshLimits(ScreensManager.GetCurrentScreenType());
        yield return RevealEarnedCards();
        yield return ShowAutoPopups(breakCallback: null);
        yield return InvokeInterruptionCallback(breakCallback: null);
        FlowEnded();
    }

    /// <summary>
    /// Cuts a run off. The block is lifted only if this run still holds it, as the next map may already have its own.
    /// </summary>
    private void StopFlow()
    {
        if (IsFlowInProgress && !_fxFlowCompleted)
            _genericModalsBlocker.StopBlocking(GenericModalsBlocker.BlockingReason.LevelFX);

        _routineExecutor.StopCoroutine(_flowRoutine);
        _flowRoutine = null;
        DestroyAll(FXFlowActions);
    }

    private void OnDispose()
    {
        if (_levelRequests is null)
            return;

        _levelRequests.Unsubscribe();
        _eventDispatcher.RemoveListener<SweepstakesMilestoneReachedEvent>(OnSweepstakesMilestoneReached);
        _deepLinkExecutionManager.DeeplinkQueueUpdated -= TryToExecuteDeepLink;
        _flowParams = null;
        _interruptionData = null;
        StopFlow();
        _routineExecutor.StopCoroutine(_deeplinkRoutine);
        _routineExecutor.StopCoroutine(_missedLinksRoutine);
        _routineExecutor.StopCoroutine(_newsRoutine);
        _deeplinkRoutine = _missedLinksRoutine = _newsRoutine = null;
        _eventDispatcher.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
        DestroyAll(_postFxFlowActions);
    }
}
