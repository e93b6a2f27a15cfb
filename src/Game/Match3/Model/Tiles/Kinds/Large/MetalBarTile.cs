using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class MetalBarTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : BarTile(id, asset, origin, kind, parameters, TileSpeciality.MetalBar)
{
    protected override TileParamEnum BarOrientation => TileParamEnum.MetalBarOrientation;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.MetalBar, GetParam(TileParamEnum.AdjacentHp)));
}
