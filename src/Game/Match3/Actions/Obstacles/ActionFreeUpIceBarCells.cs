using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Opens a cell that an ice bar has given up.</summary>
public sealed class ActionFreeUpIceBarCells(Coords sourceCoords) : ActionFreeUpBarCells(sourceCoords)
{
    protected override void FreeUp(Cell cell)
    {
        cell.IceBarStatus = false;
        cell.Remove(CellState.IceBar);
    }
}
