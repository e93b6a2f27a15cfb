/*
 * Scarab tile whose assist state is a single pair: the golden scarab goal with the current
 * AdjacentHp as its number.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class GoldenScarabTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.GoldenScarab)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.GoldenScarab, GetParam(TileParamEnum.AdjacentHp)));
}
