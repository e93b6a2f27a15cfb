/*
 * Sticker tile that reports its current AdjacentHp as its number for the sticker goal.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class StickerTile(TileSeed seed) : Tile(seed, TileSpeciality.Sticker)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Stickers, GetParam(TileParamEnum.AdjacentHp)));
}
