/*
 * Runs one handler's popup from opening to closing and decides whether AutoPopupManager may go on
 * to the next entry. Run listens for the pushed modal while the handler shows it, checks that it
 * is really there, and then waits until it is hidden or withdrawn. The recorded controllers and
 * IsChainBroken belong to a single run, so each attempt needs a new instance.
 */
using System.Collections;
using Tilewind.App.Logging;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Hud.AutoPopups;

/// <summary>One attempt of a handler to open its popup, followed until the popup is gone.</summary>
internal sealed class AutoPopupShowing(
    ModalPriorityHandlerBase handler, IModalsManager modalsManager, IScreensManager screensManager)
{
    private IController? _pushedModalController;
    private IController? _hiddenModalController;

    /// <summary>True when no further popup may follow this one. Valid once <see cref="Run"/> has ended.</summary>
    public bool IsChainBroken { get; private set; }

    private string HandlerName => handler.GetType().Name;

    /// <param name="onOpened">Called when the handler reports that it has opened something.</param>
    public IEnumerator Run(Action onOpened)
    {
        if (modalsManager.IsShowingAModal(includingQueue: true))
        {
            LogUncontrolledPopups();
            IsChainBroken = true;
            yield break;
        }

        bool success = false;
        modalsManager.ModalPushed += OnModalPushed;
        // The result is read as soon as Show has ended; a success reported later is not seen, and
        // the attempt then counts as not opened.
        yield return handler.Show(result => success = result);
        // Needed when nothing was pushed, since the listener then has not removed itself.
        modalsManager.ModalPushed -= OnModalPushed;
        // IsChainBroken is still false here, so the next entry gets its turn and the budget is not
        // charged.
        if (!success)
            yield break;

        // Charged before the wait, so a budget of 2 is already 1 while the popup is open, even if
        // the routine is stopped then.
        onOpened();
        // Stays true if no pushed modal can be confirmed, because there is then nothing whose
        // closing could be awaited.
        IsChainBroken = true;
        if (ConfirmPushedModal() is not { } popup)
            yield break;

        // A popup that is withdrawn from the queue never raises ModalHidden.
        modalsManager.ModalHidden += OnModalHidden;
        while (_hiddenModalController is null && IsShownOrQueued(popup))
            yield return null;

        modalsManager.ModalHidden -= OnModalHidden;
        // The chain goes on only if this very popup was hidden, was closed intentionally, and left
        // no other modal or screen transition behind. After a withdrawal the hidden controller is
        // null, which differs from popup and breaks the chain.
        IsChainBroken = _hiddenModalController != popup
            || !popup.ClosedIntentionally
            || modalsManager.IsShowingAModal(includingQueue: true)
            || screensManager.IsTransitionInProgress;
    }

    /// <summary>
    /// Compares by type, so another modal of the same type counts as well.
    /// </summary>
    private bool IsShownOrQueued(IController popup) => modalsManager.IsShowingModal(popup.GetType(), includingQueue: true);

    private IController? ConfirmPushedModal()
    {
        if (_pushedModalController is not { } popup)
        {
            if (!handler.NonGenericModalIsExpected)
            {
                QzvDebug.LogError(
                    LogCat.Flow,
                    $"Autopopup hasn't led to any popup: {HandlerName}, please recheck handler stopping other autopopups");
            }

            return null;
        }

        if (IsShownOrQueued(popup))
            return popup;

        QzvDebug.LogError(
            LogCat.Flow,
            $"Autopopup: {HandlerName} pushed modal: {popup.GetType().Name}, "
            + "but it is not shown or in queue, possibly it was force hidden");
        return null;
    }

    private void LogUncontrolledPopups()
    {
        IController? active = modalsManager.CurrentActiveModal;
        QzvDebug.LogError(
            LogCat.Flow,
            $"Autopopup: {HandlerName} can't be invoked because something else pushed uncontrolled popups, "
            + $"stopping any other autopopup,\nCurrent active modal: {active}\nQueue: {modalsManager.LogQueue()}");
        // With no active modal or no view the comparison is null == false, which does not hold, so
        // nothing more is logged.
        if (active?.GetView?.IsVisible() == false)
            QzvDebug.LogError(LogCat.Flow, $"Current active modal is not visible: {active}");
    }

    // Both listeners remove themselves, because the caller may stop the routine at any step.
    private void OnModalPushed(IController controller)
    {
        // Removing itself at the first push keeps that modal as the one to follow; later pushes
        // during the same Show do not replace it.
        modalsManager.ModalPushed -= OnModalPushed;
        _pushedModalController = controller;
    }

    private void OnModalHidden(IController controller)
    {
        modalsManager.ModalHidden -= OnModalHidden;
        _hiddenModalController = controller;
    }
}
