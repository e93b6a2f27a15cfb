using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Goals;

// Finds the cells at which a hit would advance a goal.
public sealed partial class GoalState
{
    /// <summary>Adds the cells from which a match or a hit reaches what the cell holds for the goal.</summary>
    public static void GetAffectedGoalCoordsForCell(Grid grid, Cell? cell, GoalType goal, CoordsSet coords)
    {
        if (cell is null || goal is GoalType.AssistRedefinedTypes or GoalType.AdjacentGoalTypes)
            return;

        if (goal.IsAnyOf(GoalType.AdjacentGoalTypes))
            AddNeighbours(grid, cell, coords);

        if (goal.IsAnyOf(GoalType.OnCellGoalType))
            coords.Add(cell.Coords);
    }

    private static void AddNeighbours(Grid grid, Cell cell, CoordsSet coords)
    {
        foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
        {
            foreach (Cell covered in cell.ReferencedCells)
            {
                Coords neighbour = covered.Coords.GoSingleCardinalDirection(direction);
                if (!grid.IsOutsideGridBounds(neighbour.X, neighbour.Y))
                    coords.Add(neighbour);
            }
        }

        foreach (Cell covered in cell.ReferencedCells)
            coords.Remove(covered.Coords);
    }
}
