using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Map;
using Tilewind.Meta.Tutorials;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>Stacks the modals that show and queues those that have to wait.</summary>
public sealed partial class ModalsManager : BaseViewsManager, IModalsManager, IInterruptionTracker
{
    /// <summary>Holds the views of all modals.</summary>
    [Authored]
    internal UiCanvas _modalCanvas = null!;

    private readonly HashSet<IInterruptionTracker> _interruptionTrackers = [];

    /// <summary>The topmost one is the last.</summary>
    private readonly List<(IController Controller, IViewPresenter? View)> _activeModalsStack = [];

    /// <summary>Modals that have left the stack while their views still leave the screen.</summary>
    private readonly List<IController> _hidingModalsQueue = [];

    private IScreensManager? _screensManager;
    private ITutorialPlaybackController? _tutorialPlaybackController;
    private IEpisodicScenesManager? _episodicScenesManager;
    private IGenericModalsBlocker? _genericModalsBlocker;

    public event Action<IController>? ModalShown;

    public event Action<ModalsType>? ModalShownType;

    public event Action<IController>? ModalHidden;

    public event Action<IController>? ModalPushed;

    public IController? CurrentActiveModal => _activeModalsStack.Count > 0 ? _activeModalsStack[^1].Controller : null;

    public List<ModalsType> LastShownModals { get; } = [];

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        FollowScreens(context.Resolve<IScreensManager>());
        AddToInterruptionTracking(this);
    }

    public void Init(IScreensManager screensManager, IGenericModalsBlocker genericModalsBlocker)
    {
        FollowScreens(screensManager);
        _genericModalsBlocker = genericModalsBlocker;
    }

    /// <summary>Both belong to the scene and may hold modals back.</summary>
    public void ProvideOtherManagers(
        ITutorialPlaybackController? tutorialPlaybackController, IEpisodicScenesManager? episodicScenesManager)
    {
        _tutorialPlaybackController = tutorialPlaybackController;
        _episodicScenesManager = episodicScenesManager;
    }

    public void PushModal(IController? controller, ShowMode showMode, ModalSetupParamsBase? setupParams)
    {
        if (controller is null)
        {
            QzvDebug.LogError(LogCat.General, "Pushed modal controller is null");
            return;
        }

        ModalPushed.RaiseForEach(listener => listener(controller));
        if (showMode == ShowMode.Immediate)
            PushImmediate(controller, setupParams);
        else
            PushDelayed(controller, setupParams);
    }

    public void HideModal(IController? controller)
    {
        CrashLoggerService.Log($"HideModal {controller?.GetType()}");
        if (controller is null || !IsOnStack(controller))
        {
            _modalsQueue.RemoveAll(entry => entry.ModalController == controller);
            _immediateModalsQueue.RemoveAll(entry => entry.ModalController == controller);
            return;
        }

        if (IsSeen(controller) && !_hidingModalsQueue.Contains(controller))
            _hidingModalsQueue.Add(controller);

        _activeModalsStack.RemoveAll(shown => shown.Controller == controller);
        ModalHidden.RaiseForEach(listener => listener(controller));
        if (_modalsQueue.Count > 0 && _activeModalsStack.Count == 0)
            DisplayWaitingModals();
    }

    public void HideAllModals()
    {
        DropQueues();
        foreach ((IController controller, IViewPresenter? view) in _activeModalsStack.ToArray())
        {
            bool canBeHidden = IsSeen(controller) && controller.IsReady() && !controller.CanBypassTransition();
            if (canBeHidden && !IsHiding(controller))
                CallOrRemove(controller, view, controller.Hide);
        }

        // What the hidden modals asked for in turn belongs to the screen that is left.
        _activeModalsStack.Clear();
        DropQueues();
    }

    public void AddToInterruptionTracking(IInterruptionTracker tracker) => _interruptionTrackers.Add(tracker);

    public void TriggerResetInterruptionTracking()
    {
        foreach (IInterruptionTracker tracker in _interruptionTrackers)
            tracker.ResetTracking();
    }

    public void ResetTracking() => LastShownModals.Clear();

    protected override void OnCreated()
    {
        base.OnCreated();
        RefreshLocker();
        RootTransform = _modalCanvas.Transform;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        FollowScreens(null);
    }

    protected override void PostInstantiatedView(IController ctrl, SceneObject rootGo)
    {
        if (rootGo.Transform is UiRect rect)
            (rect.OffsetMin, rect.OffsetMax) = (default, default);
    }

    private static bool IsSeen(IController controller) => controller.GetView?.IsVisible() == true;

    private void FollowScreens(IScreensManager? screensManager)
    {
        if (_screensManager is not null)
            _screensManager.NextScreenPreShown -= OnNextScreenPreShown;

        _screensManager = screensManager;
        if (_screensManager is not null)
            _screensManager.NextScreenPreShown += OnNextScreenPreShown;
    }

    /// <summary>With no modal on screen, those that wait are meant for the next screen too.</summary>
    private void OnNextScreenPreShown(ScreenType screen, IScreensController? controller)
    {
        if (_activeModalsStack.Count > 0)
            HideAllModals();
    }

    private bool IsOnStack(IController controller) => _activeModalsStack.Exists(shown => shown.Controller == controller);

    /// <summary>True while the modal's view leaves the screen, also when another modal had it.</summary>
    private bool IsHiding(IController controller)
    {
        _hidingModalsQueue.RemoveAll(static hiding => !IsSeen(hiding));
        return _hidingModalsQueue.Exists(hiding => ReferenceEquals(hiding.GetView, controller.GetView));
    }

    private bool IsBlocked() =>
        _screensManager?.IsTransitionInProgress == true
        || (_episodicScenesManager?.ScreenMode == EpisodeScreenMode.Construction
            && _screensManager?.GetCurrentScreenType() == ScreenType.EpisodeScreen)
        || _genericModalsBlocker?.IsBlocked() == true;

    private bool IsBlockedByTutorial() => _tutorialPlaybackController?.IsTutorialShouldBlockNonImmediatePopupsDisplay == true;

    /// <summary>A modal that breaks must not stay half open over the screen.</summary>
    private void CallOrRemove(IController controller, IViewPresenter? view, Action call)
    {
        try
        {
            call();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
            view?.SetGoActive(false);
            HideModal(controller);
        }
    }
}
