using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

// Ice and metal bars that shorten.
public sealed partial class TileHitReactionHandler
{
    /// <summary>Frees the cells that an ice bar held and that it no longer covers.</summary>
    public void HandleIceBar(SimulationContext context)
    {
        foreach (Cell cell in context.Grid.Cells)
        {
            if ((!cell.IceBarStatus && cell.IsNoneOf(CellState.IceBar)) || IsCoveredBy(cell, TileSpeciality.IceBar))
                continue;

            cell.IceBarStatus = false;
            cell.Remove(CellState.IceBar);
            context.Handler.AddAction(new ActionFreeUpIceBarCells(cell.Coords));
        }
    }

    /// <summary>Frees the cells that a metal bar held and that it no longer covers.</summary>
    public void HandleMetalBar(SimulationContext context)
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

    private static bool IsCoveredBy(Cell cell, TileSpeciality speciality) =>
        cell.GetMainCellReference(out _).Tile is { } tile && tile.Speciality == speciality;
}
