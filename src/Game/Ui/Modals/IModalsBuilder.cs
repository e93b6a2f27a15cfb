using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

/// <summary>Gives out the controllers of modals, and shows them.</summary>
public interface IModalsBuilder : IViewsBuilder
{
    /// <summary>The one controller of that modal, or null when nobody registered it.</summary>
    TController? CreateModalView<TController>(ModalsType modalsType)
        where TController : class, IController;

    void Show<TController>(TController ctrl, string? uid, ShowMode showMode, ModalSetupParamsBase? setupParams)
        where TController : IController;

    IController? TryCreateModalView(ModalsType modalsType);
}
