namespace Tilewind.Services.Analytics.Events;

/// <summary>The board of a level no longer came to rest.</summary>
public sealed class LevelStuckEvent : BaseEvent
{
    public LevelStuckEvent(string levelUid, string detailedStuckLog, string replayRecord)
    {
        Initialize("level_stuck", new OrderedDictionary<string, object?>
        {
            ["level_uid"] = levelUid,
            ["stuck_details"] = detailedStuckLog,
            ["player_moves"] = replayRecord,
        });
    }
}
