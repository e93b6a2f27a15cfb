namespace Tilewind.Player;

/// <summary>What is needed to show a player's picture.</summary>
public readonly record struct AvatarInfo(string? AvatarUrl, string? Country);
