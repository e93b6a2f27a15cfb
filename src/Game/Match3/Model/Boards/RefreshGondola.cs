/*
 * Covers the cells of a gondola according to its GondolaOrientation parameter, with 270 as south.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

public static class RefreshGondola
{
    public static void RefreshGondolaOnGrid(Grid grid, Cell mainCell) =>
        TileFootprint.Cover(grid, mainCell, TileParamEnum.GondolaOrientation, southAngle: 270);
}
