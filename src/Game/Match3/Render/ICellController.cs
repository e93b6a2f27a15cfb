using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>The views of all cells on the board.</summary>
public interface ICellController
{
    /// <summary>Creates a view for every cell of a board.</summary>
    void SetGrid(Grid grid);

    /// <param name="cleanPool">Whether the free views are destroyed too.</param>
    void ClearGrid(bool cleanPool);

    /// <summary>Redraws the layers of a cell.</summary>
    void Update(Cell cell);

    ICellView? GetCellView(Coords coords, bool allowLogError = true);

    void NotifyCellsAboutEnteredTile(CoordsSet cells);

    void NotifyCellsAboutNearMatchedTiles(CoordsSet cells);
}
