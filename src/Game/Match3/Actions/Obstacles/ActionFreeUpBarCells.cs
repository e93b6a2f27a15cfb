/*
 * Clears a bar's marks from one cell through FreeUp, which each kind of bar supplies, and then
 * refreshes the cell's view.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Opens a cell that a shrinking bar has left.</summary>
public abstract class ActionFreeUpBarCells : Match3ActionBase
{
    private readonly Coords _sourceCoords;

    protected ActionFreeUpBarCells(Coords sourceCoords)
    {
        _sourceCoords = sourceCoords;
        AffectedCoords.Add(sourceCoords);
    }

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        ModifyGrid(grid, proxy);
        ReleaseAllCoords();
    }

    /// <summary>
    /// Runs the same change again even after InitialExecution, so FreeUp must give the same result
    /// when it is called twice.
    /// </summary>
    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid, proxy);

    /// <summary>Takes the bar's marks off the cell.</summary>
    protected abstract void FreeUp(Cell cell);

    private void ModifyGrid(Grid grid, PlaySimulationActionProxy proxy)
    {
        // Coordinates outside the grid leave nothing to open.
        if (!grid.TryGetCell(_sourceCoords, out Cell? cell))
            return;

        FreeUp(cell);
        proxy.CellController.Update(cell);
    }
}
