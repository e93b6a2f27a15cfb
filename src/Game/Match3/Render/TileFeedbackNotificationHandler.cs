/*
 * Collects cells during play and reports them to the cell controller in one go. The two sets fill
 * through the register and notify methods until TriggerCachedNotifications hands them over.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

/// <summary>Remembers the cells that saw a tile come in or a match beside them.</summary>
public sealed class TileFeedbackNotificationHandler
{
    /// <summary>
    /// The eight neighbours and the four cells two steps away in a straight line. The centre itself
    /// is not among them.
    /// </summary>
    private static readonly Coords[] s_near =
    [
        new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), new(-1, -1), new(-1, 0), new(-1, 1),
        new(2, 0), new(0, -2), new(-2, 0), new(0, 2),
    ];

    private readonly CoordsSet _cellsWithJustEnteredTiles = new();
    private readonly CoordsSet _cellsNearMatchedTiles = new();

    public void RegisterTileHasEnteredCell(Coords cellCoord) => _cellsWithJustEnteredTiles.Add(cellCoord);

    public void NotifyNearCellsAboutMatch(Grid grid, Coords centerPos)
    {
        foreach (Coords way in s_near)
        {
            if (grid.Contains(centerPos + way))
                _cellsNearMatchedTiles.Add(centerPos + way);
        }
    }

    /// <summary>
    /// Keeps both sets, so without ClearCaches afterwards the next call would report the same cells
    /// again.
    /// </summary>
    public void TriggerCachedNotifications(ICellController cellController)
    {
        cellController.NotifyCellsAboutEnteredTile(_cellsWithJustEnteredTiles);
        cellController.NotifyCellsAboutNearMatchedTiles(_cellsNearMatchedTiles);
    }

    public void ClearCaches()
    {
        _cellsWithJustEnteredTiles.Clear();
        _cellsNearMatchedTiles.Clear();
    }
}
