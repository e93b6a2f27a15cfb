namespace Tilewind.LocalServer.Players;

/// <summary>A team's public summary, which answers carry as "summaryData" or "groupSummaryData".</summary>
public sealed record GroupSummary(
    string? Description = null, int RequiredLevel = 0, string? Icon = null, string? Country = null, int GroupActivity = 0);
