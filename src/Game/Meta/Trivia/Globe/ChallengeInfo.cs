using FBConfig;
using Tilewind.Player;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>A player who can be challenged, as the globe and the list of other players show them.</summary>
/// <param name="Country">The player's own, also if that has no place on the globe.</param>
/// <param name="PlayerRank">The player's trophies.</param>
/// <param name="ChallengeLocationConfig">Where the player shows on the globe.</param>
/// <param name="ChallengesPlayed">How many challenges the local player has sent to this one.</param>
public sealed record ChallengeInfo(
    string PlayerUid,
    string PlayerName,
    string? AvatarUrl,
    string Country,
    int PlayerRank,
    ChallengeLocationConfig ChallengeLocationConfig,
    int ChallengesPlayed)
{
    public bool Favorite { get; init; }

    public bool TeamMember { get; init; }

    /// <summary>True if the local player has a challenge with this one already.</summary>
    public bool AlreadyPlaying { get; init; }

    /// <summary>True if this player has as many challenges as one may have.</summary>
    public bool LimitReached { get; init; }

    public string LocationUid { get; } = ChallengeLocationConfig.Uid ?? "";

    public string GroupUid { get; } = ChallengeLocationConfig.GroupUid ?? "";

    public AvatarInfo Avatar => new(AvatarUrl, Country);
}
