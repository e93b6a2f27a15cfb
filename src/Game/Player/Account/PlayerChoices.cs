namespace Tilewind.Player.Account;

/// <summary>What the player can change while a login is under way or its answer waits.</summary>
internal sealed record PlayerChoices(string? Avatar, string? DisplayName, string? TeamUid)
{
    public static PlayerChoices Of(Profile profile) => new(profile.Avatar, profile.DisplayName, profile.CurrentTeam?.TeamUid);
}
