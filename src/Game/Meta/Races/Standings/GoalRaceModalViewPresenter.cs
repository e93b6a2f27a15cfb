/*
 * Shared base for races with a score goal, which adds a leaderboard with bars and a button to race
 * again. A refresh passes the claim and prize handlers down to the rows, and a transition then
 * animates them. The leaderboard gets its context before the base class finishes its own setup,
 * and is hidden before the base class hides.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The view of a race to a score goal: rows with bars, and a button to race again after a loss.</summary>
public abstract class GoalRaceModalViewPresenter : RaceCompetitionModalViewPresenter
{
    [Authored]
    internal RaceCompetitionLeaderboardView _leaderboardView = null!;

    [Authored]
    internal UiButton _startAgainButton = null!;

    /// <summary>
    /// Extends the base list, so whatever is done to the live buttons also reaches the one for
    /// racing again.
    /// </summary>
    protected override UiButton[] LiveButtons => [.. base.LiveButtons, _startAgainButton];

    public override void RefreshRemoteDataDependent(RaceCompetitionViewModel viewModel)
    {
        _leaderboardView.Refresh(viewModel, ClaimButtonHandler, ShowRewardButtonCallback);
        base.RefreshRemoteDataDependent(viewModel);
    }

    public override void StartTransitionToActualState(RaceCompetitionViewModel viewModel) =>
        OnceOpen(() => _leaderboardView.TryStartTransitionToActualState(viewModel));

    public override void AutoShowRewardSpeechBubble() => OnceOpen(_leaderboardView.AutoShowRewardSpeechBubble);

    protected override void OnContextInitialized(IContext context)
    {
        _leaderboardView.InitWithContext(context);
        _startAgainButton.ReplaceOnClick(StartAgainButtonHandler);
        base.OnContextInitialized(context);
    }

    protected override void OnHide()
    {
        _leaderboardView.Hide();
        base.OnHide();
    }

    protected override void UpdateButtons()
    {
        // A new race is offered only after a loss and while the event's time span still runs.
        bool canStartAgain = RaceEvent.IsFinished && !IsWon && RaceEvent.WithinTimeSpan;
        _claimButton.SceneObject.SetActive(IsWon);
        _startAgainButton.SceneObject.SetActive(canStartAgain);
        // Continue is the fallback, so exactly one of the three buttons shows. A win gives claim,
        // a loss within the time span gives start again, and a running race or a loss after the
        // span gives continue.
        _continueButton.SceneObject.SetActive(!IsWon && !canStartAgain);
    }
}
