using Tilewind.Meta.GameEvents.Collecting;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Progress;

/// <summary>What a <see cref="SweepstakesProgressBarWidget"/> shows.</summary>
public sealed class SweepstakesProgressbarWidgetData
{
    /// <summary>The goal of the first milestone that is not reached; 0 when all are.</summary>
    public int CurrentGoal { get; init; }

    public Sprite? ScoreImage { get; init; }

    public int CurrentScore { get; init; }

    /// <summary>The score from which the bar fills.</summary>
    public int LastSeenScore { get; set; }

    public int ScoreGoal { get; init; }

    public required IReadOnlyList<MileStoneData> Milestones { get; init; }

    public required Func<string?, TimeSpan> TimeLeftGetter { get; init; }

    /// <summary>The stem of the text id of the first milestone that is not reached; empty when all are.</summary>
    public string CurrentMilestoneTextId { get; init; } = "";

    public static async Task<SweepstakesProgressbarWidgetData> CreateViewModelAsync(
        SweepstakesGameEvent gameEvent, IGameEventResourceManager resources)
    {
        List<MileStoneData> milestones = [];
        IGameEventMilestone? next = null;
        for (int index = 0; index < gameEvent.TotalMilestones; index++)
        {
            IGameEventMilestone milestone = gameEvent.GetMilestoneByIndex(index)!;
            milestones.Add(new MileStoneData(
                await resources.LoadMilestoneIconAsync(gameEvent, index + 1),
                await resources.LoadOrLogAsync(gameEvent, milestone.RewardUid ?? "", "milestone reward"),
                milestone.Goal));
            if (gameEvent.CurrentScore < milestone.Goal)
                next ??= milestone;
        }

        return new SweepstakesProgressbarWidgetData
        {
            ScoreImage = await resources.LoadOrLogAsync(gameEvent, GameEventResKeys.ScoreIcon, "score icon"),
            CurrentScore = gameEvent.CurrentScore,
            LastSeenScore = gameEvent.GetLastScoreSeenFor(gameEvent.Uid),
            ScoreGoal = gameEvent.TotalMilestoneScores,
            Milestones = milestones,
            TimeLeftGetter = gameEvent.GetTimeLeft,
            CurrentGoal = next?.Goal ?? 0,
            CurrentMilestoneTextId = next is null ? "" : $"{gameEvent.EventResourceId}_{next.RewardUid}".ToUpperInvariant(),
        };
    }

    /// <summary>
    /// Returns the fill for a score. Each milestone owns an equal share, filled by the score's part of its goal.
    /// </summary>
    public float GetMilestoneRelatedProgress(int score)
    {
        for (int index = 0; index < Milestones.Count; index++)
        {
            if (Milestones[index].Goal is > 0 and var goal && goal >= score)
                return (index + ((float)score / goal)) / Milestones.Count;
        }

        return Milestones.Count == 0 ? 0 : 1;
    }
}
