/*
 * A layered tile whose assist state lists its remaining hit points as Bush and a fixed 16
 * Backgrounds, whatever its hit points.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class BushTile(TileSeed seed) : LayeredTile(seed, TileSpeciality.Bush)
{
    public const int BushGrassSpawnCount = 16;

    public override AssistPairs GetAssistState() => new(
        new AssistPair(GoalType.Bush, GetParam(TileParamEnum.AdjacentHp)),
        new AssistPair(GoalType.Backgrounds, BushGrassSpawnCount));
}
