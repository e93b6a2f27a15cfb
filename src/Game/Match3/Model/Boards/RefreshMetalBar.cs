/*
 * Covers the cells of a metal bar by its orientation, then flags the main cell alone as its
 * holder.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

public static class RefreshMetalBar
{
    public static void RefreshMetalBarOnGrid(Grid grid, Cell mainCell)
    {
        TileFootprint.Cover(grid, mainCell, TileParamEnum.MetalBarOrientation, southAngle: -90);
        mainCell.Add(CellState.MetalBar);
        mainCell.MetalBarStatus = true;
    }
}
