/*
 * Starts the collect effect through one of two FXRenderer overloads, chosen by whether a second
 * cell was given.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>Shows what a colour bomb, or two together, brings in for a race.</summary>
public sealed class ActionSpawnDiscoRushCollect(
    Coords first,
    float totalDuration,
    int countOfTilesToDestroy,
    Coords? second = null) : Match3ActionBase
{
    private readonly Coords _first = first;
    /// <summary>
    /// Null selects the effect for a single bomb.
    /// </summary>
    private readonly Coords? _second = second;
    private readonly float _totalDuration = totalDuration;
    private readonly int _countOfTilesToDestroy = countOfTilesToDestroy;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (_second is not { } second)
        {
            proxy.FXRenderer.SpawnDiscoRushCollect(_first, _totalDuration, _countOfTilesToDestroy);
            return;
        }

        // This overload takes tile views instead of coords. They are looked up at playback, so
        // they are the views on the two cells at that moment, not when the action was created.
        proxy.FXRenderer.SpawnDiscoRushCollect(
            proxy.TileController.GetTileViewByCoord(_first),
            proxy.TileController.GetTileViewByCoord(second),
            _totalDuration,
            _countOfTilesToDestroy);
    }
}
