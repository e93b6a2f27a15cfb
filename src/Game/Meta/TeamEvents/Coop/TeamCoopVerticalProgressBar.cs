/*
 * Fills a column of bars, one per milestone, from a single team score. Refresh stores the event
 * that SetProgress asks for each bar's share, so it has to run before SetProgress or
 * AnimateProgressTo. The animation feeds rounded scores through SetProgress, which keeps the
 * remembered score in step with the bars.
 */
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.TeamEvents.Coop;

/// <summary>The upright track of the co-op, with one bar for each milestone.</summary>
public sealed class TeamCoopVerticalProgressBar : QzvComponent
{
    [Authored]
    internal ProgressBar[] _milestoneProgressBars = [];

    private TeamEvent _teamEvent = null!;
    private int _currentRenderedScore;

    public void Refresh(TeamEvent teamEvent)
    {
        _teamEvent = teamEvent;
        (int milestones, int bars) = (teamEvent.MilestoneConfigs.Count, _milestoneProgressBars.Length);
        if (milestones > bars)
            QzvDebug.LogError(LogCat.Events, $"TeamCoopVerticalProgressBar: too many milestoneconfigs: ${milestones} > ${bars}");
    }

    public int GetProgress() => _currentRenderedScore;

    public void SetProgress(int score)
    {
        _currentRenderedScore = score;
        // Bars beyond the milestone count are set to 0: with 3 milestones and 5 bars, the last two
        // stay empty.
        foreach ((int index, ProgressBar bar) in _milestoneProgressBars.Index())
            bar.SetProgress(index < _teamEvent.MilestoneConfigs.Count ? _teamEvent.GetMilestoneShare(index, score) : 0);
    }

    public void AnimateProgressTo(int score, float duration, Ease ease)
    {
        // The old tween is ended before GetProgress is read, as two running tweens would both
        // write the score.
        this.StopTweens(finish: true);
        Tweens.Value(GetProgress(), score, duration, value => SetProgress((int)MathF.Round(value)), this).WithEase(ease);
    }

    /// <summary>Draws the bars grey, or in colour again.</summary>
    public void MakeInactive(bool isInactive)
    {
        foreach (UiImage image in SceneObject.GetAllInChildren<UiImage>(includeInactive: true))
            image.Style = isInactive ? DrawStyle.Grey : DrawStyle.Normal;
    }
}
