/*
 * Jellyfish tile whose assist state is a single pair: the jellyfish goal with the current
 * AdjacentHp as its number.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles;

public sealed class JellyFishTIle(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.JellyFish)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.JellyFish, GetParam(TileParamEnum.AdjacentHp)));
}
