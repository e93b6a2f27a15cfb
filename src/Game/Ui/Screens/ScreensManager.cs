/*
 * Keeps the state and the events of screen changes, while ScreenChange carries out the single
 * change and works through the internal members here. ShowScreen refuses a request while
 * IsTransitionInProgress is set; otherwise it starts the change as a routine and returns at once.
 * BeginChange sets that flag and EndChange clears it, so a change that never reaches EndChange
 * blocks all later ones. RaiseResult belongs after EndChange, since its listeners can only start
 * another change once the flag is down. InitializeByContext must run before any of this, because
 * Builder and the other services are null until then.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Culling;
using Tilewind.Core.Extensions;
using Tilewind.Services.Analytics.Funnels;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Changes the screen, one <see cref="ScreenChange"/> at a time.</summary>
public sealed class ScreensManager : BaseViewsManager, IScreensManager
{
    [Authored]
    internal TransitionManager _transitionManager = null!;

    private readonly Dictionary<ScreenType, int> _visitsCount = [];
    private readonly List<ISpecializedResourceManager> _resourceManagers = [];

    /// <summary>The screen being left during a transition, and the current screen afterwards.</summary>
    private ScreenType _previousScreenType;

    /// <summary>
    /// Target of the latest change. It keeps its value after the change has ended, until
    /// BeginChange sets the next one.
    /// </summary>
    private ScreenType _nextScreen;
    /// <summary>
    /// Stays set until TakeEnforcedTransition reads it, so a request made between two changes
    /// counts for the next one.
    /// </summary>
    private bool _enforceTransition;

    public ScreensManager()
    {
        // Created here rather than in InitializeByContext, which already uses it.
        Disposal = new ScreenDisposal(this, ControllerViewMap);
    }

    public event Action<ScreenType, IScreensController?>? OnScreenChangingStarted;

    public event Action<ScreenType, IScreensController?>? NextScreenPreShown;

    public event Action<ScreenType, IScreensController?>? ScreenCreated;

    public event Action<ScreenType>? OnScreenTransitionComplete;

    /// <summary>
    /// Listeners are called once at most: RaiseTransitionComplete empties the event as it raises
    /// it, and RaiseResult drops those still left. Subscribe anew for each change.
    /// </summary>
    public event Action<ScreenType>? OnCurrentScreenTransitionComplete;

    public event Action<ScreenType, IScreensController?, IViewPresenter?>? OnScreenChanged;

    /// <summary>
    /// Unlike the event for success, this one keeps its listeners from one change to the next.
    /// </summary>
    public event Action<ScreenType>? OnFailedScreenTransition;

    /// <summary>
    /// Listeners hold for one change only. If that change fails, they are dropped without being
    /// called.
    /// </summary>
    public event Action<ScreenType>? OnSuccessedScreenTransition;

    public bool IsTransitionInProgress { get; private set; }

    public float TransitionProgress { get; internal set; }

    /// <summary>The screen that shows; null before the first one.</summary>
    internal ControllerView? CurrentView { get; set; }

    internal ScreenDisposal Disposal { get; }

    internal IReadOnlyList<ISpecializedResourceManager> ResourceManagers => _resourceManagers;

    internal IResourceCacheHandle ViewResources => ResourceCache;

    internal IAssetsManager Assets => AssetsManager;

    internal ScreenCommandManager Commands { get; private set; } = null!;

    internal IScreensBuilder Builder { get; private set; } = null!;

    internal ErrorMonitor ErrorMonitor { get; private set; } = null!;

    internal IConfig GameConfig { get; private set; } = null!;

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _visitsCount.Clear();
        _resourceManagers.Clear();
        Commands = context.Resolve<ScreenCommandManager>();
        Builder = context.Resolve<IScreensBuilder>();
        ErrorMonitor = context.Resolve<ErrorMonitor>();
        GameConfig = context.Resolve<IConfig>();
        Disposal.KeepDefaultScreens();
        // Removing first keeps a second initialization from subscribing twice; removing a handler
        // that isn't there does nothing.
        Config.Config.OnConfigUpdated -= SetConfig;
        Config.Config.OnConfigUpdated += SetConfig;
        MemoryAdviceApi.RegisterMemoryStateWarn(Disposal.OnLowMemoryHandler);
    }

    public void SetConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs) => Disposal.SetConfig(config, updatedConfigs);

    /// <summary>Managers load in the order of their adding.</summary>
    public void AddResourceManager(ISpecializedResourceManager resourceManager) => _resourceManagers.Add(resourceManager);

    /// <summary>Takes over a view that was in the scene before its controller.</summary>
    public void CacheScreenView<TController, TViewPresenter>(ScreenType type, TViewPresenter viewPresenter, TController ctrl)
        where TController : class, IController
        where TViewPresenter : class, IViewPresenter
    {
        // Only a view with a scene object can be recorded. Any other is logged and left out, and
        // no exception tells the caller.
        if (viewPresenter is IViewSceneObject view)
            RecordOf(ctrl, type).SetView(view.SceneObject, viewPresenter);
        else
            QzvDebug.LogError(LogCat.Resources, $"The view {viewPresenter.GetType()} of {type} is no part of the scene");
    }

    /// <summary>
    /// Returns the requested screen if its change was started, or the target of the running change
    /// if the request was refused. Either way the screen itself doesn't show yet because of this
    /// call.
    /// </summary>
    public ScreenType ShowScreen(ScreenType screenType, CommandBase? transitionCommands, CreateScreenCommand createScreenCommand)
    {
        FunnelTracker.StartFunnel(Funnel.LoadingScreens, $"{GetCurrentScreenType()}->{screenType}");
        if (IsTransitionInProgress)
        {
            CrashLoggerService.Log(
                $"Screen '{screenType}' loading failed. ShowScreenRoutine is still in progress (or not finished correctly).");
            return _nextScreen;
        }

        // Must happen before the change starts, while CurrentView is still the screen being left.
        // Without a current view the earlier value stays.
        if (CurrentView is { } current)
            _previousScreenType = (ScreenType)current.ViewType;

        var change = new ScreenChange(this, screenType, transitionCommands, createScreenCommand);
        change.LogStep(LoadingProcessTracker.CommandNameLoadingScreens);
        StartRoutine(change.Run());
        return screenType;
    }

    /// <summary>Only logs the request: the next transition hides the screen.</summary>
    public void HideScreen(IController? controller) => CrashLoggerService.Log($"HideScreen {controller?.GetType()}");

    /// <summary>
    /// Null before the first screen, and also if the current controller is no IScreensController.
    /// </summary>
    public IScreensController? GetCurrentController() => CurrentView?.Controller as IScreensController;

    /// <summary>
    /// The builder's answer is the one returned. CurrentView serves only as a cross-check, and a
    /// mismatch is logged without changing the result.
    /// </summary>
    public ScreenType GetCurrentScreenType()
    {
        ScreenType current = Builder.CurrentScreenType;
        ScreenType shown = (ScreenType)(CurrentView?.ViewType ?? 0);
        // During a change the builder may already name the next screen while the old one still
        // shows. Going from A to B, shown is A, current is B and the builder's previous screen is
        // A, which is no error.
        bool isLeaving = IsTransitionInProgress && shown == Builder.PreviousScreenType;
        if (shown != current && !isLeaving)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"Current screen mismatch. Controller type: {shown}, screen type: {current} "
                + $"transition in progress: {IsTransitionInProgress}");
        }

        return current;
    }

    public ScreenType GetPreviousScreenType() => _previousScreenType;

    public ScreenType GetTransitionTargetScreenType() => _nextScreen;

    public int GetVisitsCountPerSession(ScreenType screen) => _visitsCount.GetValueOrDefault(screen);

    /// <summary>
    /// Before any screen has been left the previous type is None, which tracking reports under the
    /// splash screen's name.
    /// </summary>
    public string GetTrackingPreviousScreenType() =>
        _previousScreenType == ScreenType.None ? LoadingProcessTracker.ScreenNameSplash : _previousScreenType.ToString();

    public void EnforceTransition() => _enforceTransition = true;

    /// <summary>Whether the running change must cover the screen. The next one need not.</summary>
    internal bool TakeEnforcedTransition()
    {
        bool isEnforced = _enforceTransition;
        _enforceTransition = false;
        return isEnforced;
    }

    internal ControllerView RecordOf(IController controller, ScreenType type) => RecordOf(controller, (int)type);

    /// <summary>
    /// A screen without an entry counts as 0, so its first visit stores 1.
    /// </summary>
    internal void CountVisit(ScreenType screen) => _visitsCount[screen] = GetVisitsCountPerSession(screen) + 1;

    internal void BeginChange(ScreenType target)
    {
        IsTransitionInProgress = true;
        TransitionProgress = 0;
        _nextScreen = target;
    }

    /// <summary>
    /// The caller passes the controller being left, whereas the other events of a change read the
    /// current controller at the time of each call.
    /// </summary>
    internal void RaiseChangingStarted(IScreensController? left)
    {
        ScreenType current = GetCurrentScreenType();
        OnScreenChangingStarted.RaiseForEach(listener => listener(current, left));
    }

    internal void RaiseNextScreenPreShown()
    {
        ScreenType current = GetCurrentScreenType();
        NextScreenPreShown.RaiseForEach(listener => listener(current, GetCurrentController()));
    }

    internal void RaiseTransitionComplete()
    {
        OnScreenTransitionComplete.RaiseForEach(listener => listener(_nextScreen));
        // The event is emptied before its listeners run. One that subscribes again while being
        // called is therefore kept for the next change instead of being wiped out afterwards.
        Action<ScreenType>? complete = OnCurrentScreenTransitionComplete;
        OnCurrentScreenTransitionComplete = null;
        complete.RaiseForEach(listener => listener(_nextScreen));
    }

    internal void RaiseScreenCreated()
    {
        ScreenType current = GetCurrentScreenType();
        ScreenCreated.RaiseForEach(listener => listener(current, GetCurrentController()));
    }

    /// <summary>Ends the change, whether it succeeded or not. From now on another one can begin.</summary>
    internal void EndChange(IScreensController? controller)
    {
        // Reports whichever screen shows now, so after a failed change this needn't be the target.
        if (CurrentView is { } shown)
            OnScreenChanged.RaiseForEach(listener => listener((ScreenType)shown.ViewType, controller, shown.View));
        else
            CrashLoggerService.Log("_currentControllerView null");

        // Cleared only after the listeners have run: a call of ShowScreen from within
        // OnScreenChanged is still refused.
        IsTransitionInProgress = false;
    }

    /// <summary>The listeners may start another change, whose own listeners must stay.</summary>
    internal void RaiseResult(ScreenType target, bool isSucceeded)
    {
        // Copied first, because the next call empties the event. The copy is unaffected, as
        // delegates are immutable.
        Action<ScreenType>? succeeded = OnSuccessedScreenTransition;
        ForgetOneShotListeners();
        if (isSucceeded)
        {
            // From here on the previous screen is the one just reached. Going from A to B,
            // GetPreviousScreenType gives A during the change and B after its success; after a
            // failure it stays A.
            _previousScreenType = target;
            succeeded.RaiseForEach(listener => listener(target));
        }
        else
        {
            OnFailedScreenTransition.RaiseForEach(listener => listener(target));
        }
    }

    internal void ForgetOneShotListeners()
    {
        OnCurrentScreenTransitionComplete = null;
        OnSuccessedScreenTransition = null;
    }

    /// <summary>
    /// Detaches the handlers for configuration and low memory before disposing of the screens, so
    /// that neither calls into Disposal afterwards. The managers are reset before the list that
    /// holds them is cleared.
    /// </summary>
    protected override void OnDestroyed()
    {
        Config.Config.OnConfigUpdated -= SetConfig;
        MemoryAdviceApi.UnRegisterMemoryStateWarn(Disposal.OnLowMemoryHandler);
        Disposal.DisposeAll();
        foreach (ISpecializedResourceManager manager in _resourceManagers)
            manager.Reset();

        _resourceManagers.Clear();
        CurrentView = null;
        base.OnDestroyed();
    }
}
