namespace Tilewind.LocalServer.Players;

/// <summary>What a team shows about itself, which answers carry as "summaryData" or "groupSummaryData".</summary>
public sealed record GroupSummary(
    string? Description = null, int RequiredLevel = 0, string? Icon = null, string? Country = null, int GroupActivity = 0);
