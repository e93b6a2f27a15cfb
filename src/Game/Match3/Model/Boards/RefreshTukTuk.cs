/*
 * Covers the cells of a tuk-tuk according to its TukTukOrientation parameter, with 270 as south.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

public static class RefreshTukTuk
{
    public static void RefreshTukTukOnGrid(Grid grid, Cell mainCell) =>
        TileFootprint.Cover(grid, mainCell, TileParamEnum.TukTukOrientation, southAngle: 270);
}
