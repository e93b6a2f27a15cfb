/*
 * Box tile whose assist state is a single pair: the dynamite stick goal with the current
 * AdjacentHp as its number.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class DynamiteBoxTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.DynamiteBox)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.DynamiteStick, GetParam(TileParamEnum.AdjacentHp)));
}
