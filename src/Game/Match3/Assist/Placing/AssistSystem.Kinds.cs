using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Assist.Placing;

// Narrows down the colours that an undefined tile may take.
public sealed partial class AssistSystem
{
    /// <summary>East, south, west and north.</summary>
    private static readonly Coords[] s_sides = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    private readonly int[] _tileKindCountCache = new int[(int)TileKinds.COUNT];

    /// <summary>Gives the undefined tiles of one board the colours that they have on another.</summary>
    private static void CopyDefinitions(Grid source, Grid destination, IRootSimulationHandler? handler)
    {
        foreach (Cell cell in destination.Cells)
        {
            if (!IsUndefined(cell))
                continue;

            if (source.GetCell(cell.Coords)?.Tile is not { } definedTile || !definedTile.Kind.IsColored())
            {
                QzvDebug.LogError(LogCat.Match3, "Not colored tile is spawned during definition");
                continue;
            }

            cell.Tile!.Kind = definedTile.Kind;
            handler?.OnTileKindDefined(definedTile.Id, definedTile.Kind);
        }
    }

    /// <summary>Takes out the colours with which the tile could be swapped into a match.</summary>
    private void RemoveTileKindsWithMove(Grid grid, Cell cell)
    {
        Tile tile = cell.Tile!;
        for (int i = _tileKindsBag.Count - 1; i >= 0; i--)
        {
            tile.Kind = _tileKindsBag.Item(i);
            if (HasSimpleMove(grid, cell))
                _tileKindsBag.Remove(tile.Kind);
        }

        tile.Kind = TileKinds.Undefined;
    }

    private static bool HasSimpleMove(Grid grid, Cell cell)
    {
        foreach (Coords side in s_sides)
        {
            if (grid.TryGetCell(cell.Coords + side, out Cell? neighbour)
                && SearchMatchesSystem.TryFindPossibleMoveBetweenCells(grid, cell, neighbour, out _, leaveOutColorBomb: true))
                return true;
        }

        return false;
    }

    /// <summary>Counts the colours of the cell's row and the two below it, from the column before to the one after.</summary>
    private ReadOnlySpan<int> CalculateDensity(Cell cell, Grid grid)
    {
        const int RowsBelow = 2;
        Array.Clear(_tileKindCountCache);
        for (int x = cell.Coords.X - 1; x <= cell.Coords.X + 1; x++)
        {
            for (int y = cell.Coords.Y - RowsBelow; y <= cell.Coords.Y; y++)
            {
                if (grid.GetCell(new Coords(x, y))?.Tile is { Kind: > TileKinds.None } tile)
                    _tileKindCountCache[(int)tile.Kind]++;
            }
        }

        return _tileKindCountCache;
    }
}
