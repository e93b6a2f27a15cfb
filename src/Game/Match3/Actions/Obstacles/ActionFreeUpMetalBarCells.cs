using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Opens a cell that a metal bar has given up.</summary>
public sealed class ActionFreeUpMetalBarCells(Coords sourceCoords) : ActionFreeUpBarCells(sourceCoords)
{
    protected override void FreeUp(Cell cell)
    {
        cell.MetalBarStatus = false;
        cell.Remove(CellState.MetalBar);
    }
}
