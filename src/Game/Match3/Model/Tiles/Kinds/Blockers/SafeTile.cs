using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class SafeTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : LayeredTile(id, asset, origin, kind, parameters, TileSpeciality.Safe)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Safe, GetParam(TileParamEnum.AdjacentHp)));
}
