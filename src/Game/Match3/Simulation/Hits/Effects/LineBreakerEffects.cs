/*
 * Turns line breakers and their combinations into queues of line hits. The single breakers and the
 * cross go through the private PopLineBreaker, which takes the start and the speciality from a
 * cell and leaves the walk along the line to SpecialTileSystemLogic. The triple cross calls that
 * class directly, once for each of its six lines. The combinations also clear the two swapped
 * cells, and the caller must pass on the returned queue.
 */
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation.Hits.Effects;

/// <summary>Row and column breakers and their crosses.</summary>
internal static class LineBreakerEffects
{
    public static Queue PopRowBreaker(
        SimulationContext context,
        Cell cell,
        HashSet<Tile>? immuneTiles = null,
        HitWaitParams? hitWaitParams = null) =>
        PopLineBreaker(context, cell, CardinalDirections.E_W, immuneTiles, hitWaitParams);

    public static Queue PopColumnBreaker(
        SimulationContext context,
        Cell cell,
        HashSet<Tile>? immuneTiles = null,
        HitWaitParams? hitWaitParams = null) =>
        PopLineBreaker(context, cell, CardinalDirections.N_S, immuneTiles, hitWaitParams);

    /// <summary>Two line breakers clear a row and a column.</summary>
    public static Queue PopCross(
        SimulationContext context,
        Cell targetCell,
        Cell otherCell,
        HashSet<Tile>? immuneTiles = null)
    {
        // The lines are made before the cells are cleared, because PopLineBreaker reads the
        // speciality from the tile that the target cell still holds.
        Queue queue = PopLineBreaker(context, targetCell, CardinalDirections.N_E_S_W, immuneTiles, hitWaitParams: null);
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, targetCell, busyTime: 1);
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, otherCell, busyTime: 1);
        return queue;
    }

    /// <summary>A bomb and a line breaker clear three rows and three columns.</summary>
    public static Queue PopTripleCross(
        SimulationContext context,
        Cell targetCell,
        Cell otherCell,
        TileSpeciality lineBreakerSpeciality,
        HashSet<Tile>? immuneTiles = null)
    {
        Queue queue = new("PopTripleCross");
        Coords center = targetCell.Coords;
        foreach (Cell cell in context.Grid.GetCellsInSquare(center, side: 3))
        {
            if (!cell.HasTile())
                continue;

            // Cells of the square that hold a tile are marked busy, and the queue is told of each
            // so that it knows which cells it keeps busy. Empty cells are left alone.
            cell.IsBusy = 1;
            queue.AddBusyCell(cell);
        }

        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, targetCell, busyTime: 0);
        SpecialTileSystemLogic.ClearAndBusyCell(context, queue, otherCell, busyTime: 0);
        context.Handler.AddAction(new ActionTripleCross(center, lineBreakerSpeciality));
        queue.AppendHit(0, new Hit<Cell>(targetCell, DamageSource.BoostClear) { ImmuneTiles = immuneTiles });

        // The offset runs across the lines. With the centre at (4, 4), the rows start at (4, 4),
        // (4, 5) and (4, 3), and the columns at (4, 4), (3, 4) and (5, 4).
        CreateTripleLineBreaker(CardinalDirections.E_W, new Coords(0, 1));
        CreateTripleLineBreaker(CardinalDirections.N_S, new Coords(-1, 0));
        return queue;

        void CreateTripleLineBreaker(CardinalDirections directions, Coords side)
        {
            FireLine(directions, center);
            FireLine(directions, center + side);
            FireLine(directions, center - side);
        }

        // All six lines are fired with the speciality Bomb; the speciality of the line breaker
        // goes only into the action.
        void FireLine(CardinalDirections directions, Coords start) => queue.Append(
            SpecialTileSystemLogic.PopLineBreaker(context, start, directions, TileSpeciality.Bomb, immuneTiles));
    }

    /// <summary>
    /// The speciality is read at the time of the call, and a cell without a tile gives None.
    /// </summary>
    private static Queue PopLineBreaker(
        SimulationContext context,
        Cell cell,
        CardinalDirections directions,
        HashSet<Tile>? immuneTiles,
        HitWaitParams? hitWaitParams) => SpecialTileSystemLogic.PopLineBreaker(
            context,
            cell.Coords,
            directions,
            cell.Tile?.Speciality ?? TileSpeciality.None,
            immuneTiles,
            hitWaitParams);
}
