using Tilewind.Meta.Map;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>Stacks and queues modals, and knows which are showing. Modals open through their own controllers.</summary>
public interface IModalsManager : IViewsManager
{
    event Action<IController>? ModalShown;

    event Action<ModalsType>? ModalShownType;

    event Action<IController>? ModalHidden;

    /// <summary>Raised when a modal is requested; it may still have to wait.</summary>
    event Action<IController>? ModalPushed;

    void Init(IScreensManager screensManager, IGenericModalsBlocker genericModalsBlocker);

    void PushModal(IController? controller, ShowMode showMode, ModalSetupParamsBase? setupParams);

    /// <summary>Called by a modal that hides; a modal that still waits is withdrawn.</summary>
    void HideModal(IController? controller);

    /// <summary>
    /// Hides every modal and drops the waiting ones, and with them whatever they open when they close. Those that may show at
    /// any time stay on the screen; those that must be answered stay on the stack or in the queue.
    /// </summary>
    /// <remarks>
    /// What stays on the screen holds nobody up: only the questions about one certain modal know it, until it hides.
    /// </remarks>
    void HideAllModals();

    /// <summary>True during <see cref="HideAllModals"/>. What is requested meanwhile is queued, and then dropped.</summary>
    bool IsHidingAll { get; }

    bool ShouldHideHud();

    bool IsShowingAModal(bool includingQueue);

    bool IsShowingModal(Type controllerType, bool includingQueue);

    bool IsShowingModal(ModalsType modalType, bool includingHidingModals);

    /// <summary>True while the modal is on the stack or waits for its turn.</summary>
    bool IsShowingOrQueued(ModalsType modalType);

    /// <summary>Whether any of these modals is showing.</summary>
    bool IsShowingModal(params ModalsType[] modalTypes);

    /// <summary>Describes the queued modals, for error reports.</summary>
    string LogQueue();

    void SetLoadingIndicatorPrefab(SceneObject loadingIndicatorPrefab);

    /// <summary>Unloads every view that is not in use, and returns their types.</summary>
    List<ModalsType> OnLowMemory();

    /// <summary>Unloads the views of rarely seen modals, and returns their types.</summary>
    List<ModalsType> RemoveRareModals();

    /// <summary>The topmost modal, or null.</summary>
    IController? CurrentActiveModal { get; }

    /// <summary>All that were shown since the last reset, oldest first.</summary>
    List<ModalsType> LastShownModals { get; }

    void AddToInterruptionTracking(IInterruptionTracker tracker);

    void TriggerResetInterruptionTracking();
}
