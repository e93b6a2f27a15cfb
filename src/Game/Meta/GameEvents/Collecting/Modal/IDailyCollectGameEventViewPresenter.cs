/*
 * Passes a view model in through Refresh and the play button's press out by event.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.Collecting.Modal;

public interface IDailyCollectGameEventViewPresenter : IModalsViewPresenter
{
    /// <summary>Raised by the play button.</summary>
    event Action? OkButtonPressedEvent;

    void Refresh(DailyCollectGameEventViewModel viewModel);
}
