namespace Tilewind.LocalServer.Features.Racing;

/// <summary>A player's place in one group of a race. Times are Unix seconds.</summary>
public sealed class RaceEntry
{
    /// <summary>Also decides who the rivals are and how they fare.</summary>
    public string RaceId { get; set; } = "";

    public string StageId { get; set; } = "";

    public double JoinedAt { get; set; }

    /// <summary>The end of the round, or else of the race's window. Nobody scores after it.</summary>
    public double EndsAt { get; set; }

    /// <summary>The time after which the prize can no longer be claimed.</summary>
    public double ExpiresAt { get; set; }

    public int Score { get; set; }

    /// <summary>When the score last changed.</summary>
    public double ScoredAt { get; set; }
}
