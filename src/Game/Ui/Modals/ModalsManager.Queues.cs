/*
 * Decides when a pushed modal shows. An immediate one that nothing holds back gets its own Display
 * routine at once; the others wait in two queues that WaitForTemporaryBlockComplete works through,
 * immediate ones first. Display waits for the view and then puts the modal on the stack. It also
 * checks that its entry is still queued, so removing the entry withdraws the modal. The queue
 * routine ends when nothing is left that could show, and DisplayWaitingModals starts it again.
 */
using System.Collections;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

// One routine works through both queues. Nobody stops it: it notices when an entry is no longer wanted.
public sealed partial class ModalsManager
{
    private readonly List<ModalsQueueEntry> _immediateModalsQueue = [];

    /// <summary>Modals that wait until no other one is there, the oldest first.</summary>
    private readonly List<ModalsQueueEntry> _modalsQueue = [];

    private Routine? _displayRoutine;
    /// <summary>
    /// Covers the time in which the new routine already runs but _displayRoutine does not hold it
    /// yet.
    /// </summary>
    private bool _isStartingDisplay;

    private void PushImmediate(IController controller, ModalSetupParamsBase? setupParams)
    {
        var entry = new ModalsQueueEntry(controller, setupParams);
        bool canBypass = ((IModalsController)controller).CanBypassTransition();
        // A modal whose view is still visible waits even if it can bypass transitions.
        bool mustWait = IsSeen(controller) || (!canBypass && IsBlocked());
        if (IsOnStack(controller))
            return;

        if (!mustWait)
        {
            // Must come before the start, because Display gives up on an entry that is not in its
            // queue.
            _immediateModalsQueue.Add(entry);
            StartRoutine(Display(entry, _immediateModalsQueue));
            return;
        }

        if (!_immediateModalsQueue.Exists(waiting => waiting.ModalController == controller))
            _immediateModalsQueue.Add(entry);

        DisplayWaitingModals();
    }

    private void PushDelayed(IController controller, ModalSetupParamsBase? setupParams)
    {
        ModalsQueueEntry? known = _modalsQueue.Find(entry => entry.ModalController == controller);
        // A controller that already waits is queued again only with parameters that are given and
        // differ from those of its first entry.
        bool isNew = known is null || (setupParams is not null && setupParams != known.SetupParams);
        if (isNew && !IsOnStack(controller))
            _modalsQueue.Add(new ModalsQueueEntry(controller, setupParams));

        if (_activeModalsStack.Count == 0)
            DisplayWaitingModals();
    }

    private void DisplayWaitingModals()
    {
        if (_isStartingDisplay || _displayRoutine is { Done: false })
            return;

        // The first step runs inside the start and may push or hide other modals.
        _isStartingDisplay = true;
        _displayRoutine = StartRoutine(WaitForTemporaryBlockComplete());
        _isStartingDisplay = false;
    }

    private IEnumerator WaitForTemporaryBlockComplete()
    {
        // Immediate modals may come on top of others, while delayed ones need an empty stack.
        while (_immediateModalsQueue.Count > 0 || (_modalsQueue.Count > 0 && _activeModalsStack.Count == 0))
        {
            List<ModalsQueueEntry> queue = _immediateModalsQueue.Count > 0 ? _immediateModalsQueue : _modalsQueue;
            bool isHeldBack = IsBlocked() || (queue == _modalsQueue && IsBlockedByTutorial());
            ModalsQueueEntry? next = isHeldBack ? null : NextOf(queue);
            // Nothing blocks and still no delayed modal can show, so their views must be leaving;
            // the locker stays up until they have.
            _isWaitingForHiding = !isHeldBack && next is null && queue == _modalsQueue;
            RefreshLocker();
            if (next is null)
                yield return null;
            else
                yield return Display(next, queue);
        }

        // The flag may still be set if the last entry was withdrawn, and would keep the screen
        // locked.
        _isWaitingForHiding = false;
        RefreshLocker();
    }

    /// <summary>The oldest delayed modal, but the newest immediate one, so that the oldest of those ends on top.</summary>
    private ModalsQueueEntry? NextOf(List<ModalsQueueEntry> queue)
    {
        bool CanShow(ModalsQueueEntry entry) => !entry.IsComing && !IsHiding(entry.ModalController);
        // If A, B and C wait in this order, the delayed queue gives A. The immediate queue gives
        // C, then B, then A, which ends on top.
        return queue == _modalsQueue ? queue.Find(CanShow) : queue.FindLast(CanShow);
    }

    /// <summary>Shows a modal whose turn has come, as soon as its view is there, unless it is withdrawn before.</summary>
    private IEnumerator Display(ModalsQueueEntry entry, List<ModalsQueueEntry> queue)
    {
        IController controller = entry.ModalController;
        if (!ControllerViewMap.TryGetValue(controller.GetType(), out ControllerView? record))
        {
            // An entry left in the queue would be picked again in each round.
            queue.Remove(entry);
            QzvDebug.LogError(LogCat.Resources, $"unloadasset ControllerViewMap does contain {controller.GetType().Name}");
            yield break;
        }

        // If Setup throws for a modal that is not on the stack, CallOrRemove takes its entry out
        // of the queue, and the checks below end the routine.
        if (entry.SetupParams is not null && controller is IModalsController modal)
            CallOrRemove(controller, record.View, () => modal.Setup(entry.SetupParams));

        string progress = IsOnStack(controller) ? "Already loaded" : "NotReady";
        CrashLoggerService.Log($"PushModal {progress} {controller.GetType()}");
        entry.IsComing = true;
        while (!controller.IsReady() && !record.HasNoView && queue.Contains(entry))
        {
            _loadingModals.Add(entry);
            RefreshLocker();
            yield return null;
        }

        // Reached by withdrawn entries too, so that they do not keep the screen locked.
        _loadingModals.Remove(entry);
        RefreshLocker();
        entry.IsComing = false;

        // While the view was loading, another modal may have come before one that only shows alone.
        bool mustWaitAgain = queue == _modalsQueue && _activeModalsStack.Count > 0;
        // An entry that has to wait again stays queued for a later round.
        if (mustWaitAgain || !queue.Remove(entry))
            yield break;

        if (controller.IsReady())
            ShowOnTop(controller, record);
        else
            QzvDebug.LogError(LogCat.CoreViews, $"{controller.GetType().Name} has no view to show");
    }

    private void ShowOnTop(IController controller, ControllerView record)
    {
        _hidingModalsQueue.Remove(controller);
        if (IsOnStack(controller))
            record.ViewSceneObject.OrNull()?.Transform.MoveToFront();
        else
            PutOnStack(controller, record);

        // A listener may have closed it again.
        if (!IsOnStack(controller))
            return;

        CallOrRemove(controller, record.View, controller.Show);
        StartRoutine(OnPostShow(controller));
    }

    private void PutOnStack(IController controller, ControllerView record)
    {
        // Comes before the events, so that listeners can already find the modal on the stack and
        // hide it.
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
        // The modal may close during these two steps, so it is checked again before OnPostShow.
        yield return null;
        yield return null;
        if (IsSeen(controller) && !IsHiding(controller))
            controller.OnPostShow();
    }

    /// <summary>A modal that may show at any time and is on its way still comes.</summary>
    private void DropQueues()
    {
        _modalsQueue.Clear();
        _immediateModalsQueue.RemoveAll(static entry => !entry.IsComing || !entry.ModalController.CanBypassTransition());
    }
}
