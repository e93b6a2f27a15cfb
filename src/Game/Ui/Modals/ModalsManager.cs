/*
 * Keeps showing modals in a stack, waiting ones in two queues, and locks the screen while a view
 * loads. PushModal leads to PushImmediate or PushDelayed; from there Display waits for the view
 * and ShowOnTop puts the modal on the stack. HideModal takes it off and remembers it while its
 * view is still visible. An entry is wanted only as long as it is in its queue, so removing it
 * withdraws a modal even while it loads. InitializeByContext or Init must supply the screens
 * manager before screen changes can hide modals.
 */
using System.Collections;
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
public sealed class ModalsManager : BaseViewsManager, IModalsManager, IInterruptionTracker
{
    /// <summary>Holds the views of all modals.</summary>
    [Authored]
    internal UiCanvas _modalCanvas = null!;

    /// <summary>
    /// A set, so that a tracker added twice is reset once. The manager adds itself in
    /// InitializeByContext.
    /// </summary>
    private readonly HashSet<IInterruptionTracker> _interruptionTrackers = [];

    /// <summary>The topmost one is the last.</summary>
    private readonly List<(IController Controller, IViewPresenter? View)> _activeModalsStack = [];

    /// <summary>Modals that have left the stack while their views still leave the screen.</summary>
    private readonly List<IController> _hidingModalsQueue = [];

    /// <summary>
    /// Modals that stayed on the screen when all were hidden. They hold nobody up, but each is open until it hides.
    /// </summary>
    private readonly List<IController> _stayingModals = [];

    /// <summary>
    /// This manager and the three below may be null; a missing one holds no modal back.
    /// </summary>
    private IScreensManager? _screensManager;
    private ITutorialPlaybackController? _tutorialPlaybackController;
    private IEpisodicScenesManager? _episodicScenesManager;
    private IGenericModalsBlocker? _genericModalsBlocker;

    /// <summary>
    /// Entries whose views Display is waiting for. The locker stays on while there is at least one.
    /// </summary>
    private readonly HashSet<ModalsQueueEntry> _loadingModals = [];

    /// <summary>Covers the whole screen and catches all touches.</summary>
    [Authored]
    internal SceneObject _locker = null!;

    /// <summary>
    /// Dims what lies behind, which touches alone do not need; RefreshLocker decides when.
    /// </summary>
    [Authored]
    internal SceneObject _lockerScrim = null!;

    [Authored]
    internal Transform _lockerLoadingRoot = null!;

    /// <summary>
    /// Null until a prefab is set; the locker works without it.
    /// </summary>
    private SceneObject? _loadingIndicator;

    /// <summary>True while the next modal can only show again once it has left the screen.</summary>
    private bool _isWaitingForHiding;

    private readonly List<ModalsQueueEntry> _immediateModalsQueue = [];

    /// <summary>The modals that wait until no other one is showing, oldest first.</summary>
    private readonly List<ModalsQueueEntry> _modalsQueue = [];

    private Routine? _displayRoutine;
    /// <summary>
    /// True during the first step of a new routine, when _displayRoutine does not hold it yet.
    /// </summary>
    private bool _isStartingDisplay;

    /// <summary>
    /// Raised when the modal is on the stack but before its Show, so a listener can still close it.
    /// </summary>
    public event Action<IController>? ModalShown;

    public event Action<ModalsType>? ModalShownType;

    /// <summary>
    /// Raised when the modal has left the stack, though its view may still be visible.
    /// </summary>
    public event Action<IController>? ModalHidden;

    /// <summary>
    /// Raised before it is decided whether the modal shows, waits or is already there.
    /// </summary>
    public event Action<IController>? ModalPushed;

    public IController? CurrentActiveModal => _activeModalsStack.Count > 0 ? _activeModalsStack[^1].Controller : null;

    /// <summary>
    /// Null if the stack is empty or the class of the top controller has no record.
    /// </summary>
    public ModalsType? CurrentActiveModalType =>
        CurrentActiveModal is { } top && ControllerViewMap.TryGetValue(top.GetType(), out ControllerView? record)
            ? (ModalsType)record.ViewType
            : null;

    /// <summary>
    /// In the order of showing, repeats included, until ResetTracking clears it.
    /// </summary>
    public List<ModalsType> LastShownModals { get; } = [];

    /// <summary>
    /// While true, a pushed modal waits in its queue unless it is immediate and can bypass
    /// transitions.
    /// </summary>
    public bool IsHidingAll { get; private set; }

    /// <summary>
    /// Staying modals are filtered by visibility, because one may still be listed after its view
    /// has gone.
    /// </summary>
    private IEnumerable<IController> OpenModals =>
        _activeModalsStack.Select(static shown => shown.Controller).Concat(_stayingModals.Where(IsSeen));

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        FollowScreens(context.Resolve<IScreensManager>());
        AddToInterruptionTracking(this);
    }

    public void Init(IScreensManager screensManager, IGenericModalsBlocker genericModalsBlocker)
    {
        // May follow InitializeByContext, since FollowScreens first lets go of the manager it had.
        FollowScreens(screensManager);
        _genericModalsBlocker = genericModalsBlocker;
    }

    /// <summary>Hands over the two managers of the scene that may hold modals back.</summary>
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
        // A modal that is not on the stack may be waiting or loading, so its entries are
        // withdrawn. A staying modal goes on from here, because it is still open and its hiding
        // must be reported.
        if (controller is null || !IsOnStack(controller))
        {
            _modalsQueue.RemoveAll(entry => entry.ModalController == controller);
            _immediateModalsQueue.RemoveAll(entry => entry.ModalController == controller);
            if (controller is null || !_stayingModals.Remove(controller))
                return;
        }

        // Remembering the visible view lets IsHiding hold back a new showing until the view is
        // gone.
        if (IsSeen(controller) && !_hidingModalsQueue.Contains(controller))
            _hidingModalsQueue.Add(controller);

        // Comes before the event, so that listeners find the modal gone from the stack.
        _activeModalsStack.RemoveAll(shown => shown.Controller == controller);
        ModalHidden.RaiseForEach(listener => listener(controller));
        // Delayed modals wait for an empty stack, so the last modal to leave has to start them.
        if (_modalsQueue.Count > 0 && _activeModalsStack.Count == 0)
            DisplayWaitingModals();
    }

    public void HideAllModals()
    {
        // A modal that is being hidden may call this again; the first call does the work.
        if (IsHidingAll)
            return;

        IsHidingAll = true;
        try
        {
            DropQueues();
            HideStack();

            // Modals requested by the ones just hidden belong to the screen that is being left.
            DropQueues();
        }
        finally
        {
            // If this stayed true, DisplayWaitingModals would do nothing from then on.
            IsHidingAll = false;
        }

        // Entries that DropQueues kept, such as modals that must be answered, could not start
        // while the flag was set.
        if (_immediateModalsQueue.Count + _modalsQueue.Count > 0)
            DisplayWaitingModals();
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
        // Nothing is loading or waiting at this point, so this turns the locker off.
        RefreshLocker();
        RootTransform = _modalCanvas.Transform;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Keeps the screens manager from calling a destroyed object.
        FollowScreens(null);
    }

    protected override void PostInstantiatedView(IController ctrl, SceneObject rootGo)
    {
        if (rootGo.Transform is UiRect rect)
            (rect.OffsetMin, rect.OffsetMax) = (default, default);
    }

    /// <summary>
    /// A controller without a view counts as not seen.
    /// </summary>
    private static bool IsSeen(IController controller) => controller.GetView?.IsVisible() == true;

    private static bool MustBeAnswered(IController controller) => controller is IModalsController { MustBeAnswered: true };

    /// <summary>
    /// Null only ends the subscription. The same manager given twice still leaves one subscription.
    /// </summary>
    private void FollowScreens(IScreensManager? screensManager)
    {
        if (_screensManager is not null)
            _screensManager.NextScreenPreShown -= OnNextScreenPreShown;

        _screensManager = screensManager;
        if (_screensManager is not null)
            _screensManager.NextScreenPreShown += OnNextScreenPreShown;
    }

    /// <summary>With no modal on screen, the queued modals stay queued for the next screen.</summary>
    private void OnNextScreenPreShown(ScreenType screen, IScreensController? controller)
    {
        if (_activeModalsStack.Count == 0)
            return;

        // Collected first, because HideAllModals takes modals off the stack through which their
        // views are found.
        ModalsViewPresenter[] views =
            [.. _activeModalsStack.Select(static shown => shown.Controller.GetView).OfType<ModalsViewPresenter>()];
        HideAllModals();

        // The cover opens now, and would show them fading over the next screen.
        foreach (ModalsViewPresenter view in views)
            view.FinishAnimation();
    }

    private bool IsOnStack(IController controller) => _activeModalsStack.Exists(shown => shown.Controller == controller);

    /// <summary>True while the modal's view leaves the screen, also when another modal had it.</summary>
    private bool IsHiding(IController controller)
    {
        // Modals whose views have gone are cleared out here, so nobody has to report the end of a
        // hide.
        _hidingModalsQueue.RemoveAll(static hiding => !IsSeen(hiding));
        // Compares views instead of controllers: if A and B share a view and A is leaving, B has
        // to wait as well.
        return _hidingModalsQueue.Exists(hiding => ReferenceEquals(hiding.GetView, controller.GetView));
    }

    /// <summary>
    /// Construction mode blocks on the episode screen only; a running transition or the generic
    /// blocker does so on any screen.
    /// </summary>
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
            // Takes the modal off the stack, or out of the queues if it was not shown yet, which
            // makes its Display routine end.
            HideModal(controller);
        }
    }

    public void SetLoadingIndicatorPrefab(SceneObject loadingIndicatorPrefab)
    {
        _loadingIndicator.OrNull()?.Destroy();
        _loadingIndicator = Templates.Copy(loadingIndicatorPrefab, _lockerLoadingRoot);
        // The new copy gets its visibility here, also if a modal is loading right now.
        RefreshLocker();
    }

    /// <summary>
    /// Begins at the top, as a player would: a modal may have hidden its view until the one above it closes.
    /// </summary>
    private void HideStack()
    {
        (IController Controller, IViewPresenter? View)[] leaving =
            [.. _activeModalsStack.Where(static shown => !MustBeAnswered(shown.Controller)).Reverse()];
        // Works on a copy, since Hide may lead to HideModal, which changes the stack.
        foreach ((IController controller, IViewPresenter? view) in leaving)
        {
            // A modal that can bypass transitions is left open and goes to the staying modals
            // below.
            bool canBeHidden = IsSeen(controller) && controller.IsReady() && !controller.CanBypassTransition();
            if (canBeHidden && !IsHiding(controller))
                CallOrRemove(controller, view, controller.Hide);
        }

        // Reads the stack again, so that a modal closed during the loop is not listed as staying.
        _stayingModals.AddRange(_activeModalsStack
            .Where(shown => leaving.Contains(shown) && shown.Controller.CanBypassTransition())
            .Select(static shown => shown.Controller));
        // Also takes off chosen modals that were not hidden above. Those that must be answered
        // remain.
        _activeModalsStack.RemoveAll(leaving.Contains);
    }

    private void RefreshLocker()
    {
        bool isLoading = _loadingModals.Count > 0;
        bool isOverModals = _activeModalsStack.Count > 0 || _hidingModalsQueue.Exists(IsSeen);
        _locker.SetActive(isLoading || _isWaitingForHiding);
        // A modal that loads over an empty screen blocks touches without dimming; over another
        // modal it also dims.
        _lockerScrim.SetActive(_isWaitingForHiding || (isLoading && isOverModals));
        _loadingIndicator.OrNull()?.SetActive(isLoading);
    }

    /// <summary>
    /// Any modal of the stack can hide the HUD, not just the topmost.
    /// </summary>
    public bool ShouldHideHud() => _activeModalsStack.Exists(static shown => shown.Controller.ShouldHideHud);

    /// <summary>
    /// Staying modals do not count here, unlike in IsShowingModal.
    /// </summary>
    public bool IsShowingAModal(bool includingQueue) =>
        _activeModalsStack.Count > 0 || (includingQueue && _immediateModalsQueue.Count + _modalsQueue.Count > 0);

    /// <summary>
    /// Compares the exact class, so a derived controller does not match.
    /// </summary>
    public bool IsShowingModal(Type controllerType, bool includingQueue)
    {
        bool IsQueued(ModalsQueueEntry entry) => entry.ModalController.GetType() == controllerType;
        return OpenModals.Any(modal => modal.GetType() == controllerType)
            || (includingQueue && (_modalsQueue.Exists(IsQueued) || _immediateModalsQueue.Exists(IsQueued)));
    }

    /// <summary>
    /// Hiding modals count only while their views are visible.
    /// </summary>
    public bool IsShowingModal(ModalsType modalType, bool includingHidingModals) =>
        OpenModals.Any(modal => IsOfType(modal, modalType))
        || (includingHidingModals && _hidingModalsQueue.Exists(hiding => IsSeen(hiding) && IsOfType(hiding, modalType)));

    public bool IsShowingOrQueued(ModalsType modalType) =>
        IsShowingModal(modalType, includingHidingModals: false)
        || _modalsQueue.Concat(_immediateModalsQueue).Any(entry => IsOfType(entry.ModalController, modalType));

    public bool IsShowingModal(params ModalsType[] modalTypes) =>
        Array.Exists(modalTypes, type => IsShowingModal(type, includingHidingModals: false));

    public string LogQueue()
    {
        static string Names(List<ModalsQueueEntry> queue) =>
            string.Join(',', queue.Select(static entry => entry.ModalController));

        return $"{nameof(_modalsQueue)} = [{Names(_modalsQueue)}], "
            + $"{nameof(_immediateModalsQueue)} = [{Names(_immediateModalsQueue)}]";
    }

    /// <summary>
    /// Records are keyed by controller class. Without one the answer is false, even for a modal on
    /// the stack.
    /// </summary>
    private bool IsOfType(IController controller, ModalsType type) =>
        ControllerViewMap.TryGetValue(controller.GetType(), out ControllerView? record) && record.ViewType == (int)type;

    private void PushImmediate(IController controller, ModalSetupParamsBase? setupParams)
    {
        var entry = new ModalsQueueEntry(controller, setupParams);
        bool canBypass = ((IModalsController)controller).CanBypassTransition();
        // A modal waits for its own view to leave even if it can bypass transitions. Other reasons
        // to wait do not apply to one that can.
        bool mustWait = IsSeen(controller) || (!canBypass && (IsHidingAll || IsBlocked()));
        // A modal that already shows stays as it is, and the new parameters are not applied.
        if (IsOnStack(controller))
            return;

        if (!mustWait)
        {
            // Display gives up on an entry that is not queued, so it is added before the start.
            _immediateModalsQueue.Add(entry);
            StartRoutine(Display(entry, _immediateModalsQueue));
            return;
        }

        // A controller waits here once; another push keeps the first entry with its parameters.
        if (!_immediateModalsQueue.Exists(waiting => waiting.ModalController == controller))
            _immediateModalsQueue.Add(entry);

        DisplayWaitingModals();
    }

    private void PushDelayed(IController controller, ModalSetupParamsBase? setupParams)
    {
        ModalsQueueEntry? known = _modalsQueue.Find(entry => entry.ModalController == controller);
        // If the modal waits with parameters P, a push with null or with parameters equal to P
        // adds nothing, while different ones add a second entry.
        bool isNew = known is null || (setupParams is not null && setupParams != known.SetupParams);
        if (isNew && !IsOnStack(controller))
            _modalsQueue.Add(new ModalsQueueEntry(controller, setupParams));

        // With a modal on the stack the entry just waits; HideModal starts the display once the
        // stack is empty.
        if (_activeModalsStack.Count == 0)
            DisplayWaitingModals();
    }

    private void DisplayWaitingModals()
    {
        // A running routine needs no restart, because it reads the queues again in each round.
        if (IsHidingAll || _isStartingDisplay || _displayRoutine is { Done: false })
            return;

        // The first step runs inside the start and may push or hide other modals.
        _isStartingDisplay = true;
        _displayRoutine = StartRoutine(WaitForTemporaryBlockComplete());
        _isStartingDisplay = false;
    }

    private IEnumerator WaitForTemporaryBlockComplete()
    {
        while (_immediateModalsQueue.Count > 0 || (_modalsQueue.Count > 0 && _activeModalsStack.Count == 0))
        {
            // Chosen anew in each round, so an immediate modal overtakes delayed ones that were
            // pushed earlier.
            List<ModalsQueueEntry> queue = _immediateModalsQueue.Count > 0 ? _immediateModalsQueue : _modalsQueue;
            // A tutorial holds back the delayed queue only.
            bool isHeldBack = IsBlocked() || (queue == _modalsQueue && IsBlockedByTutorial());
            ModalsQueueEntry? next = isHeldBack ? null : NextOf(queue);
            // With no block and no delayed modal able to show, the only thing left to wait for is
            // a view that is leaving.
            _isWaitingForHiding = !isHeldBack && next is null && queue == _modalsQueue;
            RefreshLocker();
            // Without a candidate the routine looks again at its next step. Otherwise it goes on
            // only when Display has ended, so queued modals load one after the other.
            if (next is null)
                yield return null;
            else
                yield return Display(next, queue);
        }

        // The loop may end while the flag is set, for instance when the last waiting modal is
        // withdrawn, and the locker would stay on.
        _isWaitingForHiding = false;
        RefreshLocker();
    }

    /// <summary>The oldest delayed modal, but the newest immediate one, so that the oldest of those ends on top.</summary>
    private ModalsQueueEntry? NextOf(List<ModalsQueueEntry> queue)
    {
        // A coming entry already has its Display routine and must not get a second one.
        bool CanShow(ModalsQueueEntry entry) => !entry.IsComing && !IsHiding(entry.ModalController);
        // For A, B, C in this order the delayed queue gives A first. The immediate one shows C, B
        // and A in turn, so A covers the others.
        return queue == _modalsQueue ? queue.Find(CanShow) : queue.FindLast(CanShow);
    }

    /// <summary>Shows a modal whose turn has come, as soon as its view is there, unless it is withdrawn before.</summary>
    private IEnumerator Display(ModalsQueueEntry entry, List<ModalsQueueEntry> queue)
    {
        IController controller = entry.ModalController;
        if (!ControllerViewMap.TryGetValue(controller.GetType(), out ControllerView? record))
        {
            // Otherwise the queue routine would choose the same entry over and over.
            queue.Remove(entry);
            QzvDebug.LogError(LogCat.Resources, $"unloadasset ControllerViewMap does contain {controller.GetType().Name}");
            yield break;
        }

        // Setup runs before the wait for the view. If it throws for a modal not yet on the stack,
        // its entry leaves the queue, so the loop below is skipped and nothing shows.
        if (entry.SetupParams is not null && controller is IModalsController modal)
            CallOrRemove(controller, record.View, () => modal.Setup(entry.SetupParams));

        string progress = IsOnStack(controller) ? "Already loaded" : "NotReady";
        CrashLoggerService.Log($"PushModal {progress} {controller.GetType()}");
        entry.IsComing = true;
        // A record marked as new waits even if its controller is ready. The wait ends early if
        // there is no view to come or the entry was withdrawn.
        while ((!controller.IsReady() || record.IsNew) && !record.HasNoView && queue.Contains(entry))
        {
            // Done only when there is something to wait for, so a ready view shows without turning
            // the locker on.
            _loadingModals.Add(entry);
            RefreshLocker();
            yield return null;
        }

        // Must also run for a withdrawn entry, or it would keep the screen locked.
        _loadingModals.Remove(entry);
        RefreshLocker();
        entry.IsComing = false;

        // While the view was loading, another modal may have come before one that only shows alone.
        bool mustWaitAgain = queue == _modalsQueue && _activeModalsStack.Count > 0;
        // An entry that must wait again stays queued with IsComing cleared, so NextOf can choose
        // it later. A withdrawn one is no longer there to remove.
        if (mustWaitAgain || !queue.Remove(entry))
            yield break;

        // The wait also ends when the record has no view, so being ready is not certain here.
        if (controller.IsReady())
            ShowOnTop(controller, record);
        else
            QzvDebug.LogError(LogCat.CoreViews, $"{controller.GetType().Name} has no view to show");
    }

    private void ShowOnTop(IController controller, ControllerView record)
    {
        // If it stayed listed, the modal would count as leaving once its view is visible, and
        // OnPostShow would be skipped.
        _hidingModalsQueue.Remove(controller);
        _stayingModals.Remove(controller);
        if (IsOnStack(controller))
            record.ViewSceneObject.OrNull()?.Transform.MoveToFront();
        else
            PutOnStack(controller, record);

        // A listener may have closed it again.
        if (!IsOnStack(controller))
            return;

        // Runs after the listeners and TriggerDoWhenReady, for a modal that is still on the stack.
        // If Show throws, the modal is taken off again.
        CallOrRemove(controller, record.View, controller.Show);
        StartRoutine(OnPostShow(controller));
    }

    private void PutOnStack(IController controller, ControllerView record)
    {
        // Added before the events, so that a listener can already find the modal and hide it.
        _activeModalsStack.Add((controller, record.View));
        CrashLoggerService.Log($"ShowModal WaitForControllerIsReady {controller.GetType()}");
        var type = (ModalsType)record.ViewType;
        ModalShown.RaiseForEach(listener => listener(controller));
        ModalShownType.RaiseForEach(listener => listener(type));
        LastShownModals.Add(type);
        record.ViewSceneObject.OrNull()?.Transform.MoveToFront();
        if (controller is IModalsController modal)
            CallOrRemove(controller, record.View, modal.TriggerDoWhenReady);
        else
            EngineLog.Error($"ModalsManager has controller of wrong type {controller.GetType().Name}", this);
    }

    private IEnumerator OnPostShow(IController controller)
    {
        // The modal may be hidden during these two steps, which is why it is checked again below.
        yield return null;
        yield return null;
        if (IsSeen(controller) && !IsHiding(controller))
            controller.OnPostShow();
    }

    /// <summary>
    /// Drops the queued modals. One that must be answered is kept, and one that may show at any time and is already loading.
    /// </summary>
    private void DropQueues()
    {
        // Dropping the entry of a loading modal also stops its Display routine, which no longer
        // finds it.
        _modalsQueue.RemoveAll(static entry => !MustBeAnswered(entry.ModalController));
        _immediateModalsQueue.RemoveAll(static entry =>
            !MustBeAnswered(entry.ModalController) && (!entry.IsComing || !entry.ModalController.CanBypassTransition()));
    }

    /// <summary>
    /// Any view may go here, except those of modals that show or are queued.
    /// </summary>
    public List<ModalsType> OnLowMemory() => RemoveModals(static _ => true, forceAll: false);

    public List<ModalsType> RemoveRareModals() => RemoveModals(static record => record.View is IDestroyable, forceAll: false);

    /// <summary>Leaves nothing of the game that ends.</summary>
    public void Restart()
    {
        foreach ((IController controller, IViewPresenter? view) in _activeModalsStack)
        {
            // The controller is destroyed before the resources and the context of its view are
            // disposed.
            controller.Destroy();
            view?.DisposeResources();
            view?.DisposeContext();
        }

        _activeModalsStack.Clear();
        _modalsQueue.Clear();
        _immediateModalsQueue.Clear();
        _hidingModalsQueue.Clear();
        _stayingModals.Clear();
        // Forced, so that no record is kept, whatever the check for showing modals would say.
        RemoveModals(static _ => true, forceAll: true);
        _tutorialPlaybackController = null;
    }

    private static void DestroyView(ControllerView record)
    {
        if (!record.ViewSceneObject.IsAlive())
            return;

        // An IDestroyable view does its own destroying; for others the scene object is destroyed
        // directly.
        if (record.View is IDestroyable view)
            view.Destroy();
        else
            record.ViewSceneObject.Destroy();
    }

    private List<ModalsType> RemoveModals(Predicate<ControllerView> canBeRemoved, bool forceAll)
    {
        var removed = new List<ModalsType>();
        // A copy, because records are removed from the map along the way.
        foreach ((Type controllerType, ControllerView record) in ControllerViewMap.ToArray())
        {
            // Staying modals that are still visible count as showing, so their views are kept too.
            if (!forceAll && (IsShowingModal(controllerType, includingQueue: true) || !canBeRemoved(record)))
                continue;

            removed.Add((ModalsType)record.ViewType);
            DestroyView(record);
            ControllerViewMap.Remove(controllerType);
        }

        return removed;
    }
}
