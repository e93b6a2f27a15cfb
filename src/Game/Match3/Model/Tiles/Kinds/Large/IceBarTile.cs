/*
 * A BarTile that reads its angle from IceBarOrientation and lists its remaining hit points as the
 * IceBar goal.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class IceBarTile(TileSeed seed) : BarTile(seed, TileSpeciality.IceBar)
{
    protected override TileParamEnum BarOrientation => TileParamEnum.IceBarOrientation;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.IceBar, GetParam(TileParamEnum.AdjacentHp)));
}
