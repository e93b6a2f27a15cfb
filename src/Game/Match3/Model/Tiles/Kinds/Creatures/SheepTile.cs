using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Creatures;

public sealed class SheepTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Sheep)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Sheep, GetParam(TileParamEnum.AdjacentHp)));
}
