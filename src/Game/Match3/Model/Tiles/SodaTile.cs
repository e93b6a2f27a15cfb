/*
 * Reports AdjacentHp to the assist as the bottles still held, in place of the layer goals that
 * Tile would list.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class SodaTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Soda)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.SodaBottle, GetParam(TileParamEnum.AdjacentHp)));
}
