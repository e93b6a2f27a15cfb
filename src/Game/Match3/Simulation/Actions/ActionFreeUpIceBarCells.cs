using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>Opens a cell that an ice bar has given up.</summary>
public sealed class ActionFreeUpIceBarCells(Coords sourceCoords) : ActionFreeUpBarCells(sourceCoords)
{
    protected override void FreeUp(Cell cell)
    {
        cell.IceBarStatus = false;
        cell.Remove(CellState.IceBar);
    }
}
