/*
 * Answers which modals show, wait or leave by searching the stack, the two queues and the hiding
 * list. Questions by ModalsType go through ControllerViewMap, which is keyed by controller class,
 * so a controller without a record matches no type. Questions by class need no record.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

public sealed partial class ModalsManager
{
    public bool ShouldHideHud() => _activeModalsStack.Exists(static shown => shown.Controller.ShouldHideHud);

    public bool IsShowingAModal(bool includingQueue) =>
        _activeModalsStack.Count > 0 || (includingQueue && _immediateModalsQueue.Count + _modalsQueue.Count > 0);

    /// <summary>
    /// Compares the exact class, so a controller derived from controllerType does not count.
    /// </summary>
    public bool IsShowingModal(Type controllerType, bool includingQueue)
    {
        bool IsQueued(ModalsQueueEntry entry) => entry.ModalController.GetType() == controllerType;
        return _activeModalsStack.Exists(shown => shown.Controller.GetType() == controllerType)
            || (includingQueue && (_modalsQueue.Exists(IsQueued) || _immediateModalsQueue.Exists(IsQueued)));
    }

    /// <summary>
    /// A hiding modal counts only while its view is visible, because the hiding list may still hold
    /// ones that are gone.
    /// </summary>
    public bool IsShowingModal(ModalsType modalType, bool includingHidingModals) =>
        _activeModalsStack.Exists(shown => IsOfType(shown.Controller, modalType))
        || (includingHidingModals && _hidingModalsQueue.Exists(hiding => IsSeen(hiding) && IsOfType(hiding, modalType)));

    /// <summary>
    /// False for an empty list of types.
    /// </summary>
    public bool IsShowingModal(params ModalsType[] modalTypes) =>
        Array.Exists(modalTypes, type => IsShowingModal(type, includingHidingModals: false));

    public string LogQueue()
    {
        static string Names(List<ModalsQueueEntry> queue) =>
            string.Join(',', queue.Select(static entry => entry.ModalController));

        return $"{nameof(_modalsQueue)} = [{Names(_modalsQueue)}], "
            + $"{nameof(_immediateModalsQueue)} = [{Names(_immediateModalsQueue)}]";
    }

    private bool IsOfType(IController controller, ModalsType type) =>
        ControllerViewMap.TryGetValue(controller.GetType(), out ControllerView? record) && record.ViewType == (int)type;
}
