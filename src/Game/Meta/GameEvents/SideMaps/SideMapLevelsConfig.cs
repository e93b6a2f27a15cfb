namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>A set of levels, in the order of the first pass.</summary>
public sealed record SideMapLevelsConfig(string Name, IReadOnlyList<SideMapLevelConfig> Levels);
