/*
 * Layered safe that reports its current AdjacentHp as its number for the safe goal.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class SafeTile(TileSeed seed) : LayeredTile(seed, TileSpeciality.Safe)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Safe, GetParam(TileParamEnum.AdjacentHp)));
}
