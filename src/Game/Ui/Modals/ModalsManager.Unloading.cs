/*
 * Frees the views of modals that are not in use, and clears everything when the game ends.
 * RemoveModals destroys the views, drops their records from ControllerViewMap and returns the
 * types removed. Unless forced, it spares modals that show or are queued. Restart empties the
 * stack and the queues itself and then forces the removal.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

// Views that were shown once stay for the next time.
public sealed partial class ModalsManager
{
    public List<ModalsType> OnLowMemory() => RemoveModals(static _ => true, forceAll: false);

    public List<ModalsType> RemoveRareModals() => RemoveModals(static record => record.View is IDestroyable, forceAll: false);

    /// <summary>Leaves nothing of the game that ends.</summary>
    public void Restart()
    {
        foreach ((IController controller, IViewPresenter? view) in _activeModalsStack)
        {
            controller.Destroy();
            view?.DisposeResources();
            view?.DisposeContext();
        }

        _activeModalsStack.Clear();
        _modalsQueue.Clear();
        _immediateModalsQueue.Clear();
        _hidingModalsQueue.Clear();
        RemoveModals(static _ => true, forceAll: true);
        _tutorialPlaybackController = null;
    }

    private static void DestroyView(ControllerView record)
    {
        // A view whose scene object is gone needs no second removal.
        if (!record.ViewSceneObject.IsAlive())
            return;

        if (record.View is IDestroyable view)
            view.Destroy();
        else
            record.ViewSceneObject.Destroy();
    }

    private List<ModalsType> RemoveModals(Predicate<ControllerView> canBeRemoved, bool forceAll)
    {
        var removed = new List<ModalsType>();
        // Goes through a copy, because the loop removes records from the map.
        foreach ((Type controllerType, ControllerView record) in ControllerViewMap.ToArray())
        {
            if (!forceAll && (IsShowingModal(controllerType, includingQueue: true) || !canBeRemoved(record)))
                continue;

            removed.Add((ModalsType)record.ViewType);
            DestroyView(record);
            ControllerViewMap.Remove(controllerType);
        }

        return removed;
    }
}
