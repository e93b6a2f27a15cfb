using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

// Ice and metal bars that shorten.
public sealed partial class TileHitReactionHandler
{
    /// <summary>Frees the cells that an ice bar held and that it no longer covers.</summary>
    public void HandleIceBar(Grid grid, IRootSimulationHandler events)
    {
        foreach (Cell cell in grid.Cells)
        {
            if ((!cell.IceBarStatus && cell.IsNoneOf(CellState.IceBar)) || IsCoveredBy(cell, TileSpeciality.IceBar))
                continue;

            cell.IceBarStatus = false;
            cell.Remove(CellState.IceBar);
            events.AddAction(new ActionFreeUpIceBarCells(cell.Coords));
        }
    }

    /// <summary>Frees the cells that a metal bar held and that it no longer covers.</summary>
    public void HandleMetalBar(Grid grid, IRootSimulationHandler events)
    {
        foreach (Cell cell in grid.Cells)
        {
            if ((!cell.MetalBarStatus && cell.IsNoneOf(CellState.MetalBar)) || IsCoveredBy(cell, TileSpeciality.MetalBar))
                continue;

            cell.MetalBarStatus = false;
            cell.Remove(CellState.MetalBar);
            events.AddAction(new ActionFreeUpMetalBarCells(cell.Coords));
        }
    }

    private static bool IsCoveredBy(Cell cell, TileSpeciality speciality) =>
        cell.GetMainCellReference(out _).Tile is { } tile && tile.Speciality == speciality;
}
