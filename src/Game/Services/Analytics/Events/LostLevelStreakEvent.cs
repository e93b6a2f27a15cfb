namespace Tilewind.Services.Analytics.Events;

/// <summary>The player lost several levels in a row.</summary>
public sealed class LostLevelStreakEvent : BaseEvent
{
    public LostLevelStreakEvent(int lossStreak)
    {
        Initialize(EventNames.LostLevelStreak, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.LossStreak] = lossStreak,
        });
    }
}
