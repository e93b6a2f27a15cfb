/*
 * Passes the cells, or the tiles on them, to a callback by index in the order of Cells, or
 * backwards.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

// Iteration over all cells and tiles.
public sealed partial class Grid
{
    public void ForEachCell(Action<Cell> action)
    {
        // The count is fixed up front, so cells added by the action are not visited; removing
        // cells would make the index run past the end.
        int count = Cells.Count;
        for (int i = 0; i < count; i++)
            action(Cells[i]);
    }

    public void ForEachCellReverse(Action<Cell> action)
    {
        // Going backwards, the action may remove the current cell without another being skipped.
        for (int i = Cells.Count - 1; i >= 0; i--)
            action(Cells[i]);
    }

    /// <summary>Visits the cells until the function returns true.</summary>
    public void ForEachCellWithBreak(Func<Cell, bool> function)
    {
        int count = Cells.Count;
        for (int i = 0; i < count; i++)
        {
            if (function(Cells[i]))
                return;
        }
    }

    public void ForeachTile(Action<Tile, Coords> action)
    {
        int count = Cells.Count;
        for (int i = 0; i < count; i++)
        {
            if (Cells[i].Tile is { } tile)
                action(tile, Cells[i].Coords);
        }
    }
}
