/*
 * Lets the modal's controller fill the view and hear its two buttons without holding the concrete
 * presenter.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Royale.Round;

public interface IRoyaleEventMainModalPresenter : IViewPresenter
{
    event Action? TapToContinueButtonPressed;

    event Action? InfoModalButtonPressed;

    void Setup(RoyaleEventMainModalViewModel viewModel);
}
