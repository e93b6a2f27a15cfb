/*
 * Rebuilds the references that link covered cells to the large tile or TNT overlay lying over
 * them. A first pass clears every cell, and a second lets each overlay anchor and each tile with a
 * speciality mark its cells again. Bars, shelves, gondolas and tuk-tuks go to their own refresher
 * classes, while other specialities fall through to a size check.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

/// <summary>Keeps track of the cells that large tiles and TNT overlays cover.</summary>
public static class GridFootprints
{
    /// <summary>Recomputes which cells the large tiles and TNT overlays cover.</summary>
    public static void RefrehsAllCellsMultisizeCaches(this Grid grid)
    {
        // Clearing must finish for the whole grid first, because an anchor writes into other cells
        // and a later clear would erase its references.
        foreach (Cell cell in grid.Cells)
            cell.ClearMultiSizeCellsReferences();

        foreach (Cell cell in grid.Cells)
        {
            if (cell.IsAnyOf(CellState.Tnt))
                grid.CoverWithOverlay(cell);

            if (cell.Tile is { Speciality: not TileSpeciality.None } tile)
                grid.CoverWithTile(cell, tile);
        }
    }

    private static void CoverWithOverlay(this Grid grid, Cell anchor)
    {
        foreach (Coords coords in anchor.GetOverlayCoords())
        {
            // Overlay places that have no cell on this grid are skipped.
            if (grid.TryGetCell(coords, out Cell? covered))
                covered.AddMultisizeCellReference(anchor);
        }
    }

    private static void CoverWithTile(this Grid grid, Cell mainCell, Tile tile)
    {
        switch (tile.Speciality)
        {
            case TileSpeciality.IceBar:
                RefreshIceBar.RefreshIceBarOnGrid(grid, mainCell);
                break;
            case TileSpeciality.MetalBar:
                RefreshMetalBar.RefreshMetalBarOnGrid(grid, mainCell);
                break;
            case TileSpeciality.Shelf:
                RefreshShelf.RefreshShelfOnGrid(grid, mainCell);
                break;
            case TileSpeciality.Gondola:
                RefreshGondola.RefreshGondolaOnGrid(grid, mainCell);
                break;
            case TileSpeciality.TukTuk:
                RefreshTukTuk.RefreshTukTukOnGrid(grid, mainCell);
                break;
            default:
                // Without a SizeX parameter the tile adds no references here.
                if (tile.HasParam(TileParamEnum.SizeX))
                    TileFootprint.Cover(grid, mainCell, 1, 1);

                break;
        }
    }
}
