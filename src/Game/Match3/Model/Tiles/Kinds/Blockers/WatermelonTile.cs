using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class WatermelonTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Watermelon)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Watermelon, GetParam(TileParamEnum.AdjacentHp)));

    public override void AddMandatoryParamsTile()
    {
        if (GetParam(TileParamEnum.AdjacentHp) < 1)
            SetParam(TileParamEnum.AdjacentHp, 1);

        base.AddMandatoryParamsTile();
    }
}
