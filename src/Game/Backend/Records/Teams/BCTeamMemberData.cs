using Tilewind.Backend.Records.Players;

namespace Tilewind.Backend.Records.Teams;

/// <summary>One member of a backend group.</summary>
public sealed class BCTeamMemberData
{
    public string? playerName { get; set; }

    /// <summary>A picture address or the name of a built-in avatar.</summary>
    public string? pic { get; set; }

    /// <summary>"OWNER", "ADMIN", or anything else for a plain member.</summary>
    public string? role { get; set; }

    public BCSummaryFriendData? summaryFriendData { get; set; }
}
