/*
 * Watermelon that reports AdjacentHp for its goal.
 */
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class WatermelonTile(TileSeed seed) : Tile(seed, TileSpeciality.Watermelon)
{
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Watermelon, GetParam(TileParamEnum.AdjacentHp)));

    public override void AddMandatoryParamsTile()
    {
        // Silently raises a missing or lower count to 1, so the melon starts with a hit to take.
        if (GetParam(TileParamEnum.AdjacentHp) < 1)
            SetParam(TileParamEnum.AdjacentHp, 1);

        base.AddMandatoryParamsTile();
    }
}
