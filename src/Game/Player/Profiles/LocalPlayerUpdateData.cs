namespace Tilewind.Player.Profiles;

/// <summary>The player's progress, as the leaderboards show it in the player's own row.</summary>
public readonly record struct LocalPlayerUpdateData(string? LastLocation, string? HighestLevel, int Trophies);
