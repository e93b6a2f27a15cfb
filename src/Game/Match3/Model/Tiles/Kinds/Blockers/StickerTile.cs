using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class StickerTile(int id, TileAsset asset, TileOrigin origin, TileKinds kind, List<TileParam>? parameters)
    : Tile(id, asset, origin, kind, parameters, TileSpeciality.Sticker)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Stickers, GetParam(TileParamEnum.AdjacentHp)));
}
