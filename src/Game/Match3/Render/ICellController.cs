using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>The views of all cells on the board.</summary>
public interface ICellController
{
    /// <summary>Makes a view for every cell of a board.</summary>
    void SetGrid(Grid grid);

    /// <param name="cleanPool">Whether the free views are destroyed too.</param>
    void ClearGrid(bool cleanPool);

    /// <summary>Draws the layers of a cell anew.</summary>
    void Update(Cell cell);

    ICellView? GetCellView(Coords coords, bool allowLogError = true);

    void NotifyCellsAboutEnteredTile(CoordsSet cells);

    void NotifyCellsAboutNearMatchedTiles(CoordsSet cells);
}
