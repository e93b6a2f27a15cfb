using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>Creates the controllers of modals, and shows them.</summary>
public interface IModalsBuilder : IViewsBuilder
{
    /// <summary>Returns the single controller of that modal, or null if the modal is not registered.</summary>
    TController? CreateModalView<TController>(ModalsType modalsType)
        where TController : class, IController;

    void Show<TController>(TController ctrl, string? uid, ShowMode showMode, ModalSetupParamsBase? setupParams)
        where TController : IController;

    IController? TryCreateModalView(ModalsType modalsType);
}
