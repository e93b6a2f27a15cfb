namespace Tilewind.Meta.GameEvents.Collecting.Modal;

/// <summary>What the modal of a collection event shows: its current milestone.</summary>
public sealed class DailyCollectGameEventViewModel
{
    private DailyCollectGameEventViewModel(CollectionGameEvent gameEvent, IGameEventMilestone milestone)
    {
        GameEvent = gameEvent;
        Milestone = milestone;
        CurrentScore = milestone.GetRelativeScore(gameEvent.CurrentScore);
        TimeLeftGetter = gameEvent.Status.ShouldRunTimer() ? gameEvent.GetTimeLeft : static _ => TimeSpan.Zero;
    }

    public CollectionGameEvent GameEvent { get; }

    public IGameEventMilestone Milestone { get; }

    /// <summary>The score within the milestone.</summary>
    public int CurrentScore { get; }

    public int ScoreGoal => Milestone.GetGoal();

    public int CurrentRewardAmount => Milestone.RewardNumber;

    public string CurrentProgressText => $"{CurrentScore}/{ScoreGoal}";

    public Func<string?, TimeSpan> TimeLeftGetter { get; }

    /// <summary>Returns null for an event without milestones.</summary>
    public static DailyCollectGameEventViewModel? Create(CollectionGameEvent gameEvent) =>
        gameEvent.GetCurrentMilestone() is { } milestone ? new(gameEvent, milestone) : null;
}
