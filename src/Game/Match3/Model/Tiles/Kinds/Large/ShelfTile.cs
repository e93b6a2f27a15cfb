/*
 * Gives up a shelf's item on a hit and clears the whole group once no item is left. AdjacentHp is
 * 2 with the item and 1 without it. TryApplyAdjacentDamage first has HasAnyItemOnTheShelf collect
 * the touching shelves of the same group, then lowers its own hit points, reduces the goal and, if
 * no other shelf holds an item, hands the collected cells to KillGroup.
 */
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>Holds one item; a group of shelves goes when the last item is taken.</summary>
public sealed class ShelfTile(TileSeed seed) : Tile(seed, TileSpeciality.Shelf)
{
    /// <summary>The hit points of a shelf while it holds its item.</summary>
    public const int ShelfHp = 2;

    private bool HoldsItem => GetParam(TileParamEnum.AdjacentHp) == ShelfHp;

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.Shelf, GetParam(TileParamEnum.AdjacentHp)));

    public override bool CheckApplicability(BoosterItem boosterItem, Cell cell, Grid grid) =>
        IsUnderChainIceOrSand() || HoldsItem;

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        // An emptied shelf takes no more hits; it waits for the rest of its group.
        if (GetParam(TileParamEnum.AdjacentHp) <= 1)
            return false;

        Coords coords = hitContext.MainCell.Coords;
        CoordsSet group = new();
        bool hasItemsLeft = HasAnyItemOnTheShelf(simulationContext.Grid, hitContext.MainCell, group);

        Change(simulationContext, coords, hitContext.HitWaitParams, [(TileParamEnum.AdjacentHp, 1)]);
        simulationContext.GoalSystem.TryReduceGoalIfNeeded(GoalType.Shelf);
        simulationContext.Handler.AddAction(new ActionDestroyShelfItem(coords, group, hitContext.HitWaitParams));

        // With two shelves at 2, the first hit leaves 1 and 2 and kills nothing; the hit on the
        // other finds no item left and kills both.
        if (!hasItemsLeft)
            KillGroup(simulationContext, hitContext, group);

        return true;
    }

    /// <summary>Lists the shelves that touch each other and tells whether any but this one still holds its item.</summary>
    private bool HasAnyItemOnTheShelf(Grid grid, Cell startCell, CoordsSet group)
    {
        int groupId = GetParam(TileParamEnum.ShelfGroupIdentifier);
        bool hasItem = false;
        Span<Coords> neighbours = stackalloc Coords[8];

        group.Add(startCell.Coords);
        // The group grows while the loop runs, so shelves reached only through other shelves are
        // visited too.
        for (int i = 0; i < group.Count; i++)
        {
            CardinalDirectionsHelper.PopulateNeighborCoords(neighbours, group[i].X, group[i].Y);
            foreach (Coords neighbour in neighbours)
            {
                // Adding comes last, so only shelves of this group enter the set, and its false
                // result skips those already seen, this shelf included.
                if (!grid.TryGetCell(neighbour, out Cell? cell)
                    || cell.Tile is not ShelfTile shelf
                    || shelf.GetParam(TileParamEnum.ShelfGroupIdentifier) != groupId
                    || !group.Add(neighbour))
                    continue;

                hasItem |= shelf.HoldsItem;
            }
        }

        return hasItem;
    }

    private static void KillGroup(SimulationContext simulationContext, HitContext hitContext, CoordsSet group)
    {
        simulationContext.Handler.AddAction(new ActionSyncCoords(group));
        foreach (Coords coords in group)
        {
            if (simulationContext.Grid.TryGetCell(coords, out Cell? cell))
                simulationContext.KillTile(cell, hitContext.HitWaitParams);
        }
    }
}
