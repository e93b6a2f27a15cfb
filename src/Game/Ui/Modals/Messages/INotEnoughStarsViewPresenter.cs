/*
 * Lets a controller choose the title by the earn state and hear the continue button.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Modals.Messages;

public interface INotEnoughStarsViewPresenter : IViewPresenter
{
    event Action? ContinueButtonClicked;

    void SetupTitle(bool earnState);
}
