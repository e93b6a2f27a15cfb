/*
 * Layered flower pot that counts towards two goals, its own and the background grass it spawns.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Tiles.Kinds.Blockers;

public sealed class FlowerPotTile(TileSeed seed) : Tile(seed, TileSpeciality.FlowerPot)
{
    public const int FlowerPotPurpleGrassSpawnCount = 9;

    /// <summary>
    /// The grass pair stays at 9 however many layers are left.
    /// </summary>
    public override AssistPairs GetAssistState() => new(
        new AssistPair(GoalType.FlowerPot, GetParam(TileParamEnum.FlowerPotLayerCount)),
        new AssistPair(GoalType.Backgrounds, FlowerPotPurpleGrassSpawnCount));

    public override void AddMandatoryParamsTile()
    {
        // A pot without a layer is logged and given two, unlike the egg, which gets one.
        if (GetParam(TileParamEnum.FlowerPotLayerCount) < 1)
        {
            QzvDebug.LogError(LogCat.Match3, "Spawned flower pot tile doesn't have flower pot layer parameter!");
            SetParam(TileParamEnum.FlowerPotLayerCount, 2);
        }

        base.AddMandatoryParamsTile();
    }
}
