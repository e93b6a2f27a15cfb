/*
 * Scans the whole grid for cells that still carry a bar's mark, checks through IsCoveredBy whether
 * the bar still lies over them, and if not clears the marks and queues one action per cell.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>Frees the cells that ice and metal bars held and that they no longer cover.</summary>
internal static class ShrinkingBars
{
    public static void FreeIceBarCells(SimulationContext context)
    {
        foreach (Cell cell in context.Grid.Cells)
        {
            // Either mark is enough to make a cell a candidate; clearing both below keeps the next
            // call from freeing it again.
            if ((!cell.IceBarStatus && cell.IsNoneOf(CellState.IceBar)) || IsCoveredBy(cell, TileSpeciality.IceBar))
                continue;

            cell.IceBarStatus = false;
            cell.Remove(CellState.IceBar);
            context.Handler.AddAction(new ActionFreeUpIceBarCells(cell.Coords));
        }
    }

    public static void FreeMetalBarCells(SimulationContext context)
    {
        foreach (Cell cell in context.Grid.Cells)
        {
            if ((!cell.MetalBarStatus && cell.IsNoneOf(CellState.MetalBar)) || IsCoveredBy(cell, TileSpeciality.MetalBar))
                continue;

            cell.MetalBarStatus = false;
            cell.Remove(CellState.MetalBar);
            context.Handler.AddAction(new ActionFreeUpMetalBarCells(cell.Coords));
        }
    }

    /// <summary>
    /// The tile is looked up on the main cell, so a cell that holds no tile itself can still count
    /// as covered.
    /// </summary>
    private static bool IsCoveredBy(Cell cell, TileSpeciality speciality) =>
        cell.GetMainCellReference(out _).Tile is { } tile && tile.Speciality == speciality;
}
