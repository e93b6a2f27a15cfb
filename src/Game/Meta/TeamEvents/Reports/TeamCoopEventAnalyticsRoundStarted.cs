using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Meta.TeamEvents.Reports;

/// <summary>The player has joined a team event.</summary>
public sealed class TeamCoopEventAnalyticsRoundStarted(string eventUid, TeamData? team)
    : TeamEventAnalyticsRound(eventUid + "_started", "round_start", team);
