/*
 * Turns a cell into one number: the table weights of its layers, plus bonuses for unfinished
 * goals, for a drop item above it, and for a tile that TNT or tuk-tuks want or a frame beside an
 * animal. Init has to run before DetermineWeight, because it binds the board and gathers the TNT
 * targets and tuk-tuk colours that AddTile looks up. Those stay as they were at Init, whereas goal
 * counts, tiles and neighbours are read afresh on each call. TryWeighLayers decides first whether
 * the bonuses are considered at all.
 */
using System.Collections.Concurrent;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Reactions.Handling;

namespace Tilewind.Match3.Simulation.Targeting;

/// <summary>Weighs a cell by its layers, the goals of the level and what stands around it.</summary>
public sealed class StandardLayerWeightDeterminer(MechanicTargetingSettings settings)
{
    private const int MostRowsToDropItem = 100;

    // Simulations of other threads report here too.
    private static readonly ProcessValue<ConcurrentDictionary<GeneralizedLayer, bool>> s_loggedMissingLayers =
        ProcessValue<ConcurrentDictionary<GeneralizedLayer, bool>>.MadeBy(static () => new());

    /// <summary>
    /// Scratch list that TryWeighLayers clears and refills for each cell.
    /// </summary>
    private readonly List<GeneralizedLayer> _layers = [];
    private readonly List<TntGoal> _tntGoals = [];

    private Grid _grid = null!;
    private GoalsSystem _goalsSystem = null!;

    /// <summary>The colours that tuk-tuks collect, one bit each.</summary>
    private int _tukTukKinds;

    public void Init(Grid grid, GoalsSystem goalsSystem)
    {
        _grid = grid;
        _goalsSystem = goalsSystem;
        // Both collections start empty, so a second Init does not carry over targets of the
        // previous board.
        _tntGoals.Clear();
        _tukTukKinds = 0;

        foreach (Cell cell in grid.Cells)
        {
            // Compared by value, so two TNT cells with the same target and kind leave one entry.
            TntGoal goal = new(cell.TntTarget, cell.TntKind);
            if (cell.IsAnyOf(CellState.Tnt) && !_tntGoals.Contains(goal))
                _tntGoals.Add(goal);

            // Bits are merged with OR, so a second tuk-tuk of the same colour changes nothing.
            if (cell.Tile is { Speciality: TileSpeciality.TukTuk } tukTuk)
                _tukTukKinds |= ((TileKinds)tukTuk.GetParam(TileParamEnum.TukTukColor)).ToBit();
        }
    }

    /// <summary>
    /// Returns a cell's weight. It is 0 for a cell without a layer that the table lists, whatever bonuses would apply.
    /// </summary>
    public float DetermineWeight(Cell cell)
    {
        if (!TryWeighLayers(cell, out float weight))
            return 0;

        // Added up one by one: cells that weigh the same must do so to the last bit.
        AddGoals(cell, ref weight);
        weight += WeighDropItemAbove(cell);
        if (cell.Tile is { } tile)
            AddTile(cell, tile, ref weight);

        return weight;
    }

    /// <summary>
    /// The result tells whether a layer was listed, not whether the weight is above 0: a listed
    /// layer of weight 0 returns true, and the cell still gets its bonuses.
    /// </summary>
    private bool TryWeighLayers(Cell cell, out float weight)
    {
        _layers.Clear();
        CellLayerAnalyzer.GetGeneralizedLayers(cell, _layers);

        weight = 0;
        bool isAnyKnown = false;
        foreach (GeneralizedLayer layer in _layers)
        {
            if (settings.TargetingWeightTable.TryGetValue(layer, out float layerWeight))
            {
                weight += layerWeight;
                isAnyKnown = true;
            }
            else if (s_loggedMissingLayers.Value.TryAdd(layer, true))
            {
                // TryAdd succeeds once per layer, which keeps a gap in the table from being logged
                // for each cell that has it.
                QzvDebug.LogError(LogCat.Match3, $"{layer} not found in weight table");
            }
        }

        // Nothing under ivy can be hit before it.
        if (cell.IsAnyOf(CellState.Ivy)
            && settings.TargetingWeightTable.TryGetValue(GeneralizedLayer.Ivy, out float ivyWeight))
        {
            // Replaces the sum instead of adding to it: layers worth 7 under ivy worth 10 give 10,
            // not 17.
            weight = ivyWeight;
            isAnyKnown = true;
        }

        return isAnyKnown;
    }

    private void AddGoals(Cell cell, ref float weight)
    {
        Dictionary<GoalType, float> goalWeights = settings.GoalTypeRelatedWeights;
        foreach ((GoalType goal, int _) in _goalsSystem.OriginalGoals)
        {
            // A finished goal gives no bonus, but a weight that a caller has stored keeps the old
            // bonus until that cell is weighed again.
            if (_goalsSystem.GetLeftGoalCount(goal) < 1)
                continue;

            if (goalWeights.TryGetValue(goal, out float goalWeight)
                && GoalState.IsCellContainsGridBasedGoalRelatedItem(cell, goal))
                weight += goalWeight;

            // Colour goals share the single weight listed under TileKindTypes. This test is
            // independent of the one above, so a goal that passes both adds both weights.
            if (goal.IsTileKind()
                && cell.Tile is { } tile
                && tile.Kind.ToGoalType() == goal
                && goalWeights.TryGetValue(GoalType.TileKindTypes, out float colorWeight))
                weight += colorWeight;
        }
    }

    /// <summary>
    /// Searches from the cell towards higher Y, and the nearest drop item decides. With a weight of
    /// 10 and a step of 2, an item one row up gives 8 and one three rows up gives 4; six rows up
    /// gives -2, as there is no floor. A cell that holds the item itself gets 0.
    /// </summary>
    private float WeighDropItemAbove(Cell cell)
    {
        for (int rows = 0; rows <= MostRowsToDropItem && cell.Coords.Y + rows < _grid.Height; rows++)
        {
            Coords above = new(cell.Coords.X, cell.Coords.Y + rows);
            if (!_grid.HasSpecAt(above, TileSpeciality.DropItem))
                continue;

            return rows == 0 ? 0 : settings.WeightUnderDropItem - (settings.DropItemWeightDiminishStep * rows);
        }

        return 0;
    }

    private void AddTile(Cell cell, Tile tile, ref float weight)
    {
        foreach (TntGoal goal in _tntGoals)
        {
            if (!TileHitReactionHandler.IsTileMatchTargetType(goal.TargetType, goal.TntKind, tile.Asset, tile.Kind))
                continue;

            weight += settings.TntGoalWeight;
            // One bonus is enough, however many TNT goals the tile would serve.
            break;
        }

        // Without tuk-tuks the mask is 0 and no tile matches.
        if (tile.Asset == TileAsset.Simple && (_tukTukKinds & tile.Kind.ToBit()) != 0)
            weight += settings.TukTukGoalWeight;

        if (IsFrameNearAnimal(cell, tile))
            weight += settings.FrameNearAnimalWeight;
    }

    /// <summary>
    /// Only a frame without the animal qualifies, and one adjacent frame with an animal is enough;
    /// more do not raise the bonus.
    /// </summary>
    private bool IsFrameNearAnimal(Cell cell, Tile tile)
    {
        if (tile.Speciality != TileSpeciality.Frame || tile.IsAnyOf(TileState.AnimalMod))
            return false;

        foreach (Cell neighbour in _grid.GetAdjacentCells(cell.Coords))
        {
            if (neighbour.Tile is { Speciality: TileSpeciality.Frame } frame && frame.IsAnyOf(TileState.AnimalMod))
                return true;
        }

        return false;
    }
}
