/*
 * Egg protected by layers that releases one bird, set up through its spawn parameters.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class EggTile(TileSeed seed) : Tile(seed, TileSpeciality.Egg)
{
    public const int BirdSpawnCount = 1;

    /// <summary>
    /// Counts the layers and then the bird itself: two layers give 2 + 1 = 3.
    /// </summary>
    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Bird, GetParam(TileParamEnum.EggLayerCount) + BirdSpawnCount));

    public override void AddMandatoryParamsTile()
    {
        // An egg needs at least one layer, so a missing or lower count is logged and raised to 1.
        if (GetParam(TileParamEnum.EggLayerCount) < 1)
        {
            QzvDebug.LogError(LogCat.Match3, "Spawned egg tile doesn't have egg layer parameter!");
            SetParam(TileParamEnum.EggLayerCount, 1);
        }

        SetParam(TileParamEnum.TileToSpawnFromReaction, (int)TileAsset.Bird);
        SetParam(TileParamEnum.TileCreateCountForReaction, BirdSpawnCount);
        base.AddMandatoryParamsTile();
    }
}
