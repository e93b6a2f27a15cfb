using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Meta.TeamEvents.Reports;

/// <summary>A team event has been finalized.</summary>
public sealed class TeamCoopEventAnalyticsRoundEnded(string eventUid, int eventScore, int playerScore, TeamData? team)
    : TeamEventAnalyticsRound(eventUid + "_ended", "round_end", team, ("event_score", eventScore), ("player_score", playerScore));
