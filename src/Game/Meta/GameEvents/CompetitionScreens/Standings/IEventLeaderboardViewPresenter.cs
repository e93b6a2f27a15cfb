using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

public interface IEventLeaderboardViewPresenter : IViewPresenter
{
    /// <summary>Raised by the buttons that play on and that claim the result.</summary>
    event Action? OnOkayButton;

    /// <summary>Raised by the button that submits a run, with the place for a floating text.</summary>
    event Action<Transform>? OnSubmitButton;

    event Action? OnRewardsButton;

    event Action? HeaderButtonClicked;

    event Action? RulesButtonClicked;

    event Action? OnInfoButton;

    void Refresh(EventLeaderboardViewModel viewModel);

    /// <summary>Shows the standings after a run has been submitted.</summary>
    void HandleSubmitEnded(List<EventLeaderboardItemBase> items, int newSubmittedScore, League league);

    void SetButtonsInteractible(bool value);

    /// <summary>Empties the list while a run is being submitted.</summary>
    void HandleContentChangeStarted();

    /// <summary>Call it when the view comes back after an info page.</summary>
    void RefreshContentOnEnabling();
}
