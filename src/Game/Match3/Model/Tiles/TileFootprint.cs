using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Tiles;

/// <summary>Marks the cells under a large tile as covered by it.</summary>
internal static class TileFootprint
{
    /// <summary>Covers the tile's size from its main cell on; steps of 1 go east and north, steps of -1 west and south.</summary>
    public static void Cover(Grid grid, Cell mainCell, int stepX, int stepY)
    {
        int sizeX = mainCell.Tile!.GetParam(TileParamEnum.SizeX);
        int sizeY = mainCell.Tile.GetParam(TileParamEnum.SizeY);

        for (int i = 0; i < sizeX; i++)
        {
            for (int j = 0; j < sizeY; j++)
            {
                if (!grid.TryGetCell(mainCell.Coords + new Coords(i * stepX, j * stepY), out Cell? covered))
                    continue;

                covered.AddMultisizeCellReference(mainCell);
                mainCell.AddReferencedCell(covered);
            }
        }
    }

    /// <summary>
    /// Covers the cells of a rotated tile: to the east and south for the first two angles, otherwise to the west and north.
    /// </summary>
    public static void Cover(Grid grid, Cell mainCell, TileParamEnum orientation, int southAngle)
    {
        int angle = mainCell.Tile!.GetParam(orientation);
        bool isToSouthEast = angle == 0 || angle == southAngle;
        Cover(grid, mainCell, isToSouthEast ? 1 : -1, isToSouthEast ? -1 : 1);
    }
}
