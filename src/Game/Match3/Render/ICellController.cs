using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render;

/// <summary>The views of all cells on the board.</summary>
public interface ICellController
{
    /// <summary>Draws the layers of a cell anew.</summary>
    void Update(Cell cell);

    ICellView? GetCellView(Coords coords, bool allowLogError = true);

    void NotifyCellsAboutEnteredTile(CoordsSet cells);

    void NotifyCellsAboutNearMatchedTiles(CoordsSet cells);
}
