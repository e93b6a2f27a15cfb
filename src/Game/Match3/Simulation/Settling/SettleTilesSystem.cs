using System.Runtime.InteropServices;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Reactions;

namespace Tilewind.Match3.Simulation.Settling;

/// <summary>Lets tiles fall and slide, one cell a sub-turn.</summary>
public sealed class SettleTilesSystem
{
    private readonly List<Coords> _settledTiles = new(Grid.MaxDimensionX * Grid.MaxDimensionY);
    private readonly HashSet<int> _freezeLocks = [];
    private readonly MatchSet _foundMatches = new();

    /// <summary>Holds all tiles still until the lock is removed.</summary>
    public void AddFreezeLock(int lockId) => _freezeLocks.Add(lockId);

    public void RemoveFreezeLock(int lockId) => _freezeLocks.Remove(lockId);

    /// <summary>Resets the system but keeps the freeze locks, which a hit of a later simulation may remove.</summary>
    public void Clear()
    {
    }

    /// <summary>Moves every tile that can fall by one cell; true when one that was falling has come to rest.</summary>
    public bool SettleOneTurn(
        SimulationContext context,
        RouteMap cellsAndDirections,
        out bool isTileMoved,
        out bool isTileFrozen)
    {
        isTileMoved = false;
        isTileFrozen = _freezeLocks.Count > 0;
        if (isTileFrozen)
            return false;

        Grid grid = context.Grid;
        _settledTiles.Clear();
        SortByRowBoostsFirst(grid.Cells);

        for (int i = 0; i < grid.Cells.Count; i++)
        {
            Cell cell = grid.Cells[i];
            if (cell.Tile is { } tile && tile.IsNoneOf(TileState.ZeroGravity))
                isTileMoved |= SettleTile(context, cellsAndDirections, cell, tile);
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

    private static void RemoveCollectedDropItem(SimulationContext context, Cell cell, Tile tile)
    {
        IRootSimulationHandler handler = context.Handler;
        context.ReactionHandler.RegisterTileShouldReactOnDie(context, new TileReactRecord(tile, cell.Coords));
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

    private bool SettleTile(SimulationContext context, RouteMap cellsAndDirections, Cell cell, Tile tile)
    {
        if (tile.Speciality == TileSpeciality.DropItem && cell.IsAnyOf(CellState.Despawner))
        {
            RemoveCollectedDropItem(context, cell, tile);
            return true;
        }

        Path path = cellsAndDirections[cell.Coords];
        if (path.State == PathState.Normal
            && !RestsOnThreeTiles(context.Grid, cell.Coords)
            && TryMove(context.Grid, cellsAndDirections, context.Handler, cell, path))
            return true;

        if (tile.IsAnyOf(TileState.InTransition))
        {
            context.Handler.FinalHandleMovementAction(tile, cell.Coords);
            _settledTiles.Add(cell.Coords);
        }

        return false;
    }

    /// <summary>Whether a tile above, or a spawner, is about to fill the column from a place on up.</summary>
    public static bool CheckIfColumnIsBusyByOtherTile(Coords startCoords, Grid grid)
    {
        Coords coords = startCoords;
        while (grid.TryGetCell(coords, out Cell? cell)
            && cell.IsNoneOf(CellState.NotAcceptingTiles)
            && !cell.HasMultiSizeCellReference()
            && !cell.HasAnyWall(CardinalDirections.S))
        {
            if (cell.Tile is { } tile)
                return tile.IsNoneOf(TileState.ZeroGravity);

            if (cell.IsAnyOf(CellState.Spawner))
                return true;

            if (cell.HasAnyWall(CardinalDirections.N))
                return false;

            coords = new Coords(coords.X, coords.Y + 1);
        }

        return false;
    }

    /// <summary>Moves the tile of a cell to a free one; false when that is taken or missing.</summary>
    public static bool CheckAndMoveUsingDirection(
        IRootSimulationHandler handler,
        Grid grid,
        Cell oldCell,
        Coords newCoords)
    {
        if (!grid.TryGetCell(newCoords, out Cell? newCell)
            || oldCell.Tile is not { } tile
            || tile.IsAnyOf(TileState.ZeroGravity)
            || !newCell.CanAcceptTile())
            return false;

        oldCell.SwapTileWith(newCell);
        handler.AddAction(new ActionMove(oldCell.Coords, newCoords, tile));
        handler.HandleMovementAction(tile, oldCell.Coords);
        return true;
    }

    /// <summary>Lets the tile of a cell slide aside, unless another tile is about to fall there.</summary>
    public static bool DiagMove(
        IRootSimulationHandler handler,
        CardinalDirections directions,
        Cell cell,
        Grid grid,
        CardinalDirections diagDir,
        RouteMap cellsAndDirections)
    {
        if ((directions & diagDir) == 0)
            return false;

        Coords landing = cell.Coords.GoDiagDirectionExtruded(grid, diagDir);
        if (!grid.TryGetCell(landing, out Cell? target) || !target.CanAcceptTile())
            return false;

        return (IsStuckDropItem(cell, cellsAndDirections) || !IsColumnFilling(cell, grid, diagDir))
            && CheckAndMoveUsingDirection(handler, grid, cell, landing);
    }

    private static bool TryMove(
        Grid grid,
        RouteMap cellsAndDirections,
        IRootSimulationHandler handler,
        Cell cell,
        Path path)
    {
        if (path.IsOpen(CardinalDirections.S))
        {
            Coords below = cell.Coords.GoSouthDirectionExtruded(grid, out _);
            if (CheckAndMoveUsingDirection(handler, grid, cell, below))
                return true;
        }

        CardinalDirections first = (CardinalDirections)cell.CellDir;
        CardinalDirections second = (CardinalDirections)cell.CellDir.Opposite();
        if (!DiagMove(handler, path.Directions, cell, grid, first, cellsAndDirections)
            && !DiagMove(handler, path.Directions, cell, grid, second, cellsAndDirections))
            return false;

        cell.SwitchCellDir();
        return true;
    }

    // True for most tiles in most sub-turns, and much cheaper than trying the three ways down.
    private static bool RestsOnThreeTiles(Grid grid, Coords coords)
    {
        for (int x = Math.Max(0, coords.X - 1); x <= Math.Min(grid.Width - 1, coords.X + 1); x++)
        {
            if (!grid.TryGetCell(new Coords(x, coords.Y - 1), out Cell? below)
                || below.Tile is null
                || below.IsAnyOf(CellState.Water | CellState.FlagEnd)
                || below.HasMultiSizeCellReference())
                return false;
        }

        return true;
    }

    // A drop item must get out, so it does not wait for its turn.
    private static bool IsStuckDropItem(Cell cell, RouteMap cellsAndDirections)
    {
        if (cell.Tile is not { Speciality: TileSpeciality.DropItem })
            return false;

        Coords below = new(cell.Coords.X, cell.Coords.Y - 1);
        return !cellsAndDirections.Contains(below) || cellsAndDirections[below].State == PathState.Blocked;
    }

    private static bool IsColumnFilling(Cell cell, Grid grid, CardinalDirections diagDir)
    {
        Coords diagonal = cell.Coords.GoSingleCardinalDirection(diagDir);
        return CheckIfColumnIsBusyByOtherTile(diagonal.GoNorthDirectionExtruded(grid), grid);
    }
}
