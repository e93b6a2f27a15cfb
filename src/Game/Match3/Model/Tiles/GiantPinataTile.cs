/*
 * Layered tile whose assist state is a single pair: the giant pinata goal with the current
 * AdjacentHp as its number.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class GiantPinataTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : LayeredTile(id, asset, origin, kind, parameters, TileSpeciality.GiantPinata)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.GiantPinata, GetParam(TileParamEnum.AdjacentHp)));
}
