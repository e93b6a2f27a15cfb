using System.Globalization;
using Engine.Motion;

namespace Tilewind.Meta.Races.Standings;

/// <summary>A row of the rush race, with a score that counts up.</summary>
public sealed class DiscoRushPlayerView : RacerRowView
{
    private const double CountSeconds = 1;

    [Authored]
    internal UiText _progressText = null!;

    public void Refresh(PlayerRowViewData row)
    {
        ShowRacer(row);
        ShowScore(row.LastScore);
    }

    /// <summary>Counts to the current score. Only the first place may show more than the goal.</summary>
    public void StartTransitionToActualState(PlayerRowViewData row, int placeIndex, int scoreGoal)
    {
        int target = placeIndex == 0 ? row.CurrentScore : Math.Min(row.CurrentScore, scoreGoal);
        Tweens.Value(row.LastScore, target, CountSeconds, ShowScore, this);
    }

    public override void Hide()
    {
        this.StopTweens();
        base.Hide();
    }

    private void ShowScore(float score) => _progressText.Text = score.ToString("0", CultureInfo.InvariantCulture);
}
