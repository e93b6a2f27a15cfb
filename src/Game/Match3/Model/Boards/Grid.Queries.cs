using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

// Finds cells and tiles by neighbourhood, row, column and area.
public sealed partial class Grid
{
    /// <summary>The neighbours in the order east, south, west, north.</summary>
    public IEnumerable<Cell> GetAdjacentCells(Coords coords)
    {
        Coords step = new(1, 0);
        for (int i = 0; i < 4; i++)
        {
            if (TryGetCell(coords + step, out Cell? cell))
                yield return cell;

            step = step.Perp();
        }
    }

    /// <summary>The tiles of the nine cells around and including a place, row by row from below.</summary>
    public IEnumerable<Tile> GetTilesAround(Coords coords)
    {
        for (int y = coords.Y - 1; y <= coords.Y + 1; y++)
        {
            for (int x = coords.X - 1; x <= coords.X + 1; x++)
            {
                if (GetCell(new Coords(x, y))?.Tile is { } tile)
                    yield return tile;
            }
        }
    }

    public IEnumerable<Cell> GetCellsInRow(int y)
    {
        for (int x = 0; x < Width; x++)
        {
            if (TryGetCell(new Coords(x, y), out Cell? cell))
                yield return cell;
        }
    }

    public IEnumerable<Cell> GetCellsInColl(int x)
    {
        for (int y = 0; y < Height; y++)
        {
            if (TryGetCell(new Coords(x, y), out Cell? cell))
                yield return cell;
        }
    }

    /// <summary>The cells of a square around a place, column by column; an even side counts as the next odd one.</summary>
    public IEnumerable<Cell> GetCellsInSquare(Coords coords, int side)
    {
        int half = side / 2;
        for (int x = coords.X - half; x <= coords.X + half; x++)
        {
            for (int y = coords.Y - half; y <= coords.Y + half; y++)
            {
                if (TryGetCell(new Coords(x, y), out Cell? cell))
                    yield return cell;
            }
        }
    }

    /// <summary>Enumerates every cell once in random order. The order is drawn when enumeration starts.</summary>
    public IEnumerable<Cell> GetCellsInRandomOrder()
    {
        int[] order = [.. Enumerable.Range(0, Cells.Count)];
        order.DeterministicShuffle(0, order.Length);

        for (int i = 0; i < Cells.Count; i++)
            yield return Cells[order[i]];
    }

    public bool DoesRowContain(int y, Func<Cell, bool> predicate) => GetCellsInRow(y).Any(predicate);

    public bool DoesRowContain(int y, Func<Tile, bool> predicate) =>
        GetCellsInRow(y).Any(cell => cell.HasTile() && predicate(cell.Tile));

    public bool DoesColumnContain(int x, Func<Cell, bool> predicate) => GetCellsInColl(x).Any(predicate);

    public bool DoesColumnContain(int x, Func<Tile, bool> predicate) =>
        GetCellsInColl(x).Any(cell => cell.HasTile() && predicate(cell.Tile));

    public bool DoesSquareContain(Coords coords, int side, Func<Cell, bool> predicate) =>
        GetCellsInSquare(coords, side).Any(predicate);

    /// <summary>Whether there are drop items, or a place that collects them.</summary>
    public bool HasDropItems() => Cells.Exists(static cell =>
        cell.IsAnyOf(CellState.Despawner) || cell.Tile is { Speciality: TileSpeciality.DropItem });

    public bool HasAnyUndefinedTile() => IsAnyTile(static tile => tile.Kind == TileKinds.Undefined);

    public bool HasAnyDefinedTile() => IsAnyTile(static tile => tile.Kind != TileKinds.Undefined);

    public int CountAllTiles(Func<Tile, bool> predicate)
    {
        int count = 0;
        foreach (Cell cell in Cells)
        {
            if (cell.HasTile() && predicate(cell.Tile))
                count++;
        }

        return count;
    }

    public bool IsAnyTile(Func<Tile, bool> predicate)
    {
        foreach (Cell cell in Cells)
        {
            if (cell.HasTile() && predicate(cell.Tile))
                return true;
        }

        return false;
    }

    /// <summary>The marked cells under the matches; one under two matches counts twice.</summary>
    public int CountAssistMarkers(IEnumerable<Match> matches)
    {
        int count = 0;
        foreach (Match match in matches)
        {
            foreach (Coords coords in match)
            {
                if (TryGetCell(coords, out Cell? cell) && cell.IsAnyOf(CellState.AssistMarker))
                    count++;
            }
        }

        return count;
    }

    public bool IsKindAt(Coords coords, TileKinds kind) => GetCell(coords)?.Tile is { } tile && tile.Kind == kind;

    public bool HasStateAt(int x, int y, TileState state) =>
        GetCell(new Coords(x, y))?.Tile is { } tile && tile.IsAnyOf(state);

    public bool HasSpecAt(Coords coords, TileSpeciality spec) =>
        GetCell(coords)?.Tile is { } tile && tile.Speciality == spec;

    public bool IsSameKind(Coords first, Coords second, out TileKinds kind)
    {
        kind = TileKinds.None;
        if (GetCell(first)?.Tile is not { } firstTile
            || GetCell(second)?.Tile is not { } secondTile
            || firstTile.Kind != secondTile.Kind)
            return false;

        kind = firstTile.Kind;
        return true;
    }

    /// <summary>The area from the lowest to the highest coordinates of a colour; false when there is none of it.</summary>
    public bool GetBoundingRect(TileKinds kind, out Rectangle rect)
    {
        rect = Rectangle.Empty;
        List<Coords> places = [.. Cells.Where(cell => cell.IsTileKind(kind)).Select(static cell => cell.Coords)];
        if (places.Count == 0)
            return false;

        rect = Rectangle.Create(
            places.Min(static place => place.X),
            places.Min(static place => place.Y),
            places.Max(static place => place.X),
            places.Max(static place => place.Y));
        return true;
    }

    /// <summary>Returns the colours of plain tiles, most frequent first. Ties keep the order in which they were found.</summary>
    public List<TileKinds> GetTopTileKinds(bool checkIfColorBombTargetable)
    {
        List<(TileKinds Kind, int Count)> counts = new((int)TileKinds.COUNT);
        foreach (Cell cell in Cells)
        {
            if (!cell.Tile.IsSimple() || (checkIfColorBombTargetable && !cell.IsColorBombTargetable()))
                continue;

            TileKinds kind = cell.Tile!.Kind;
            int index = counts.FindIndex(entry => entry.Kind == kind);
            if (index < 0)
                counts.Add((kind, 1));
            else
                counts[index] = (kind, counts[index].Count + 1);
        }

        return [.. counts.OrderByDescending(static entry => entry.Count).Select(static entry => entry.Kind)];
    }
}
