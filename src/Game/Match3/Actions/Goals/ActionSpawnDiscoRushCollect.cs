/*
 * Starts the collect effect from one cell, or from the tile views of two cells if a second is
 * given. The action occupies no cells, so it waits for all earlier actions and finishes in the
 * same `Execute` call that starts it.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Goals;

/// <summary>Shows what a colour bomb, or two together, brings in for a race.</summary>
public sealed class ActionSpawnDiscoRushCollect(
    Coords first,
    float totalDuration,
    int countOfTilesToDestroy,
    Coords? second = null) : Match3ActionBase
{
    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (second is not { } other)
        {
            proxy.FXRenderer.SpawnDiscoRushCollect(first, totalDuration, countOfTilesToDestroy);
            return;
        }

        proxy.FXRenderer.SpawnDiscoRushCollect(
            proxy.TileController.GetTileViewByCoord(first),
            proxy.TileController.GetTileViewByCoord(other),
            totalDuration,
            countOfTilesToDestroy);
    }
}
