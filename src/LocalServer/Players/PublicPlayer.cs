namespace Tilewind.LocalServer.Players;

/// <summary>What everybody may know of a player, human or not.</summary>
/// <param name="Avatar">A picture address or the name of a built-in avatar.</param>
public sealed record PublicPlayer(string Id, string? Name, string? Avatar, PlayerSummary Summary)
{
    public string? Country => Summary.Country;

    public int Trophies => Summary.Trophies;
}
