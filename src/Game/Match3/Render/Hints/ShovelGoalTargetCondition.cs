using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;

namespace Tilewind.Match3.Render.Hints;

/// <summary>Suggests the shovel when only a few goals are left that it can remove.</summary>
public sealed class ShovelGoalTargetCondition(int goalLeftNumberThreshold) : HintConditionBase
{
    private static readonly GoalType[] s_goals =
        [.. GoalTypeExtensions.GridBasedTypes().Where(static goal => goal != GoalType.DropItems)];

    public override bool IsSatisfiedBy(Grid grid, GoalsSystem goalsSystem)
    {
        int sum = 0;
        foreach (GoalType goal in s_goals)
        {
            int left = goalsSystem.GetLeftGoalCount(goal);
            if (left > goalLeftNumberThreshold)
                return false;

            sum += left;
        }

        return sum > 0;
    }

    public override IEnumerable<Coords> FindTargetCoords(Grid grid) =>
        grid.Cells.Where(static cell => IsTarget(cell.GetMainCellReference(out _))).Select(static cell => cell.Coords);

    private static bool IsTarget(Cell cell) => cell.IvyCount > 0
        || cell.BackgroundCount > 0
        || (cell.Tile is { } tile && (tile.IsAnyOf(TileState.IceCubeMod | TileState.AnimalMod)
            || TileCatalog.Find(tile.Speciality)?.Has(TileTraits.ShovelTarget) == true));
}
