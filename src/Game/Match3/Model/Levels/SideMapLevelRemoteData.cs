using FBConfig;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Names the level of a side map that is to be loaded.</summary>
public sealed class SideMapLevelRemoteData(ProgressionLevelConfig config)
{
    public ProgressionLevelConfig Config { get; } = config;
}
