/*
 * Rebuilds the links from covered cells back to the anchor cell whose overlay or large tile lies
 * over them. One pass clears the old links, and a second lets each anchor register itself, by its
 * TNT flag, its tile's speciality, or both. The cells must already be on the board, since covered
 * cells are looked up there.
 */
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

// Rebuilds the references of cells that multi-size tiles and overlays cover.
public sealed partial class Grid
{
    /// <summary>Recomputes which cells the large tiles and TNT overlays cover.</summary>
    public void RefrehsAllCellsMultisizeCaches()
    {
        // Clearing needs its own pass: an anchor writes to other cells, and clearing those later
        // in a shared loop would erase its links.
        foreach (Cell cell in Cells)
            cell.ClearMultiSizeCellsReferences();

        foreach (Cell cell in Cells)
        {
            if (cell.IsAnyOf(CellState.Tnt))
                CoverWithOverlay(cell);

            if (cell.Tile is { Speciality: not TileSpeciality.None } tile)
                CoverWithTile(cell, tile);
        }
    }

    private void CoverWithOverlay(Cell anchor)
    {
        foreach (Coords coords in anchor.GetOverlayCoords())
        {
            // Overlay coordinates that hit a hole or lie off the board are skipped.
            if (TryGetCell(coords, out Cell? covered))
                covered.AddMultisizeCellReference(anchor);
        }
    }

    private void CoverWithTile(Cell mainCell, Tile tile)
    {
        switch (tile.Speciality)
        {
            case TileSpeciality.IceBar:
                RefreshIceBar.RefreshIceBarOnGrid(this, mainCell);
                break;
            case TileSpeciality.MetalBar:
                RefreshMetalBar.RefreshMetalBarOnGrid(this, mainCell);
                break;
            case TileSpeciality.Shelf:
                RefreshShelf.RefreshShelfOnGrid(this, mainCell);
                break;
            case TileSpeciality.Gondola:
                RefreshGondola.RefreshGondolaOnGrid(this, mainCell);
                break;
            case TileSpeciality.TukTuk:
                RefreshTukTuk.RefreshTukTukOnGrid(this, mainCell);
                break;
            // Other specialities cover cells only if the tile carries a SizeX parameter.
            default:
                if (tile.HasParam(TileParamEnum.SizeX))
                    TileFootprint.Cover(this, mainCell, 1, 1);

                break;
        }
    }
}
