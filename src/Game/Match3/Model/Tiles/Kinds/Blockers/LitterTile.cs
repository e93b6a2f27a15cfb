/*
 * Litter tile that reports its current AdjacentHp as its number for the litter goal.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class LitterTile(TileSeed seed) : Tile(seed, TileSpeciality.Litter)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Litters, GetParam(TileParamEnum.AdjacentHp)));
}
