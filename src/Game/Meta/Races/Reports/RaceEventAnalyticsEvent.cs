/*
 * Gathers the parameters that race reports share, namely category, race uid and item, then adds
 * the details of the derived report and initializes the base event with them.
 */
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Races.Reports;

public abstract class RaceEventAnalyticsEvent : BaseEvent
{
    public const string Category = "race_event";

    protected RaceEventAnalyticsEvent(string raceUid, string item, params ReadOnlySpan<(string Name, object Value)> details)
    {
        var parameters = new OrderedDictionary<string, object?>
        {
            [GenericTaxonomyProperties.Category] = Category,
            [GenericTaxonomyProperties.Family] = raceUid,
            [GenericTaxonomyProperties.Item] = item,
        };
        // Assigning by key means that a detail with a repeated name replaces the earlier value
        // instead of throwing.
        foreach ((string name, object value) in details)
            parameters[name] = value;

        Initialize(CurrencyFlow.GameEvents.Name, parameters);
    }
}
