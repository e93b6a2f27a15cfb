/*
 * Reports a stuck board with the level's id, a detailed log and the moves recorded.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>The board of a level did not come to rest.</summary>
public sealed class LevelStuckEvent : BaseEvent
{
    /// <summary>
    /// Null texts are kept as null values under their keys.
    /// </summary>
    public LevelStuckEvent(string? levelUid, string? detailedStuckLog, string? replayRecord)
    {
        // The record uses the same key as the replay data in LevelPlayedEvent.
        Initialize(EventNames.LevelStuck, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.LevelUid] = levelUid,
            [CustomEventParameters.StuckDetails] = detailedStuckLog,
            [CustomEventParameters.PlayerMoves] = replayRecord,
        });
    }
}
