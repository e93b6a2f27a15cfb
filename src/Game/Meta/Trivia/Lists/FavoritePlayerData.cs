using Tilewind.Backend.Records.Players;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>One favourite or suggested player as the list shows them.</summary>
/// <param name="challengesPlayed">How many challenges the local player has sent to this one.</param>
public sealed class FavoritePlayerData(BCPlayerProfileData profile, int challengesPlayed, bool favorite)
{
    public BCPlayerProfileData Profile { get; } = profile;

    public int ChallengesPlayed { get; } = challengesPlayed;

    public bool Favorite { get; set; } = favorite;

    public string PlayerUid => Profile.UserId ?? "";
}
