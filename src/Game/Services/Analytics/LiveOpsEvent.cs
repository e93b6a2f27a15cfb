/*
 * Builds the "liveops" analytics event wholly in its constructor, as taxonomy fields plus a nested
 * "event" group with the player's standing.
 */
namespace Tilewind.Services.Analytics;

/// <summary>Where the player stands in a timed event.</summary>
public sealed class LiveOpsEvent : BaseEvent
{
    public LiveOpsEvent(
        string category,
        string gameEventUid,
        string eventId,
        string startTime,
        string endTime,
        int humans,
        int bots,
        int score,
        int rank)
    {
        // The game event's uid is written twice, as the taxonomy item and as the name inside the
        // group. The times are passed on as the caller formatted them.
        Initialize("liveops", new OrderedDictionary<string, object?>
        {
            [GenericTaxonomyProperties.Category] = category,
            [GenericTaxonomyProperties.Family] = "game_event",
            [GenericTaxonomyProperties.Item] = gameEventUid,
            ["event"] = new OrderedDictionary<string, object?>
            {
                ["name"] = gameEventUid,
                ["event_id"] = eventId,
                ["start_time"] = startTime,
                ["end_time"] = endTime,
                ["humans"] = humans,
                ["bots"] = bots,
                ["score"] = score,
                ["rank"] = rank,
            },
        });
    }
}
