/*
 * Builds the analytics event that RoyaleEvent.JoinRound logs before it resets the round's state;
 * beyond the event's uid it carries a fixed family.
 */
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Royale;

public sealed class RoyaleEventAnalyticsRoundStarted : BaseEvent
{
    public RoyaleEventAnalyticsRoundStarted(string eventUid) => Initialize(
        CurrencyFlow.GameEvents.Name,
        new OrderedDictionary<string, object?>
        {
            [GenericTaxonomyProperties.Category] = eventUid,
            [GenericTaxonomyProperties.Family] = "round_start",
        });
}
