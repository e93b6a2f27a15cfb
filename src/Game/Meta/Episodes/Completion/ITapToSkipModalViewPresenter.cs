/*
 * Lets the controller hear a press of the skip button without depending on the view class.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Completion;

public interface ITapToSkipModalViewPresenter : IModalsViewPresenter
{
    event Action? OnSkipButtonPressed;
}
