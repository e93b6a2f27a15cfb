namespace Tilewind.Meta.Social.Teams;

/// <summary>The content of the team form.</summary>
/// <param name="Icon">A logo's uid.</param>
public sealed record TeamCreationData(string Name, string Description, TeamType TeamType, int RequiredLevel, string? Icon);
