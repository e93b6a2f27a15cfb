using System.Runtime.InteropServices;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Settling;

/// <summary>Lets tiles fall and slide, one cell a sub-turn.</summary>
public sealed partial class SettleTilesSystem
{
    private readonly List<Coords> _settledTiles = new(Grid.MaxDimensionX * Grid.MaxDimensionY);
    private readonly HashSet<int> _freezeLocks = [];
    private readonly MatchSet _foundMatches = new();

    /// <summary>Holds all tiles still until the lock is removed.</summary>
    public void AddFreezeLock(int lockId) => _freezeLocks.Add(lockId);

    public void RemoveFreezeLock(int lockId) => _freezeLocks.Remove(lockId);

    /// <summary>Locks stay: a hit of a later simulation may remove them.</summary>
    public void Clear()
    {
    }

    /// <summary>Moves every tile that can fall by one cell; true when one that was falling has come to rest.</summary>
    public bool SettleOneTurn(
        Grid grid,
        TileHitReactionHandler reactionHandler,
        RouteMap cellsAndDirections,
        IRootSimulationHandler handler,
        out bool isTileMoved,
        out bool isTileFrozen)
    {
        isTileMoved = false;
        isTileFrozen = _freezeLocks.Count > 0;
        if (isTileFrozen)
            return false;

        _settledTiles.Clear();
        SortByRowBoostsFirst(grid.Cells);

        for (int i = 0; i < grid.Cells.Count; i++)
        {
            Cell cell = grid.Cells[i];
            if (cell.Tile is { } tile && tile.IsNoneOf(TileState.ZeroGravity))
                isTileMoved |= SettleTile(grid, reactionHandler, cellsAndDirections, handler, cell, tile);
        }

        FilterSettledTiles(grid, _settledTiles);
        return _settledTiles.Count > 0;
    }

    /// <summary>Drops the tiles that rest on a match, which is about to give way, and all above them.</summary>
    public void FilterSettledTiles(Grid grid, List<Coords> settleCoords)
    {
        if (settleCoords.Count == 0)
            return;

        Span<int> firstRowToDrop = stackalloc int[Grid.MaxDimensionX];
        firstRowToDrop.Fill(Grid.MaxDimensionY);

        foreach (Coords coords in settleCoords)
        {
            if (coords.Y < firstRowToDrop[coords.X]
                && grid.TryGetCell(new Coords(coords.X, coords.Y - 1), out Cell? below)
                && IsMatched(grid, below))
                firstRowToDrop[coords.X] = coords.Y;
        }

        int kept = 0;
        for (int i = 0; i < settleCoords.Count; i++)
        {
            Coords coords = settleCoords[i];
            if (coords.Y < firstRowToDrop[coords.X])
                settleCoords[kept++] = coords;
        }

        settleCoords.RemoveRange(kept, settleCoords.Count - kept);
    }

    // The order decides which tile moves first into a free cell. It depends on the board alone, so that a replay that starts
    // from a stored board goes the same way.
    private static void SortByRowBoostsFirst(List<Cell> cells)
    {
        Span<Cell> span = CollectionsMarshal.AsSpan(cells);
        for (int i = 1; i < span.Length; i++)
        {
            Cell cell = span[i];
            int key = SortKey(cell);
            int place = i;
            for (; place > 0 && SortKey(span[place - 1]) > key; place--)
                span[place] = span[place - 1];

            span[place] = cell;
        }
    }

    private static int SortKey(Cell cell) =>
        (((cell.Coords.Y * 2) + cell.SpecialOrder) * Grid.MaxDimensionX) + cell.Coords.X;

    private static void RemoveCollectedDropItem(
        Grid grid,
        TileHitReactionHandler reactionHandler,
        IRootSimulationHandler handler,
        Cell cell,
        Tile tile)
    {
        reactionHandler.RegisterTileShouldReactOnDie(grid, handler, hitWaitParams: null, cell.Coords, tile);
        cell.HardRemoveTile(busyTime: 0, hitWaitParams: null);
        handler.AddAction(new ActionVisualizeTileDestroy(cell.Coords, tile));

        if (tile.IsAnyOf(TileState.InTransition))
            handler.FinalHandleMovementAction(tile, cell.Coords);

        handler.AddAction(new ActionRemoveTile(cell.Coords, tile));
    }

    private bool IsMatched(Grid grid, Cell cell)
    {
        _foundMatches.Clear();
        SearchMatchesSystem.FindMatchForCell(grid, cell, _foundMatches);
        return _foundMatches.Count > 0;
    }

    private bool SettleTile(
        Grid grid,
        TileHitReactionHandler reactionHandler,
        RouteMap cellsAndDirections,
        IRootSimulationHandler handler,
        Cell cell,
        Tile tile)
    {
        if (tile.Speciality == TileSpeciality.DropItem && cell.IsAnyOf(CellState.Despawner))
        {
            RemoveCollectedDropItem(grid, reactionHandler, handler, cell, tile);
            return true;
        }

        Path path = cellsAndDirections[cell.Coords];
        if (path.State == PathState.Normal && TryMove(grid, cellsAndDirections, handler, cell, path))
            return true;

        if (tile.IsAnyOf(TileState.InTransition))
        {
            handler.FinalHandleMovementAction(tile, cell.Coords);
            _settledTiles.Add(cell.Coords);
        }

        return false;
    }
}
