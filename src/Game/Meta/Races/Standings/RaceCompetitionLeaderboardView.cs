using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The rows of a race to a score goal, and the prizes beside the leading places.</summary>
public sealed class RaceCompetitionLeaderboardView : QzvComponent
{
    private const string RunSound = "RaceRun";

    // One for each place from the top. Either may be fewer than the racers.
    [Authored]
    internal RaceCompetitionPlayerView[] _playerViews = [];

    [Authored]
    internal RaceCompetitionPrizeWidget[] _prizeWidgets = [];

    public void InitWithContext(IContext context)
    {
        foreach (RaceCompetitionPlayerView view in _playerViews)
            view.InitWithContext(context);

        foreach (RaceCompetitionPrizeWidget prize in _prizeWidgets)
            prize.AlreadyShown = false;
    }

    /// <param name="showRewardCallback">Receives the place index of a tapped prize, and where its bubble belongs.</param>
    public void Refresh(
        RaceCompetitionViewModel viewModel, Action claimCallback, Action<int, OverlayDialogConfig> showRewardCallback)
    {
        foreach ((int index, PlayerRowViewData row) in viewModel.PlayersList.Index())
        {
            _playerViews.ElementAtOrDefault(index)?.Refresh(row, index, viewModel);
            _prizeWidgets.ElementAtOrDefault(index)?.Refresh(row, index, viewModel.ScoreGoal, claimCallback, showRewardCallback);
        }
    }

    /// <summary>
    /// Runs every row whose score has changed or stands at the goal. Each prize follows when its row has arrived.
    /// </summary>
    public void TryStartTransitionToActualState(RaceCompetitionViewModel viewModel)
    {
        int goal = viewModel.ScoreGoal;
        foreach ((int index, PlayerRowViewData row) in viewModel.PlayersList.Take(_playerViews.Length).Index())
        {
            if (row.CurrentScore == row.LastScore && row.CurrentScore != goal)
                continue;

            if (row.IsOwn)
                AudioProxy.PlaySound(RunSound);

            _playerViews[index].StartTransitionToActualState(
                row, index, goal, () => _prizeWidgets.ElementAtOrDefault(index)?.StartTransitionToActualState(row, goal, index));
        }
    }

    public void AutoShowRewardSpeechBubble() => _prizeWidgets.FirstOrDefault()?.OnShowRewardButton(autoHide: true);

    public void Hide()
    {
        foreach (RaceCompetitionPlayerView view in _playerViews)
            view.Hide();

        foreach (RaceCompetitionPrizeWidget prize in _prizeWidgets)
            prize.Hide();
    }
}
