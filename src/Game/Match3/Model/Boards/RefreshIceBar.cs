/*
 * Covers the cells of an ice bar by its orientation, then flags the main cell alone as its holder.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

public static class RefreshIceBar
{
    public static void RefreshIceBarOnGrid(Grid grid, Cell mainCell)
    {
        TileFootprint.Cover(grid, mainCell, TileParamEnum.IceBarOrientation, southAngle: -90);
        mainCell.Add(CellState.IceBar);
        mainCell.IceBarStatus = true;
    }
}
