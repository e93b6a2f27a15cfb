/*
 * Covers by TukTukOrientation, with 270 passed to TileFootprint.Cover as the south angle.
 */
namespace Tilewind.Match3.Model;

public static class RefreshTukTuk
{
    public static void RefreshTukTukOnGrid(Grid grid, Cell mainCell) =>
        TileFootprint.Cover(grid, mainCell, TileParamEnum.TukTukOrientation, southAngle: 270);
}
