namespace Tilewind.LocalServer.Players;

/// <summary>The public profile of a human or computer player.</summary>
/// <param name="Avatar">A picture address or the name of a built-in avatar.</param>
public sealed record PublicPlayer(string Id, string? Name, string? Avatar, PlayerSummary Summary)
{
    public string? Country => Summary.Country;

    public int Trophies => Summary.Trophies;
}
