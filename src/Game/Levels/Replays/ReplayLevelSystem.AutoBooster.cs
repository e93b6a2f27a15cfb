using Tilewind.Match3.Model;

namespace Tilewind.Levels.Replays;

public sealed partial class ReplayLevelSystem
{
    /// <summary>A special tile and the cell where it was placed.</summary>
    public readonly record struct AutoBooster(AutoBoosterType Type, Coords Pos);
}
