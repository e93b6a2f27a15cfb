using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Core.Culling;
using Tilewind.Services.Analytics.Funnels;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Changes the screen, one change at a time.</summary>
public sealed partial class ScreensManager : BaseViewsManager, IScreensManager
{
    [Authored]
    internal TransitionManager _transitionManager = null!;

    private readonly Dictionary<ScreenType, int> _visitsCount = [];
    private ScreenCommandManager _screenCommandManager = null!;
    private IScreensBuilder _screensBuilder = null!;
    private ErrorMonitor _errorMonitor = null!;
    private IConfig _config = null!;

    /// <summary>The screen that shows; null before the first one.</summary>
    private ControllerView? _currentControllerView;

    /// <summary>The screen being left during a transition, and the current screen afterwards.</summary>
    private ScreenType _previousScreenType;

    private ScreenType _nextScreen;
    private bool _enforceTransition;

    public event Action<ScreenType, IScreensController?>? OnScreenChangingStarted;

    public event Action<ScreenType, IScreensController?>? NextScreenPreShown;

    public event Action<ScreenType, IScreensController?>? ScreenCreated;

    public event Action<ScreenType>? OnScreenTransitionComplete;

    public event Action<ScreenType>? OnCurrentScreenTransitionComplete;

    public event Action<ScreenType, IScreensController?, IViewPresenter?>? OnScreenChanged;

    public event Action<ScreenType>? OnFailedScreenTransition;

    public event Action<ScreenType>? OnSuccessedScreenTransition;

    public bool IsTransitionInProgress { get; private set; }

    public float TransitionProgress { get; private set; }

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _visitsCount.Clear();
        _resourceManagers.Clear();
        _screenCommandManager = context.Resolve<ScreenCommandManager>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        _errorMonitor = context.Resolve<ErrorMonitor>();
        _config = context.Resolve<IConfig>();
        _enableCachingForScreens = s_screensKeptByDefault;
        Config.Config.OnConfigUpdated -= SetConfig;
        Config.Config.OnConfigUpdated += SetConfig;
        MemoryAdviceApi.RegisterMemoryStateWarn(OnLowMemoryHandler);
    }

    public ScreenType ShowScreen(ScreenType screenType, CommandBase? transitionCommands, CreateScreenCommand createScreenCommand)
    {
        FunnelTracker.StartFunnel(Funnel.LoadingScreens, $"{GetCurrentScreenType()}->{screenType}");
        if (IsTransitionInProgress)
        {
            CrashLoggerService.Log(
                $"Screen '{screenType}' loading failed. ShowScreenRoutine is still in progress (or not finished correctly).");
            return _nextScreen;
        }

        if (_currentControllerView is { } current)
            _previousScreenType = (ScreenType)current.ViewType;

        LogStep(LoadingProcessTracker.CommandNameLoadingScreens, screenType);
        _createScreenCommand = createScreenCommand;
        _transitionCommand = transitionCommands;
        StartRoutine(ShowScreenRoutine(screenType));
        return screenType;
    }

    /// <summary>Only logs the request: the next transition hides the screen.</summary>
    public void HideScreen(IController? controller) => CrashLoggerService.Log($"HideScreen {controller?.GetType()}");

    public IScreensController? GetCurrentController() => _currentControllerView?.Controller as IScreensController;

    public ScreenType GetCurrentScreenType()
    {
        ScreenType current = _screensBuilder.CurrentScreenType;
        ScreenType shown = (ScreenType)(_currentControllerView?.ViewType ?? 0);
        bool isLeaving = IsTransitionInProgress && shown == _screensBuilder.PreviousScreenType;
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

    public string GetTrackingPreviousScreenType() =>
        _previousScreenType == ScreenType.None ? LoadingProcessTracker.ScreenNameSplash : _previousScreenType.ToString();

    public void EnforceTransition() => _enforceTransition = true;

    private static void UpdateFunnel(string stage) => FunnelTracker.UpdateFunnel(Funnel.LoadingScreens, stage);

    private void LogStep(string step, ScreenType screen) =>
        LoadingProcessTracker.LogStep(step, screen.ToString(), GetTrackingPreviousScreenType());
}
