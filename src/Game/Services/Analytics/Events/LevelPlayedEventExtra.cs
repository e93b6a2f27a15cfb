/*
 * Packs the replay data, random seed and configuration hash of an attempt into a single event,
 * with enough level details to identify it.
 */
namespace Tilewind.Services.Analytics.Events;

/// <summary>The data needed to replay a finished attempt at a level.</summary>
public sealed class LevelPlayedEventExtra : BaseEvent
{
    /// <summary>
    /// The arguments are passed on unchanged, and null is accepted for the texts and the
    /// multipliers.
    /// </summary>
    public LevelPlayedEventExtra(
        string? levelUid,
        double levelNum,
        int levelResult,
        int difficulty,
        string? city,
        int overLoss,
        string? gameEvents,
        IReadOnlyDictionary<string, int>? gameEventsMultiplier,
        string? configHash,
        uint randomSeed,
        string? replayData)
    {
        // The keys for level, outcome, difficulty, city, events and moves are the ones
        // LevelPlayedEvent uses, so a change of meaning here must be matched there.
        Initialize(EventNames.LevelExtra, new OrderedDictionary<string, object?>
        {
            [CustomEventParameters.LevelUid] = levelUid,
            [CustomEventParameters.LevelNum] = levelNum,
            [CustomEventParameters.LevelOutcome] = levelResult,
            [CustomEventParameters.Difficulty] = difficulty,
            [CustomEventParameters.City] = city,
            [CustomEventParameters.OverlossValue] = overLoss,
            [CustomEventParameters.EventList] = gameEvents,
            [CustomEventParameters.EventScoreMultiplier] = gameEventsMultiplier,
            [CustomEventParameters.ConfigHash] = configHash,
            [CustomEventParameters.RandomSeed] = randomSeed,
            [CustomEventParameters.PlayerMoves] = replayData,
        });
    }
}
