/*
 * Hands the shelf's main cell to TileFootprint.Cover with constants, 1 and -1.
 */
namespace Tilewind.Match3.Model;

public static class RefreshShelf
{
    public static void RefreshShelfOnGrid(Grid grid, Cell mainCell) => TileFootprint.Cover(grid, mainCell, 1, -1);
}
