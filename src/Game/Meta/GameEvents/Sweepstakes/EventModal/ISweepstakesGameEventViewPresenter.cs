/*
 * Lets the controller fill the main sweepstakes modal and hear its play, info and terms buttons as
 * events.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

public interface ISweepstakesGameEventViewPresenter : IModalsViewPresenter
{
    /// <summary>Raised by the play button.</summary>
    event Action? OkButtonPressedEvent;

    event Action? InfoButtonPressedEvent;

    event Action? TermsButtonPressedEvent;

    void Refresh(SweepstakesGameEventViewModel viewModel);
}
