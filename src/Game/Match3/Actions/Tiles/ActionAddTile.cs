/*
 * Places its own clone of a tile on a cell, provided that the cell exists and is empty. ModifyGrid
 * decides this for both ways of running; InitialExecution also shows the tile and tells the goal
 * panel, but only after a successful placement.
 */
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Puts a new tile on an empty cell.</summary>
public sealed class ActionAddTile : Match3ActionBase
{
    private readonly Tile _tile;
    private readonly Coords _start;

    public ActionAddTile(Coords start, Tile tile)
    {
        _start = start;
        _tile = tile.Clone();
        AffectedCoords.Add(start);
    }

    /// <summary>Whether a goal of the level has grown by the tile.</summary>
    public bool IsCounted { get; init; }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (ModifyGrid(grid) is { } cell)
        {
            proxy.TileController.ShowAtRest(cell, _tile);
            if (IsCounted)
                proxy.GoalPanel.OnTileCreated(_tile);
        }

        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    private Cell? ModifyGrid(Grid grid)
    {
        // An occupied cell is left alone, so running this again while the tile is still there
        // changes nothing.
        if (!grid.TryGetCell(_start, out Cell? cell) || cell.HasTile())
            return null;

        cell.AddTile(_tile);
        // Keeps the count above the id of the placed tile: with a count of 10, id 12 raises it to
        // 13, while id 4 leaves it at 10.
        grid.TilesSpawnedCount = Math.Max(grid.TilesSpawnedCount, _tile.Id + 1);
        return cell;
    }
}
