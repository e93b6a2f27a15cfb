using Tilewind.Meta.GameEvents.SideMaps;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Measures the bot's win rate on the hardest level of the side maps.</summary>
public sealed class SideLevelWins : LevelWins
{
    public override string Name => "side-level-wins-percent";

    protected override bool IsMeasured(string? locationUid) => locationUid is SideMapPacks.Isles or SideMapPacks.Voyage;
}
