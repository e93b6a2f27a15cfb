using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class LitterTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Litter)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Litters, GetParam(TileParamEnum.AdjacentHp)));
}
