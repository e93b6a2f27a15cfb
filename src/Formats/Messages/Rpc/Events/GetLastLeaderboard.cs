using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc.Events;

/// <summary>Fetches the final leaderboard of an event.</summary>
[Message]
public partial class GetLastLeaderboard : CommandBase
{
    [Field(1)] public string? EventUid { get; set; }
    [Field(2)] public string? League { get; set; }

    // Answer
    [Field(100)] public List<PlayerEventLeaderboardDto>? Users { get; set; }
}
