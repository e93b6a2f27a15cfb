using System.Text.Json.Serialization;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The period of a rotating leaderboard that the player last joined.</summary>
public sealed class RotatingLeaderboardPeriodParams
{
    /// <summary>Unix milliseconds.</summary>
    [JsonPropertyName("endTimeOfLastJoinedPeriod")]
    public long EndTimeOfLastJoinedPeriod { get; set; }

    [JsonPropertyName("tournamentCodeOfLastJoinedPeriod")]
    public string? TournamentCodeOfLastJoinedPeriod { get; set; }
}
