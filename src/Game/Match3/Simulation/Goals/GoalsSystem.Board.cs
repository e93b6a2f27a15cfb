/*
 * Fills a caller's set with the cells that matter for the goals in GoalProgressLeft.
 * CalculateGoalRelatedCoords first scans the grid for the colours that Tnt cells and TukTuk tiles
 * ask for, then tests every cell against every goal. Matches go in with their referenced cells, or
 * through a route for drop items. Goal counts are only read here.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Settling;

namespace Tilewind.Match3.Simulation.Goals;

public sealed partial class GoalsSystem
{
    private readonly RouteMap _cachedPath = new();

    /// <summary>Lists the cells that matter for the goals that are left.</summary>
    public void CalculateGoalRelatedCoords(Grid grid, CoordsSet coords)
    {
        coords.Clear();
        (int tntColors, int tukTukColors) = FindCollectedColors(grid);

        foreach (Cell cell in grid.Cells)
        {
            foreach ((GoalType goal, int _) in GoalProgressLeft)
            {
                if (GoalState.IsCellContainsGridBasedGoalRelatedItem(cell, goal))
                    AddGoalItem(grid, cell, goal, coords);
                else if (IsServing(cell, goal, tntColors, tukTukColors))
                    AddWithReferences(cell, coords);
            }

            // Stands outside the goal loop, so a tile with SkunkMod is listed whichever goals are
            // left.
            if (cell.Tile is { } tile && tile.IsAnyOf(TileState.SkunkMod))
                coords.Add(cell.Coords);
        }
    }

    // Tiles that are no goal themselves, but bring one closer.
    private static bool IsServing(Cell cell, GoalType goal, int tntColors, int tukTukColors) => goal switch
    {
        GoalType.Animal => cell.Tile is { Speciality: TileSpeciality.Frame },
        GoalType.Tnt => IsAmong(cell.Tile, tntColors),
        GoalType.TukTuk => IsAmong(cell.Tile, tukTukColors),
        _ => false,
    };

    private static bool IsAmong(Tile? tile, int colors) => tile is not null && (tile.Kind.ToBit() & colors) != 0;

    private static void AddWithReferences(Cell cell, CoordsSet coords)
    {
        coords.Add(cell.Coords);
        foreach (Cell covered in cell.ReferencedCells)
            coords.Add(covered.Coords);
    }

    /// <summary>
    /// Returns two bit masks of tile kinds. They must be complete before cells are judged, as a
    /// tile can serve a collector anywhere on the grid. Collectors with bits 2 and 8, for example,
    /// give the mask 10.
    /// </summary>
    private (int TntColors, int TukTukColors) FindCollectedColors(Grid grid)
    {
        int tntColors = 0;
        int tukTukColors = 0;
        // The default is (0, 0), with which IsAmong rejects every tile, so the scan can be
        // skipped.
        if (!IsGoalExist(GoalType.Tnt) && !IsGoalExist(GoalType.TukTuk))
            return default;

        foreach (Cell cell in grid.Cells)
        {
            if (cell.IsAnyOf(CellState.Tnt) && cell.TntCount >= 1)
                tntColors |= cell.TntKind.ToBit();

            // Several cells may lead to the same main cell; setting its bit again changes nothing.
            if (cell.GetMainCellReference(out _).Tile is { Speciality: TileSpeciality.TukTuk } tukTuk)
                tukTukColors |= ((TileKinds)tukTuk.GetParam(TileParamEnum.TukTukColor)).ToBit();
        }

        return (tntColors, tukTukColors);
    }

    // A drop item is brought down by clearing the cells below it.
    private void AddGoalItem(Grid grid, Cell cell, GoalType goal, CoordsSet coords)
    {
        if (goal == GoalType.DropItems)
            RoutingCellSystem.CollectCoordsInCellPath(grid, cell, coords, _cachedPath);
        else
            AddWithReferences(cell, coords);
    }
}
