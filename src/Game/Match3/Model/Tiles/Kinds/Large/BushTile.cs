using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class BushTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : LayeredTile(id, asset, origin, kind, parameters, TileSpeciality.Bush)
{
    public const int BushGrassSpawnCount = 16;

    public override AssistPairs GetAssistState() => new(
        new AssistPair(GoalType.Bush, GetParam(TileParamEnum.AdjacentHp)),
        new AssistPair(GoalType.Backgrounds, BushGrassSpawnCount));
}
