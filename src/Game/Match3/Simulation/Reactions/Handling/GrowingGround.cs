/*
 * Spreads grass around a bush, or petals around a flower pot, when such a tile reacts.
 * HandleSpawnSquareTile picks one of two fixed descriptions, walks the square, changes the cells
 * that CanGrowOn allows and raises the goal for each. It then queues a single action that lists
 * those cells in their spreading order.
 */
using System.Collections.Immutable;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Reactions.Handling;

/// <summary>Grass and petals that grow over a square when the tile in its middle breaks open.</summary>
internal static class GrowingGround
{
    /// <summary>
    /// Ground that already has grass or petals is left out, so its cell does not raise the goal a
    /// second time.
    /// </summary>
    private const CellState NotGrowing =
        CellState.BackOne | CellState.BackDouble | CellState.Petal | CellState.Water | CellState.FlagEnd;

    private static readonly SquareGrowth s_bushGrowth = new(
        Reach: 2,
        M3Constants.BushSpreadPositions,
        CellState.BackOne,
        GoalType.Backgrounds,
        FxType.GrassAnticipation);

    private static readonly SquareGrowth s_flowerPotGrowth = new(
        Reach: 1,
        M3Constants.FlowerPotSpreadPositions,
        CellState.Petal,
        GoalType.Petal,
        FxType.PetalAnticipation);

    public static void HandleSpawnSquareTile(SimulationContext context, in TileReactRecord record)
    {
        SquareGrowth growth = record.Speciality == TileSpeciality.Bush ? s_bushGrowth : s_flowerPotGrowth;
        List<(int Order, Coords Coords)> grown = new(growth.SpreadPositions.Length);
        int index = 0;

        // The square runs from one cell before the tile to Reach cells after it, which gives 4 by
        // 4 for the bush and 3 by 3 for the flower pot. For a bush at (5, 5) both axes go from 4
        // to 7.
        for (int x = record.TileCoords.X - 1; x <= record.TileCoords.X + growth.Reach; x++)
        {
            for (int y = record.TileCoords.Y - 1; y <= record.TileCoords.Y + growth.Reach; y++)
            {
                // The index moves on for skipped cells too, or later cells would get the wrong
                // order. The table therefore needs an entry for each of the 16 or 9 positions,
                // column by column: for the bush at (5, 5), cell (4, 6) reads entry 2 and (5, 4)
                // entry 4.
                int order = growth.SpreadPositions[index++];
                if (!context.Grid.TryGetCell(new Coords(x, y), out Cell? cell) || !CanGrowOn(cell))
                    continue;

                cell.BackgroundCount = 1;
                cell.Add(growth.State);
                context.GoalSystem.TryAddGoalIfNeeded(growth.Goal);
                grown.Add((order, cell.Coords));
            }
        }

        grown.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        context.Handler.AddAction(new ActionSpawnInCells(
            record.TileCoords,
            grown.ConvertAll(static cell => cell.Coords),
            growth.State,
            growth.Goal,
            growth.Effect,
            record.HitWaitParams));
    }

    private static bool CanGrowOn(Cell cell)
    {
        if (cell.IsAnyOf(NotGrowing))
            return false;

        // A large tile is held by its main cell, so the other cells it covers have to ask there. A
        // cell without a tile can grow.
        Tile? tile = cell.GetMainCellReference(out _).Tile;
        return tile is null || !tile.Speciality.GrassSpawnDisallowedAMod();
    }

    /// <summary>Describes the square that grows around a tile when it breaks open.</summary>
    /// <param name="Reach">Cells to the east and to the north; to the other sides it is one.</param>
    private sealed record SquareGrowth(
        int Reach,
        ImmutableArray<int> SpreadPositions,
        CellState State,
        GoalType Goal,
        FxType Effect);
}
