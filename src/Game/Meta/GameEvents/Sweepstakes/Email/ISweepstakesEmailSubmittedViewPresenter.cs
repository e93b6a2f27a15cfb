/*
 * Lets the controller of the thanks modal hear its OK button.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

public interface ISweepstakesEmailSubmittedViewPresenter : IModalsViewPresenter
{
    event Action? OkButtonClicked;
}
