/*
 * A Sheep tile whose assist goal asks for as many points as AdjacentHp holds.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class SheepTile(TileSeed seed) : Tile(seed, TileSpeciality.Sheep)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Sheep, GetParam(TileParamEnum.AdjacentHp)));
}
