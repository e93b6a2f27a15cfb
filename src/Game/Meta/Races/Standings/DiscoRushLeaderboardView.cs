/*
 * Fills the rush standings from the sorted player list, where a row's index is both its place and
 * its slot in the two widget arrays. Refresh first shows the last seen scores, and the transition
 * then counts them up to the current ones. InitWithContext prepares the rows beforehand, and Hide
 * stops their counting.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.Races.Standings;

/// <summary>The rows of the rush race, each with a prize widget beside it.</summary>
public sealed class DiscoRushLeaderboardView : QzvComponent
{
    // One for each place from the top.
    [Authored]
    internal DiscoRushPlayerView[] _discoRushPlayerView = [];

    [Authored]
    internal DiscoRushPrizeWidget[] _discoRushPrizeWidgets = [];

    public void InitWithContext(IContext context)
    {
        foreach (DiscoRushPlayerView view in _discoRushPlayerView)
            view.InitWithContext(context);
    }

    public void Refresh(RaceCompetitionViewModel viewModel, Action<int, OverlayDialogConfig> showRewardCallback)
    {
        // Racers beyond the authored rows or prizes are skipped, so a longer list does no harm.
        foreach ((int index, PlayerRowViewData row) in viewModel.PlayersList.Index())
        {
            _discoRushPlayerView.ElementAtOrDefault(index)?.Refresh(row);
            _discoRushPrizeWidgets.ElementAtOrDefault(index)?.Refresh(index, showRewardCallback);
        }
    }

    public void TryStartTransitionToActualState(RaceCompetitionViewModel viewModel)
    {
        foreach ((int index, PlayerRowViewData row) in viewModel.PlayersList.Take(_discoRushPlayerView.Length).Index())
        {
            // An unchanged score is left alone unless it equals the goal: with a goal of 100, a
            // row going from 100 to 100 still starts its transition, while 40 to 40 does not.
            if (row.CurrentScore != row.LastScore || row.CurrentScore == viewModel.ScoreGoal)
                _discoRushPlayerView[index].StartTransitionToActualState(row, index, viewModel.ScoreGoal);
        }
    }

    /// <summary>
    /// The first prize is the one whose button is visible, so the bubble opens there.
    /// </summary>
    public void AutoOpenRewardSpeechBubble() => _discoRushPrizeWidgets.FirstOrDefault()?.OnShowRewardButton(autoHide: true);

    public void Hide()
    {
        foreach (DiscoRushPlayerView view in _discoRushPlayerView)
            view.Hide();
    }
}
