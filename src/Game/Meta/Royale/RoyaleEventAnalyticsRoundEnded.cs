/*
 * Builds the analytics event that RoyaleEvent logs when a round ends: the event's uid, the wins so
 * far in the current instance, and the round's spending grouped by step.
 */
using System.Globalization;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Royale;

/// <summary>Has a parameter for each step on which something was spent, such as "3": "[bomb, 300] [shovel, 300]".</summary>
public sealed class RoyaleEventAnalyticsRoundEnded : BaseEvent
{
    public RoyaleEventAnalyticsRoundEnded(string eventUid, int winStreak, Dictionary<int, Dictionary<string, long>?> spentByStep)
    {
        var parameters = new OrderedDictionary<string, object?>
        {
            [GenericTaxonomyProperties.Category] = eventUid,
            [GenericTaxonomyProperties.Family] = "round_end",
            ["progress"] = winStreak,
        };
        foreach ((int step, Dictionary<string, long>? items) in spentByStep)
        {
            // A step whose items are null still gets its parameter, with an empty string as the
            // value.
            parameters[step.ToString(CultureInfo.InvariantCulture)] =
                string.Join(' ', (items ?? []).Select(static item => $"[{item.Key}, {item.Value}]"));
        }

        Initialize(CurrencyFlow.GameEvents.Name, parameters);
    }
}
