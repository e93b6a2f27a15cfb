/*
 * Fires a line breaker: queues its hits and records the action that shows it. PopLineBreaker deals
 * with the starting cell, then FlyToEdges sends one rocket in each requested direction and adds a
 * hit for each cell passed. The hits are only queued here, so nothing is damaged until the
 * returned queue is processed. One effect id ties the hits, their boost info and the action
 * together.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;

namespace Tilewind.Match3.Simulation.Hits;

public static partial class SpecialTileSystemLogic
{
    /// <summary>Hits every cell from a place to the edges of the board; nothing stops a line breaker.</summary>
    /// <param name="tileSpeciality">The booster that goes off, by which the rockets look.</param>
    public static Queue PopLineBreaker(
        HashSet<Tile>? immuneTiles,
        IRootSimulationHandler handler,
        Grid grid,
        Coords coords,
        CardinalDirections cardinalDirections,
        TileSpeciality tileSpeciality,
        HitWaitParams? hitWaitParams)
    {
        Queue queue = new("PopLineBreaker");
        int id = EffectIds.Next();
        // One horizontal direction is enough to choose the horizontal source, even if vertical
        // ones are set too.
        bool isHorizontal = cardinalDirections.IsAnyOf(CardinalDirections.E_W);
        DamageSource source = isHorizontal ? DamageSource.LineBreakerArrowHor : DamageSource.LineBreakerArrowVer;

        // The starting cell is hit only if it holds a tile, refers to a multi-size cell or has
        // ivy. Cells on the way are hit without this check.
        if (grid.TryGetCell(coords, out Cell? cell)
            && (cell.HasTile() || cell.HasMultiSizeCellReference() || cell.IsAnyOf(CellState.Ivy)))
        {
            // No rocket flies over the starting cell, so its info carries one fixed direction per
            // axis.
            LineBreakerInfo info = new(id, isHorizontal ? CardinalDirections.E : CardinalDirections.N, coords);
            queue.AppendHit(0, HitOn(cell, source, id, info, immuneTiles: immuneTiles));
        }

        Dictionary<CardinalDirections, int> distances = FlyToEdges(
            queue,
            grid,
            coords,
            cardinalDirections,
            new Rocket(id, source, immuneTiles, hitWaitParams?.HitDistance ?? 0));
        // Comes after the flight because the action needs the finished distances.
        handler.AddAction(new ActionLinebreakers(coords, distances, tileSpeciality, id, hitWaitParams));
        return queue;
    }

    /// <summary>A hit on a cell, as effects use it.</summary>
    /// <param name="coords">Where the hit belongs, if not to the cell itself.</param>
    internal static Hit<Cell> HitOn(
        Cell cell,
        DamageSource source,
        int hitSourceUid = -1,
        IBoostInfo? boostInfo = null,
        TileKinds sourceKind = TileKinds.None,
        HashSet<Tile>? immuneTiles = null,
        int hitDistance = 0,
        int busyWait = 1,
        Coords? coords = null) => new(
            immuneTiles,
            cell,
            busyWait,
            source,
            boostInfo: boostInfo,
            sourceKind: sourceKind,
            coords: coords ?? cell.Coords,
            hitSourceUid: hitSourceUid,
            hitDistance: hitDistance);

    /// <summary>All rockets advance together; the result tells how many steps each takes to leave the board.</summary>
    private static Dictionary<CardinalDirections, int> FlyToEdges(
        Queue queue,
        Grid grid,
        Coords origin,
        CardinalDirections directions,
        Rocket rocket)
    {
        Dictionary<CardinalDirections, int> distances = new(4);
        // Drops bits outside the four directions. If none is left, the loop doesn't run and the
        // result is empty.
        CardinalDirections flying = directions & CardinalDirections.N_E_S_W;

        for (int step = 1; flying != CardinalDirections.None; step++)
        {
            foreach (CardinalDirections direction in flying.SplitIntoSingleDirections())
            {
                Coords coords = origin.GoSingleCardinalDirection(direction, step);
                // A place within the bounds that has no cell meets neither condition, so the
                // rocket crosses the gap and goes on.
                if (grid.TryGetCell(coords, out Cell? cell))
                {
                    queue.AppendHit(0, HitOn(
                        cell,
                        rocket.Source,
                        rocket.Id,
                        new LineBreakerInfo(rocket.Id, direction, origin),
                        immuneTiles: rocket.ImmuneTiles,
                        hitDistance: rocket.StartDistance + step));
                }
                else if (grid.IsOutsideGridBounds(coords.X, coords.Y))
                {
                    // The count includes the step that leaves the board: from X 2 on a board whose
                    // last X is 4, a rocket to the east hits at steps 1 and 2 and gets distance 3.
                    distances.Add(direction, step);
                    // Ends the loop once the last rocket is out, and keeps a direction from being
                    // added twice, which would throw.
                    flying &= ~direction;
                }
            }
        }

        return distances;
    }

    /// <summary>
    /// What all rockets of one effect share; direction and step stay in the loop.
    /// </summary>
    private readonly record struct Rocket(int Id, DamageSource Source, HashSet<Tile>? ImmuneTiles, int StartDistance);
}
