using Tilewind.Match3.Model;
using Tilewind.Match3.Render;

namespace Tilewind.Match3.Simulation.Actions;

/// <summary>Opens a cell that an ice bar has given up.</summary>
public sealed class ActionFreeUpIceBarCells : Match3ActionBase
{
    private readonly Coords _sourceCoords;

    public ActionFreeUpIceBarCells(Coords sourceCoords)
    {
        _sourceCoords = sourceCoords;
        AffectedCoords.Add(sourceCoords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        ModifyGrid(grid, proxy);
        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid, proxy);

    private void ModifyGrid(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (!grid.TryGetCell(_sourceCoords, out Cell? cell))
            return;

        cell.IceBarStatus = false;
        cell.Remove(CellState.IceBar);
        proxy.CellController.Update(cell);
    }
}
