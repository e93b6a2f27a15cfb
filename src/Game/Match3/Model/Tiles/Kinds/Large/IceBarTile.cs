using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class IceBarTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : BarTile(id, asset, origin, kind, parameters, TileSpeciality.IceBar)
{
    protected override TileParamEnum BarOrientation => TileParamEnum.IceBarOrientation;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.IceBar, GetParam(TileParamEnum.AdjacentHp)));
}
