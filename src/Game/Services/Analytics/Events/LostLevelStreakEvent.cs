namespace Tilewind.Services.Analytics.Events;

/// <summary>The player lost several levels in a row.</summary>
public sealed class LostLevelStreakEvent : BaseEvent
{
    public LostLevelStreakEvent(int lossStreak) =>
        Initialize("lost_level_streak", new OrderedDictionary<string, object?> { ["loss_streak"] = lossStreak });
}
