using Tilewind.Meta.Map;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>Decides when modals show and knows which are there. Modals open through their own controllers.</summary>
public interface IModalsManager : IViewsManager
{
    event Action<IController>? ModalShown;

    event Action<ModalsType>? ModalShownType;

    event Action<IController>? ModalHidden;

    /// <summary>Somebody asked for the modal; it may have to wait.</summary>
    event Action<IController>? ModalPushed;

    void Init(IScreensManager screensManager, IGenericModalsBlocker genericModalsBlocker);

    void PushModal(IController? controller, ShowMode showMode, ModalSetupParamsBase? setupParams);

    /// <summary>Called by a modal that hides; a modal that still waits is withdrawn.</summary>
    void HideModal(IController? controller);

    void HideAllModals();

    bool ShouldHideHud();

    bool IsShowingAModal(bool includingQueue);

    bool IsShowingModal(Type controllerType, bool includingQueue);

    bool IsShowingModal(ModalsType modalType, bool includingHidingModals);

    /// <summary>True when any of them is there.</summary>
    bool IsShowingModal(params ModalsType[] modalTypes);

    /// <summary>What waits, for reports.</summary>
    string LogQueue();

    void SetLoadingIndicatorPrefab(SceneObject loadingIndicatorPrefab);

    /// <summary>Gives up every view that nobody needs now, and tells which.</summary>
    List<ModalsType> OnLowMemory();

    /// <summary>Gives up the views of rarely seen modals, and tells which.</summary>
    List<ModalsType> RemoveRareModals();

    /// <summary>The topmost modal, or null.</summary>
    IController? CurrentActiveModal { get; }

    /// <summary>All that were shown since the last reset, oldest first.</summary>
    List<ModalsType> LastShownModals { get; }

    void AddToInterruptionTracking(IInterruptionTracker tracker);

    void TriggerResetInterruptionTracking();
}
