/*
 * Reads a board through extension methods on Grid that list cells or tiles, count them or test
 * them. The methods with yield are lazy: they run while the caller pulls, so they see board
 * changes made in between, and the row, column and square tests stop at the first hit. Places
 * without a cell are skipped instead of raising an error. GetPrioritizedMatchingCells goes further
 * and runs the search for possible moves to rank its cells. The visitors at the end call back for
 * each cell or tile in index order or its reverse.
 */
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Model.Boards;

/// <summary>Finds cells and tiles of a board by neighbourhood, row, column, area and condition.</summary>
public static class GridQueries
{
    /// <summary>The neighbours in the order east, south, west, north.</summary>
    public static IEnumerable<Cell> GetAdjacentCells(this Grid grid, Coords coords)
    {
        Coords step = new(1, 0);
        for (int i = 0; i < 4; i++)
        {
            // A place at the edge yields fewer than four cells, so the position in the result does
            // not tell the direction.
            if (grid.TryGetCell(coords + step, out Cell? cell))
                yield return cell;

            step = step.Perp();
        }
    }

    /// <summary>The tiles of the nine cells around and including a place, row by row from below.</summary>
    public static IEnumerable<Tile> GetTilesAround(this Grid grid, Coords coords)
    {
        for (int y = coords.Y - 1; y <= coords.Y + 1; y++)
        {
            for (int x = coords.X - 1; x <= coords.X + 1; x++)
            {
                // Missing cells and cells without a tile both end up as null here and are left
                // out.
                if (grid.GetCell(new Coords(x, y))?.Tile is { } tile)
                    yield return tile;
            }
        }
    }

    public static IEnumerable<Cell> GetCellsInRow(this Grid grid, int y)
    {
        for (int x = 0; x < grid.Width; x++)
        {
            if (grid.TryGetCell(new Coords(x, y), out Cell? cell))
                yield return cell;
        }
    }

    public static IEnumerable<Cell> GetCellsInColl(this Grid grid, int x)
    {
        for (int y = 0; y < grid.Height; y++)
        {
            if (grid.TryGetCell(new Coords(x, y), out Cell? cell))
                yield return cell;
        }
    }

    /// <summary>The cells of a square around a place, column by column; an even side counts as the next odd one.</summary>
    public static IEnumerable<Cell> GetCellsInSquare(this Grid grid, Coords coords, int side)
    {
        // Integer division makes the reach: side 3 gives 1 and three columns, side 4 gives 2 and
        // five columns, side 0 or 1 gives only the centre.
        int half = side / 2;
        for (int x = coords.X - half; x <= coords.X + half; x++)
        {
            for (int y = coords.Y - half; y <= coords.Y + half; y++)
            {
                if (grid.TryGetCell(new Coords(x, y), out Cell? cell))
                    yield return cell;
            }
        }
    }

    /// <summary>Enumerates every cell once in random order. The order is drawn when enumeration starts.</summary>
    public static IEnumerable<Cell> GetCellsInRandomOrder(this Grid grid)
    {
        // Indices are shuffled instead of the cells, so the grid keeps its own order. The array is
        // sized once while the loop below reads the live count, so cells must not be added or
        // removed during the enumeration.
        int[] order = [.. Enumerable.Range(0, grid.Cells.Count)];
        order.DeterministicShuffle(0, order.Length);

        for (int i = 0; i < grid.Cells.Count; i++)
            yield return grid.Cells[order[i]];
    }

    public static bool DoesRowContain(this Grid grid, int y, Func<Cell, bool> predicate) => grid.GetCellsInRow(y).Any(predicate);

    /// <summary>
    /// The predicate is called only for cells with a tile. A lambda without a parameter type is
    /// ambiguous with the overload above if its body fits both Cell and Tile.
    /// </summary>
    public static bool DoesRowContain(this Grid grid, int y, Func<Tile, bool> predicate) =>
        grid.GetCellsInRow(y).Any(cell => cell.HasTile() && predicate(cell.Tile));

    public static bool DoesColumnContain(this Grid grid, int x, Func<Cell, bool> predicate) =>
        grid.GetCellsInColl(x).Any(predicate);

    public static bool DoesColumnContain(this Grid grid, int x, Func<Tile, bool> predicate) =>
        grid.GetCellsInColl(x).Any(cell => cell.HasTile() && predicate(cell.Tile));

    public static bool DoesSquareContain(this Grid grid, Coords coords, int side, Func<Cell, bool> predicate) =>
        grid.GetCellsInSquare(coords, side).Any(predicate);

    /// <summary>Whether there are drop items, or a place that collects them.</summary>
    public static bool HasDropItems(this Grid grid) => grid.Cells.Exists(static cell =>
        cell.IsAnyOf(CellState.Despawner) || cell.Tile is { Speciality: TileSpeciality.DropItem });

    public static bool HasAnyUndefinedTile(this Grid grid) => grid.IsAnyTile(static tile => tile.Kind == TileKinds.Undefined);

    /// <summary>
    /// Not the opposite of HasAnyUndefinedTile: a mixed board gives true for both, and a board
    /// without tiles gives false for both.
    /// </summary>
    public static bool HasAnyDefinedTile(this Grid grid) => grid.IsAnyTile(static tile => tile.Kind != TileKinds.Undefined);

    public static int CountAllTiles(this Grid grid, Func<Tile, bool> predicate)
    {
        int count = 0;
        foreach (Cell cell in grid.Cells)
        {
            if (cell.HasTile() && predicate(cell.Tile))
                count++;
        }

        return count;
    }

    public static bool IsAnyTile(this Grid grid, Func<Tile, bool> predicate)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.HasTile() && predicate(cell.Tile))
                return true;
        }

        return false;
    }

    /// <summary>The marked cells under the matches; one under two matches counts twice.</summary>
    public static int CountAssistMarkers(this Grid grid, IEnumerable<Match> matches)
    {
        int count = 0;
        foreach (Match match in matches)
        {
            foreach (Coords coords in match)
            {
                if (grid.TryGetCell(coords, out Cell? cell) && cell.IsAnyOf(CellState.AssistMarker))
                    count++;
            }
        }

        return count;
    }

    /// <summary>
    /// A place without a tile gives false for every kind, even for TileKinds.None.
    /// </summary>
    public static bool IsKindAt(this Grid grid, Coords coords, TileKinds kind) =>
        grid.GetCell(coords)?.Tile is { } tile && tile.Kind == kind;

    public static bool HasStateAt(this Grid grid, int x, int y, TileState state) =>
        grid.GetCell(new Coords(x, y))?.Tile is { } tile && tile.IsAnyOf(state);

    public static bool HasSpecAt(this Grid grid, Coords coords, TileSpeciality spec) =>
        grid.GetCell(coords)?.Tile is { } tile && tile.Speciality == spec;

    /// <summary>
    /// Needs a tile at both places. On failure the kind is None, but two tiles of kind None also
    /// succeed with that value, so callers should go by the returned bool.
    /// </summary>
    public static bool IsSameKind(this Grid grid, Coords first, Coords second, out TileKinds kind)
    {
        kind = TileKinds.None;
        if (grid.GetCell(first)?.Tile is not { } firstTile
            || grid.GetCell(second)?.Tile is not { } secondTile
            || firstTile.Kind != secondTile.Kind)
            return false;

        kind = firstTile.Kind;
        return true;
    }

    /// <summary>The area from the lowest to the highest coordinates of a colour; false when there is none of it.</summary>
    public static bool GetBoundingRect(this Grid grid, TileKinds kind, out Rectangle rect)
    {
        rect = Rectangle.Empty;
        List<Coords> places = [.. grid.Cells.Where(cell => cell.IsTileKind(kind)).Select(static cell => cell.Coords)];
        if (places.Count == 0)
            return false;

        // The highest coordinates become the right and bottom edges, so the size is the difference
        // and not the number of cells. Tiles from x 2 to x 5 give width 3, and a single tile gives
        // width 0. Rectangle.Contains leaves out the cells on those far edges, while Bordered
        // includes them.
        rect = Rectangle.Create(
            places.Min(static place => place.X),
            places.Min(static place => place.Y),
            places.Max(static place => place.X),
            places.Max(static place => place.Y));
        return true;
    }

    /// <summary>Returns the colours of plain tiles, most frequent first. Ties keep the order in which they were found.</summary>
    public static List<TileKinds> GetTopTileKinds(this Grid grid, bool checkIfColorBombTargetable)
    {
        List<(TileKinds Kind, int Count)> counts = new((int)TileKinds.COUNT);
        foreach (Cell cell in grid.Cells)
        {
            // The null-forgiving access below relies on IsSimple being false for a missing tile.
            if (!cell.Tile.IsSimple() || (checkIfColorBombTargetable && !cell.IsColorBombTargetable()))
                continue;

            TileKinds kind = cell.Tile!.Kind;
            int index = counts.FindIndex(entry => entry.Kind == kind);
            if (index < 0)
                counts.Add((kind, 1));
            else
                counts[index] = (kind, counts[index].Count + 1);
        }

        // OrderByDescending is a stable sort, which is what keeps ties in order; List.Sort would
        // not promise that. Kinds found as A 3, B 5, C 3 come out as B, A, C.
        return [.. counts.OrderByDescending(static entry => entry.Count).Select(static entry => entry.Kind)];
    }

    /// <summary>The cells that meet a condition, in random order, those that no move needs for its match first.</summary>
    public static List<Cell> GetPrioritizedMatchingCells(this Grid grid, Func<Cell, bool> predicate)
    {
        // Collects the coordinates involved in any possible move that has matches, so that a cell
        // needed by several moves is held once.
        CoordsSet neededCoords = new();
        foreach (PossibleMove move in SearchMatchesSystem.SearchForAllPossibleMoves(grid))
        {
            if (move.Matches is not null)
                neededCoords.UnionWith(move.GetAllInvolvedCoords());
        }

        List<Cell> freeCells = [];
        List<Cell> neededCells = [];
        foreach (Cell cell in grid.Cells)
        {
            if (predicate(cell))
                (neededCoords.Contains(cell.Coords) ? neededCells : freeCells).Add(cell);
        }

        // Each group is shuffled by itself before they are joined. One shuffle of the joined list
        // would mix needed cells in among the free ones.
        freeCells.DeterministicShuffle();
        neededCells.DeterministicShuffle();
        freeCells.AddRange(neededCells);
        return freeCells;
    }

    public static void ForEachCell(this Grid grid, Action<Cell> action)
    {
        // The count is taken once, so cells that the action appends are not visited, and an action
        // that removes cells would make the index run past the end.
        int count = grid.Cells.Count;
        for (int i = 0; i < count; i++)
            action(grid.Cells[i]);
    }

    public static void ForEachCellReverse(this Grid grid, Action<Cell> action)
    {
        // Going down keeps the remaining indices valid even if the action removes the current
        // cell.
        for (int i = grid.Cells.Count - 1; i >= 0; i--)
            action(grid.Cells[i]);
    }

    /// <summary>Visits the cells until the function returns true.</summary>
    public static void ForEachCellWithBreak(this Grid grid, Func<Cell, bool> function)
    {
        int count = grid.Cells.Count;
        for (int i = 0; i < count; i++)
        {
            if (function(grid.Cells[i]))
                return;
        }
    }

    public static void ForeachTile(this Grid grid, Action<Tile, Coords> action)
    {
        int count = grid.Cells.Count;
        for (int i = 0; i < count; i++)
        {
            // The tile is read just before its own call, so a change that an earlier action made
            // to a later cell is seen.
            if (grid.Cells[i].Tile is { } tile)
                action(tile, grid.Cells[i].Coords);
        }
    }
}
