/*
 * Gathers the parameters of a round event in the constructor and hands them to Initialize once, so
 * a subclass only passes up its names, team and details.
 */
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.TeamEvents.Reports;

/// <summary>The base of the analytics events of a team event's period.</summary>
public abstract class TeamEventAnalyticsRound : BaseEvent
{
    protected TeamEventAnalyticsRound(
        string category, string family, TeamData? team, params ReadOnlySpan<(string Name, object Value)> details)
    {
        var parameters = new OrderedDictionary<string, object?>
        {
            [GenericTaxonomyProperties.Category] = category,
            [GenericTaxonomyProperties.Family] = family,
        };
        // Without a team both keys are left out; a team with no member list counts 0.
        if (team is not null)
        {
            parameters["team_uid"] = team.TeamUid;
            parameters["team_members"] = team.Members?.Count ?? 0;
        }

        // The indexer replaces the value of a repeated name, where Add would throw.
        foreach ((string name, object value) in details)
            parameters[name] = value;

        Initialize(CurrencyFlow.GameEvents.Name, parameters);
    }
}
