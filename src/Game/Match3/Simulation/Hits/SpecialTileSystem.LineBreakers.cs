/*
 * Builds the hits of row and column breakers, alone or combined with each other or with a bomb.
 * The single breakers and the plain cross go through the private PopLineBreaker, which takes the
 * speciality from the cell's tile, while the triple cross calls SpecialTileSystemLogic directly
 * with a fixed one. The combinations also clear the two cells they were made from, and each method
 * returns one queue with all its hits.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Simulation.Hits;

// Row and column breakers and their crosses.
public static partial class SpecialTileSystem
{
    public static Queue PopRowBreaker(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler events,
        Grid grid,
        Cell cell,
        HitWaitParams? hitWaitParams) =>
        PopLineBreaker(immuneTiles, events, grid, cell, CardinalDirections.E_W, hitWaitParams);

    public static Queue PopColumnBreaker(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler events,
        Grid grid,
        Cell cell,
        HitWaitParams? hitWaitParams) =>
        PopLineBreaker(immuneTiles, events, grid, cell, CardinalDirections.N_S, hitWaitParams);

    /// <summary>Two line breakers clear a row and a column.</summary>
    public static Queue PopCross(
        HashSet<Tile>? immuneTiles,
        SimulationInputParams inputParams,
        IRootSimulationHandler events,
        Grid grid,
        GoalsSystem goalSystem,
        Cell targetCell,
        Cell otherCell)
    {
        // The lines are fired before the cells are cleared, because the speciality passed along is
        // read from the tile still in the target cell.
        Queue queue = PopLineBreaker(immuneTiles, events, grid, targetCell, CardinalDirections.N_E_S_W, hitWaitParams: null);
        ClearCell(queue, inputParams, events, grid, goalSystem, targetCell, busyTime: 1);
        ClearCell(queue, inputParams, events, grid, goalSystem, otherCell, busyTime: 1);
        return queue;
    }

    /// <summary>A bomb and a line breaker clear three rows and three columns.</summary>
    public static Queue PopTripleCross(
        HashSet<Tile>? immuneTiles,
        SimulationInputParams inputParams,
        IRootSimulationHandler events,
        Grid grid,
        GoalsSystem goalSystem,
        Cell targetCell,
        Cell otherCell,
        TileSpeciality lineBreakerSpeciality)
    {
        Queue queue = new("PopTripleCross");
        Coords center = targetCell.Coords;
        // Marks the tiles around the centre busy and registers their cells with the queue. This
        // has to come before the clearing below, while the combined boosters still count as tiles.
        foreach (Cell cell in grid.GetCellsInSquare(center, side: 3))
        {
            if (!cell.HasTile())
                continue;

            cell.IsBusy = 1;
            queue.AddBusyCell(cell);
        }

        // The busy time is 0 here, as the loop above has already marked the square; PopCross has
        // no such loop and passes 1.
        ClearCell(queue, inputParams, events, grid, goalSystem, targetCell, busyTime: 0);
        ClearCell(queue, inputParams, events, grid, goalSystem, otherCell, busyTime: 0);
        events.AddAction(new ActionTripleCross(center, lineBreakerSpeciality));
        queue.AppendHit(0, SpecialTileSystemLogic.HitOn(targetCell, DamageSource.BoostClear, immuneTiles: immuneTiles));

        // With the centre at (4, 4), the E_W lines start at (4, 4), (4, 5) and (4, 3), and the N_S
        // lines at (4, 4), (3, 4) and (5, 4).
        CreateTripleLineBreaker(CardinalDirections.E_W, new Coords(0, 1));
        CreateTripleLineBreaker(CardinalDirections.N_S, new Coords(-1, 0));
        return queue;

        // The side step must run across the directions, or the three lines would fall on top of
        // each other.
        void CreateTripleLineBreaker(CardinalDirections directions, Coords side)
        {
            FireLine(directions, center);
            FireLine(directions, center + side);
            FireLine(directions, center - side);
        }

        // Each line's hits are merged into the one queue. The speciality is given outright, since
        // a starting cell may hold any tile or none.
        void FireLine(CardinalDirections directions, Coords start) => queue.Append(SpecialTileSystemLogic.PopLineBreaker(
            immuneTiles,
            events,
            grid,
            start,
            directions,
            TileSpeciality.Bomb,
            hitWaitParams: null));
    }

    /// <summary>
    /// A cell without a tile fires its lines with the speciality None.
    /// </summary>
    private static Queue PopLineBreaker(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler events,
        Grid grid,
        Cell cell,
        CardinalDirections directions,
        HitWaitParams? hitWaitParams) => SpecialTileSystemLogic.PopLineBreaker(
            immuneTiles,
            events,
            grid,
            cell.Coords,
            directions,
            cell.Tile?.Speciality ?? TileSpeciality.None,
            hitWaitParams);
}
