using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals;

public interface IModalsViewPresenter : IViewPresenter
{
    /// <summary>Hides without the animation.</summary>
    void ImmediateHide();
}
