/*
 * A BarTile that reads its angle from MetalBarOrientation and lists its remaining hit points as
 * the MetalBar goal.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class MetalBarTile(TileSeed seed) : BarTile(seed, TileSpeciality.MetalBar)
{
    protected override TileParamEnum BarOrientation => TileParamEnum.MetalBarOrientation;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.MetalBar, GetParam(TileParamEnum.AdjacentHp)));
}
