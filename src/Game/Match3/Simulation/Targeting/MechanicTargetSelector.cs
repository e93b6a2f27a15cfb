/*
 * Keeps one weight per board cell and picks from these weights the cell that a mechanic should
 * strike. Init has to run first, since it binds the grid and weighs its cells through the
 * determiner; AddHitTo then renews a single entry, and both selection methods read only the stored
 * numbers. SelectTarget compares single cells, while SelectComboTarget compares the summed weight
 * of a booster's whole damage area and then names a cell inside the best area. Both walk the cells
 * in random order and replace the best only by a strictly greater value, which is what makes ties
 * random.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Targeting;

/// <summary>Chooses the targets of one mechanic by the weights of the cells.</summary>
public sealed class MechanicTargetSelector(MechanicTargetingSettings settings)
{
    private readonly StandardLayerWeightDeterminer _weightDeterminer = new(settings);

    // By place on the largest board; a hole weighs nothing.
    private readonly float[] _totalWeights = new float[Grid.MaxDimensionX * Grid.MaxDimensionY];
    /// <summary>
    /// Scratch set of GetSumDamage, kept to avoid a new set per area. It is cleared at the start of
    /// each sum, so one instance cannot serve two threads at once.
    /// </summary>
    private readonly HashSet<Cell> _countedCells = [];

    private Grid _grid = null!;

    public void Init(Grid grid, GoalsSystem goalsSystem)
    {
        _grid = grid;
        // Must precede the loop: weighing reads the goals that the determiner gathers here.
        _weightDeterminer.Init(grid, goalsSystem);
        foreach (Cell cell in grid.Cells)
            Weigh(cell);
    }

    /// <summary>Weighs a cell again after a hit; all others keep their weights.</summary>
    public void AddHitTo(Cell cell) => Weigh(cell);

    /// <summary>Returns the cell with the highest weight, breaking ties at random; null on a board without cells.</summary>
    public Cell? SelectTarget(Coords? sourceCoords, TileSpeciality specialityToSkip, bool includeSourceCoords)
    {
        if (_grid.Cells.Count == 0)
            return null;

        Cell? best = null;
        float bestWeight = float.MinValue;
        foreach (Cell cell in _grid.GetCellsInRandomOrder())
        {
            float weight = TotalWeightOf(cell);
            // The cheap weight test comes first, so the skip rules run only for a cell that would
            // win. There is no floor at zero: a cell of -1 wins if the others weigh -2.
            if (weight <= bestWeight || ShouldSkipCell(cell, sourceCoords, includeSourceCoords, specialityToSkip))
                continue;

            best = cell;
            bestWeight = weight;
        }

        // If the skip rules refuse the whole board, a random cell is taken without applying them.
        return best ?? _grid.Cells.DeterministicRandomInSelf();
    }

    /// <summary>The cell from which a booster hits the most weight; null when there is none.</summary>
    public Cell? SelectComboTarget(TileSpeciality boosterSpeciality)
    {
        DamageArea? bestArea = null;
        float bestSum = float.MinValue;
        foreach (Cell cell in _grid.Cells.Count == 0 ? [] : _grid.GetCellsInRandomOrder())
        {
            // The centre must itself be worth hitting; a rich area around a refused or negative
            // cell is not considered.
            if (TotalWeightOf(cell) < 0 || ShouldSkipCell(cell))
                continue;

            DamageArea area = new(boosterSpeciality, cell.Coords, _grid);
            float sum = GetSumDamage(area);
            // An area that sums to 0 still beats the starting value, so bestArea stays null only
            // if no cell qualifies as a centre.
            if (sum <= bestSum)
                continue;

            bestArea = area;
            bestSum = sum;
        }

        return bestArea is null ? null : FindTargetIn(bestArea);
    }

    private static bool ShouldSkipCell(
        Cell cell,
        Coords? sourceCoords = null,
        bool includeSourceCoords = false,
        TileSpeciality specialityToSkip = TileSpeciality.None)
    {
        // With the default null source this comparison is false, so callers that pass only a cell
        // test nothing but its state.
        if (sourceCoords == cell.Coords && !includeSourceCoords)
            return true;

        Cell mainCell = cell.GetMainCellReference(out _);
        if ((mainCell != cell && mainCell.IsBusy == 0) || cell.HasMultiSizeCellReferenceWithCellOverlay())
            return true;

        if (cell.Tile is not { } tile)
            return false;

        // An invincible tile without armour rules its cell out only while there is no background
        // to hit; with a BackgroundCount of 1 the cell stays a candidate.
        return (tile.IsAnyOf(TileState.Invincible) && !tile.HasAnyArmor() && cell.BackgroundCount < 1)
            || (tile.IsAnyOf(TileState.GondolaMod) && tile.GetParam(TileParamEnum.GondolaReached) > 0)
            || (specialityToSkip != TileSpeciality.None && tile.Speciality == specialityToSkip);
    }

    /// <summary>
    /// Rows are as wide as the largest board, not the current one, so the array fits smaller boards
    /// too: X 2, Y 3 is entry 3 * MaxDimensionX + 2.
    /// </summary>
    private static int IndexOf(Coords coords) => (coords.Y * Grid.MaxDimensionX) + coords.X;

    private void Weigh(Cell cell) => _totalWeights[IndexOf(cell.Coords)] = _weightDeterminer.DetermineWeight(cell);

    private float TotalWeightOf(Cell cell) => _totalWeights[IndexOf(cell.Coords)];

    private float GetSumDamage(DamageArea area)
    {
        _countedCells.Clear();
        float sum = 0;
        for (int x = area.FromX; x <= area.ToX; x++)
        {
            for (int y = area.FromY; y <= area.ToY; y++)
            {
                if (!_grid.TryGetCell(new Coords(x, y), out Cell? cell))
                    continue;

                Cell mainCell = cell.GetMainCellReference(out _);
                // Cells that share a main cell count once: four cells of one item weighing 5 add
                // 5, not 20. Negative weights count as 0, so 4, -3 and 2 add up to 6.
                if (!ShouldSkipCell(mainCell) && _countedCells.Add(mainCell))
                    sum += Math.Max(0, TotalWeightOf(mainCell));
            }
        }

        return sum;
    }

    /// <summary>
    /// Prefers the area's own target coordinates, then the heaviest cell of the area that is worth
    /// hitting. If there is none, it returns the first choice after all, which may be null.
    /// </summary>
    private Cell? FindTargetIn(DamageArea area)
    {
        Cell? target = _grid.GetCell(area.GetTargetCoords());
        if (target is not null && IsWorthHitting(target))
            return target;

        Cell? best = null;
        foreach (Coords coords in area.GetAllCoords())
        {
            if (_grid.TryGetCell(coords, out Cell? cell)
                && IsWorthHitting(cell)
                && (best is null || TotalWeightOf(cell) > TotalWeightOf(best)))
                best = cell;
        }

        return best ?? target;
    }

    private bool IsWorthHitting(Cell cell) => TotalWeightOf(cell) >= 0 && !ShouldSkipCell(cell);
}
