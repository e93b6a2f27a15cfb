namespace Tilewind.LocalServer.Features.TeamEvents;

/// <summary>One team's results in one period of a team event.</summary>
public sealed class TeamRound
{
    /// <summary>By player id. The members are entered while the period runs, and stay when they leave the team.</summary>
    public Dictionary<string, int> Scores { get; set; } = [];

    /// <summary>When each member was last nudged, in Unix seconds.</summary>
    public Dictionary<string, double> NudgeTimes { get; set; } = [];

    /// <summary>True once the scores are those of the period's end.</summary>
    public bool IsFrozen { get; set; }
}
