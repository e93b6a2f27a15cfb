using Engine.Motion;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Flights;

/// <summary>Spends a move that is left on a comet, which turns a tile into a booster.</summary>
public sealed class ActionComet : Match3ActionBase
{
    private readonly Coords _targetCoords;

    public ActionComet(Coords targetCoords)
    {
        _targetCoords = targetCoords;
        AffectedCoords.Add(targetCoords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.FXRenderer.SpawnComet(_targetCoords, proxy.Settings.TimeForComet);
        WaitingForCompletion = true;

        Tweens.Delay(proxy.Settings.TimeBetweenComets, () =>
        {
            ReleaseAllCoords();
            WaitingForCompletion = false;
        });

        proxy.Delay(proxy.Settings.TimeForComet, () => ShowBooster(grid, proxy));
    }

    /// <summary>Sets the move counter to the value that it would have after the comet's flight.</summary>
    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (!ExecutionStarted)
            proxy.FXRenderer.ReduceOneTurn();
    }

    private void ShowBooster(Grid grid, PlaySimulationActionProxy proxy)
    {
        proxy.GridController.MoveGlassBehind(_targetCoords);
        if (proxy.TileController.GetTileViewByCoord(_targetCoords) is { } view)
            proxy.TileController.ForceUpdateTileView(grid, view);
    }
}
