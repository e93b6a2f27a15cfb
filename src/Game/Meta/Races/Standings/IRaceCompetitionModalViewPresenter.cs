using Tilewind.Ui.Views;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The view of a race's standings, as its controller sees it.</summary>
public interface IRaceCompetitionModalViewPresenter : IViewPresenter
{
    event Action? InfoButtonEvent;

    event Action? ClaimButtonEvent;

    event Action? ContinueButtonEvent;

    event Action? StartAgainButtonEvent;

    /// <summary>Shows the rows at the scores that the player saw last, and the button that fits the race's state.</summary>
    void RefreshRemoteDataDependent(RaceCompetitionViewModel viewModel);

    /// <summary>Animates the rows to their current scores.</summary>
    void StartTransitionToActualState(RaceCompetitionViewModel viewModel);

    void SetLoadingStateActive(bool isActive);

    /// <summary>Tells the player that the race could not be started again, and offers it anew.</summary>
    void HandleFailedStart();

    /// <summary>Shows what needs no standings, such as the name and the countdown.</summary>
    void RefreshRemoteDataIndependent(RaceEvent raceEvent);

    /// <summary>Shows the first prize for a moment.</summary>
    void AutoShowRewardSpeechBubble();
}
