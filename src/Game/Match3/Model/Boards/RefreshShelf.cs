/*
 * Covers a shelf's cells with fixed extents, reading no orientation.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

public static class RefreshShelf
{
    public static void RefreshShelfOnGrid(Grid grid, Cell mainCell) => TileFootprint.Cover(grid, mainCell, 1, -1);
}
