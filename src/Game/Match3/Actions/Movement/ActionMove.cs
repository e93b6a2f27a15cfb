/*
 * Moves a tile from one cell to another in the shown grid, without touching its view. `CanExecute`
 * holds the step back until the tile is at its start and the end cell can take it, which keeps
 * consecutive steps in order. Both normal playback and a cut-short one go through `ModifyGrid`.
 */
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Movement;

/// <summary>One step of a falling tile on the shown board; its view follows by <see cref="ActionPerformTileMovement"/>.</summary>
public sealed class ActionMove : Match3ActionBase, IFreeFallTargetPriority
{
    private readonly Coords _start;
    private readonly Coords _end;
    private readonly int _tileId;

    public ActionMove(Coords start, Coords end, Tile tile)
    {
        _start = start;
        _end = end;
        _tileId = tile.Id;
        AffectedCoords.Add(start);
        AffectedCoords.Add(end);
    }

    int IFreeFallTargetPriority.TileId => _tileId;

    /// <summary>
    /// The end cell is the one that the tile enters, so it decides the order of arrival.
    /// </summary>
    Coords IFreeFallTargetPriority.Coords => _end;

    public override bool CanExecute(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (ExecutionStarted)
            return true;

        // With no view, the step runs only if the view was destroyed, so that its cells get
        // released. Otherwise it keeps waiting.
        if (proxy.TileController.GetExistingTileView(_tileId) is null)
            return proxy.TileController.IsTileViewDestroyed(_tileId);

        return grid.GetCell(_start)?.Tile?.Id == _tileId && grid.TryGetCell(_end, out Cell? end) && end.CanAcceptTile();
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    /// <summary>
    /// If the move was already made, the start no longer holds this tile, so only the release is
    /// repeated.
    /// </summary>
    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    protected override string GetMembersString() => $"tileId={_tileId} startCoord={_start} endCoord={_end}";

    private void ModifyGrid(Grid grid)
    {
        // The tile may have gone meanwhile, and then there is nothing to move.
        if (grid.TryGetCell(_start, out Cell? start)
            && grid.TryGetCell(_end, out Cell? end)
            && start.Tile is { } tile
            && tile.Id == _tileId)
        {
            end.AddTile(tile);
            start.HardRemoveTile(busyTime: 0, hitWaitParams: null);
        }

        // The release stands outside the check, so a tile that has gone cannot leave its two cells
        // occupied.
        ReleaseAllCoords();
    }
}
