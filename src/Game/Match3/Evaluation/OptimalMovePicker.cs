/*
 * Picks the next move for automatic play. GetBestPossibleMove searches the board's moves and
 * returns the first one that fits the ordered wishes of ListPriorities; only if none fits does
 * GetBestByTrial simulate moves on clones. A trial is judged by how much the weight of board and
 * open goals drops, which the Evaluate methods compute from the cells, the tiles and the table
 * s_weights. The class keeps nothing between calls, but the trials work with the caller's spawn
 * system, which is not cloned.
 */
using System.Collections.Frozen;
using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Evaluation;

/// <summary>Chooses a move for automatic play: strong combinations first, else the move that does most when tried out.</summary>
public static class OptimalMovePicker
{
    /// <summary>
    /// Given to the simulation twice, in its input parameters and as an argument, so both must come
    /// from this constant.
    /// </summary>
    private const int TurnsLimit = 55;

    /// <summary>
    /// The comparison is strict, so the sixth booster is the first that costs anything.
    /// </summary>
    private const int MostUsefulBoosters = 5;
    /// <summary>
    /// Either of the two flags is enough to make a tile on a spawner count as blocking.
    /// </summary>
    private const TileState HeldInPlace = TileState.ArmorMod | TileState.ZeroGravity;

    /// <summary>
    /// Goals dominate the comparison of moves: progress from 0.2 to 0.3 gains 300, while a removed
    /// ice layer gains 5.
    /// </summary>
    private const float GoalWeight = 3000;

    /// <summary>
    /// Weights per layer or piece. A tile with one chain layer and two vase layers gets 1 * 5 + 2 *
    /// 4 = 13 from this list.
    /// </summary>
    private static readonly (TileParamEnum Param, string Id)[] s_layerWeights =
    [
        (TileParamEnum.ChainLayerCount, "chain"),
        (TileParamEnum.IceLayerCount, "ice"),
        (TileParamEnum.VaseLayerCount, "vase"),
        (TileParamEnum.EggLayerCount, "egg"),
        (TileParamEnum.FlowerPotLayerCount, "flowerpot"),
        (TileParamEnum.SquidsCount, "squid_hp"),
    ];

    /// <summary>
    /// Weights per covered cell. All of them are applied to each tile, so together they act as one
    /// factor of 9 on its area.
    /// </summary>
    private static readonly string[] s_sizeWeights =
    [
        "squid_cell_size", "bowling_cell_size", "bush_cell_size", "giant_pinata_cell_size", "safe_cell_size",
        "icebar_cell_size", "metalbar_cell_size", "slotmachine_cell_size", "bigmonkey_cell_size",
    ];

    /// <summary>
    /// Built once, when the class is first used. The catalog's entries are added last, under keys
    /// from GetWeightId, and with duplicate keys the last entry wins without an exception. Their
    /// prefix keeps them apart from the fixed ids above. Negative weights stand for things worth
    /// having, since they make the board lighter.
    /// </summary>
    private static readonly FrozenDictionary<string, float> s_weights = new (float Weight, string[] Ids)[]
    {
        (-25, ["bolt_bolt"]),
        (-10, ["bomb_lb"]),
        (-5, ["bolt_booster"]),
        (-3, ["booster_booster"]),
        (1,
        [
            "adjacent_hp", "bigmonkey_cell_size", "bowling_cell_size", "bush_cell_size", "furry_pal", "giant_pinata_cell_size",
            "grass", "icebar_cell_size", "ivy", "metalbar_cell_size", "not_out_of_bees", "not_out_of_rabbits",
            "safe_cell_size", "shelf_empty", "slotmachine_cell_size", "squid_cell_size",
        ]),
        (2, ["egg", "empty_cell", "flowerpot", "monkey", "squid_hp"]),
        (3, ["sand_mod"]),
        (4, ["hen", "safe_hp", "vase"]),
        (5, ["bush_hp", "chain", "excess_booster", "ice"]),
        (6, ["bolt_blocked_in_corner", "bolt_with_armor"]),
        (7, ["bowling_hp"]),
        (1000, ["drop_item_on_dead_column"]),
        (1800, ["blocked_spawner"]),
    }
    .SelectMany(static row => row.Ids.Select(id => KeyValuePair.Create(id, row.Weight)))
    .Concat(TileCatalog.All.Select(static tile => KeyValuePair.Create(GetWeightId(tile.Speciality), tile.Weight)))
    .ToFrozenDictionary();

    /// <summary>The best move, or the default value when the board has none.</summary>
    /// <param name="spawnSystem">Used for the trials, and set up for the level each time.</param>
    public static PossibleMove GetBestPossibleMove(
        ILevel level,
        Grid grid,
        GoalsSystem goalsSystem,
        M3SpawnSystem spawnSystem,
        IGameController gameController)
    {
        // An empty set ends the method here, so the later steps can rely on at least one move.
        // Callers must check for the default value before they play the result.
        PossibleMoveSet moves = SearchMatchesSystem.SearchForAllPossibleMoves(grid);
        if (moves.Count == 0)
            return default;

        // Wishes form the outer loop, so a stronger wish beats a weaker one wherever the moves
        // stand in the set. Among moves that fit the same wish the first is taken, without any
        // simulation.
        foreach (Predicate<PossibleMove> isWanted in ListPriorities(gameController.RemainingMoves))
        {
            foreach (PossibleMove move in moves)
            {
                if (isWanted(move))
                    return move;
            }
        }

        return GetBestByTrial(moves, level, grid, goalsSystem, spawnSystem, gameController);
    }

    /// <summary>
    /// Color bombs are left out on purpose of both booster tests, so callers that want them too ask
    /// with IsColorBomb.
    /// </summary>
    public static bool IsRegularBoosterOrPropeller(TileSpeciality speciality) =>
        IsRegularBooster(speciality) || speciality == TileSpeciality.Propeller;

    public static bool IsRegularBooster(TileSpeciality speciality) =>
        IsLineBreaker(speciality) || speciality == TileSpeciality.Bomb;

    public static bool IsLineBreaker(TileSpeciality speciality) => TileSpecialityHelper.IsLineBreaker(speciality);

    /// <summary>
    /// The order of the yields is the ranking. It is produced lazily, so a later wish is only
    /// created after the earlier ones matched no move. With one move left, the three wishes about
    /// match length drop out and eight remain.
    /// </summary>
    private static IEnumerable<Predicate<PossibleMove>> ListPriorities(int remainingMoves)
    {
        // A special tile made by the last move would never be used.
        bool canUseNewBoosters = remainingMoves >= 2;

        if (canUseNewBoosters)
            yield return static move => IsSwap(move) && move.GetLongestMatchLength() >= 5;

        // Bolt combinations need no later move to pay off, so they are wanted even on the last
        // one.
        yield return Combining(IsColorBomb, IsColorBomb);
        yield return Combining(IsColorBomb, IsRegularBoosterOrPropeller);

        if (canUseNewBoosters)
            yield return static move => IsSwap(move) && move.GetMaxEqualMatchesLength() >= 5;

        yield return Combining(IsBomb, IsBomb);
        yield return Combining(IsPropeller, IsPropeller);
        yield return Combining(IsPropeller, IsRegularBooster);
        yield return Combining(IsLineBreaker, IsLineBreaker);
        // Pairs of bombs and pairs of line breakers were already taken above, which leaves a bomb
        // with a line breaker for this wish.
        yield return Combining(IsRegularBooster, IsRegularBooster);
        // The only wish for a double tap. It stands behind the combinations, so a bolt is not
        // spent alone while it could be swapped with another booster.
        yield return static move => !IsSwap(move) && move.HasSpeciality(TileSpeciality.ColorBomb);

        // Matches of 5 or more were taken by the first wish, so the length here is exactly 4.
        if (canUseNewBoosters)
            yield return static move => IsSwap(move) && move.GetLongestMatchLength() >= 4;
    }

    /// <summary>
    /// Double taps are ruled out first, as a combination takes a swap of two tiles.
    /// </summary>
    private static Predicate<PossibleMove> Combining(Predicate<TileSpeciality> one, Predicate<TileSpeciality> other) =>
        move => IsSwap(move) && move.Combines(one, other);

    /// <summary>
    /// Every type other than DoubleTap counts as a swap.
    /// </summary>
    private static bool IsSwap(PossibleMove move) => move.Type != PossibleMoveType.DoubleTap;

    private static bool IsColorBomb(TileSpeciality speciality) => speciality == TileSpeciality.ColorBomb;

    private static bool IsBomb(TileSpeciality speciality) => speciality == TileSpeciality.Bomb;

    private static bool IsPropeller(TileSpeciality speciality) => speciality == TileSpeciality.Propeller;

    /// <summary>Plays every move on copies of the board and of the goals, and takes what lightens them most.</summary>
    private static PossibleMove GetBestByTrial(
        PossibleMoveSet moves,
        ILevel level,
        Grid grid,
        GoalsSystem goalsSystem,
        M3SpawnSystem spawnSystem,
        IGameController gameController)
    {
        // Computed once for all trials, because they change only clones and the starting position
        // stays the same.
        float weightBefore = EvaluateGridWeight(grid) + EvaluateGoals(goalsSystem);
        PossibleMove best = default;
        // Matters only once a best move exists; the first scored move is taken even if its gain is
        // negative.
        float mostGain = 0;

        foreach (PossibleMove move in moves)
        {
            // A trial that throws costs only its own move: the failure is logged and the loop goes
            // on with the next one.
            try
            {
                GoalsSystem triedGoals = goalsSystem.Clone();
                Grid triedGrid = grid.Clone();
                Play(move, triedGrid, triedGoals, level, spawnSystem, gameController);

                // Completing the goals beats any gain, so the search stops here and the remaining
                // moves are not tried.
                if (triedGoals.HasCompletedGoals())
                    return move;

                // Positive when the position got lighter. A goal that goes from 0.5 to 0.6 and one
                // lost ice layer give 300 + 5 = 305, if nothing else changes.
                float gain = weightBefore - (EvaluateGridWeight(triedGrid) + EvaluateGoals(triedGoals));
                // While best has no matches it counts as unset, so the next scored move replaces
                // it. With gains of -12, -3 and -3 the first is taken, the second replaces it, and
                // the third does not, since a tie keeps the earlier move.
                if (best.Matches is null || gain > mostGain)
                {
                    best = move;
                    mostGain = gain;
                }
            }
            catch (Exception failure)
            {
                QzvDebug.LogError(LogCat.Match3, $"Move Pick Exception {failure.Message}\n{failure.StackTrace}");
            }
        }

        // If no trial yielded a best move, for example because each one threw, some move from the
        // full set is returned, so automatic play can still go on.
        return best == default ? moves.DeterministicRandomInSelf() : best;
    }

    /// <summary>
    /// Works through its arguments: the caller passes clones and afterwards weighs the same grid
    /// and goals, while the return value of the simulation is not used.
    /// </summary>
    private static void Play(
        PossibleMove move,
        Grid grid,
        GoalsSystem goalsSystem,
        ILevel level,
        M3SpawnSystem spawnSystem,
        IGameController gameController)
    {
        // Must come before the simulation, as one spawn system serves all trials and was last used
        // by the previous one.
        spawnSystem.Setup(level);
        SimulationInputParams inputParams = new()
        {
            UsedKinds = level.UsedKinds,
            Settings = gameController.Settings,
            SimulateLoopException = gameController.SimulateLoopException,
            TurnsLimit = TurnsLimit,
        };

        GravitySystem simulator = new(inputParams, goalsSystem);
        simulator.CreateSimulationSync(grid, move.ToPlayerInput(), TurnsLimit, assistParams: null, spawnSystem);
    }

    /// <summary>How much of the goals is left.</summary>
    public static float EvaluateGoals(GoalsSystem goalsSystem)
    {
        float weight = 0;
        // Sums over the goals: progress values of 0.75 and 0.5 leave 750 + 1500 = 2250.
        foreach ((GoalType goal, float progress) in goalsSystem.GetGoalProgressValues())
            weight += (1 - progress) * GetGoalWeight(goal);

        return weight;
    }

    /// <summary>Returns the total weight of what is on the board.</summary>
    public static float EvaluateGridWeight(Grid grid)
    {
        float weight = 0;
        int boosters = 0;
        int blockedSpawners = 0;

        foreach (Cell cell in grid.Cells)
        {
            // A fresh flag per cell; otherwise one booster would make all later cells count as
            // boosters.
            bool isBooster = false;
            weight += EvaluateCellWeight(cell, grid, ref isBooster);
            if (isBooster)
                boosters++;

            if (!IsBlockedSpawner(cell))
                continue;

            // Comes on top of the cell's own weight. At 1800, freeing one spawner is worth as much
            // as 0.6 of a goal.
            weight += GetWeightFor("blocked_spawner");
            blockedSpawners++;
        }

        QzvDebug.Log(LogCat.Match3, $"Blocked: {blockedSpawners}");
        // A flat surcharge of 5, however many boosters there are beyond the limit.
        return boosters > MostUsefulBoosters ? weight + GetWeightFor("excess_booster") : weight;
    }

    public static float EvaluateCellWeight(Cell cell, Grid grid, ref bool isBooster)
    {
        // Background, ivy and tile add up independently. A cell with two background layers, one
        // ivy in the Ivy state and no tile weighs 2 + 1 + 2 = 5.
        float weight = 0;
        if (cell.BackgroundCount >= 1)
            weight += GetWeightFor("grass") * cell.BackgroundCount;

        if (cell.IvyCount > 0 && cell.IsAnyOf(CellState.Ivy))
            weight += GetWeightFor("ivy") * cell.IvyCount;

        return weight + (cell.Tile is { } tile
            ? EvaluateTileWeight(tile, cell, grid, ref isBooster)
            : GetWeightFor("empty_cell"));
    }

    /// <summary>
    /// A spawner without a tile is not blocked. With a tile it is blocked if the tile is held in
    /// place or cannot be matched.
    /// </summary>
    private static bool IsBlockedSpawner(Cell cell) => cell.IsAnyOf(CellState.Spawner)
        && cell.Tile is { } tile
        && (tile.IsAnyOf(HeldInPlace) || !tile.IsMatchable());

    /// <param name="isBooster">Becomes true for a booster, and else stays as it is.</param>
    public static float EvaluateTileWeight(Tile tile, Cell cell, Grid grid, ref bool isBooster)
    {
        float weight = GetWeightFor(GetWeightId(tile.Speciality));
        foreach ((TileParamEnum param, string id) in s_layerWeights)
            weight += GetWeightFor(id) * tile.GetParam(param);

        weight += GetAdjacentHpWeight(tile) + GetEmptinessWeight(tile);

        // A tile of 2 by 3 covers 6 cells and gets 6 * 9 = 54 from the size ids; a size of zero in
        // one direction adds nothing.
        int size = tile.GetParam(TileParamEnum.SizeX) * tile.GetParam(TileParamEnum.SizeY);
        foreach (string id in s_sizeWeights)
            weight += GetWeightFor(id) * size;

        if (tile.IsAnyOf(TileState.AnimalMod))
            weight += GetWeightFor("furry_pal");

        // Sand as a speciality is already weighed through the catalog, so the modifier is added
        // only when it lies on something else.
        if (tile.IsAnyOf(TileState.SandMod) && tile.Speciality != TileSpeciality.Sand)
            weight += GetWeightFor("sand_mod");

        // Returns early, as a drop item is no booster. On a dead column it costs 1000, a third of
        // a goal, which steers the trials away from such places.
        if (tile.Speciality == TileSpeciality.DropItem)
            return IsOnDeadColumn(cell, grid) ? weight + GetWeightFor("drop_item_on_dead_column") : weight;

        if (!IsColorBomb(tile.Speciality) && !IsRegularBoosterOrPropeller(tile.Speciality))
            return weight;

        // Set before the neighbours are looked at, so a booster counts towards the limit even when
        // its surroundings add nothing.
        isBooster = true;
        string? surroundings = GetSurroundingsOfBooster(tile, cell.Coords, grid);
        return surroundings is null ? weight : weight + GetWeightFor(surroundings);
    }

    /// <summary>Writes down the cells north, east, south and west of a place, and what stands on them.</summary>
    public static void FillNeigbours(Cell?[] cells, TileSpeciality[] specialities, Grid grid, Coords center)
    {
        // Both arrays are filled in step, in the order of GetAllStraight, and must be long enough
        // for all its directions. Where there is no cell or no tile, None is written, so entries
        // from an earlier use do not survive.
        int index = 0;
        foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
        {
            cells[index] = grid.GetCell(center.GoSingleCardinalDirection(direction));
            specialities[index] = cells[index]?.Tile?.Speciality ?? TileSpeciality.None;
            index++;
        }
    }

    /// <summary>
    /// Stops at the first direction that fits; one swappable neighbour is enough for a bolt not to
    /// be stuck.
    /// </summary>
    public static bool IsExistSwappableCellAround(Coords coords, Grid grid)
    {
        foreach (CardinalDirections direction in CardinalDirectionsHelper.GetAllStraight())
        {
            if (HasNotNullSwappableTileAtCoords(coords.GoSingleCardinalDirection(direction), grid))
                return true;
        }

        return false;
    }

    /// <summary>
    /// All four conditions must hold, and their order guards against null: a place off the grid
    /// fails before its cell is touched.
    /// </summary>
    public static bool HasNotNullSwappableTileAtCoords(Coords coords, Grid grid) => grid.TryGetCell(coords, out Cell? cell)
        && cell.IsBaseCellSwappable()
        && cell.Tile is { } tile
        && tile.IsNoneOf(TileState.ArmorMod | TileState.NotSwappable);

    public static bool IsAnyNeigbour(TileSpeciality[] specialities, TileSpeciality speciality) =>
        specialities.Contains(speciality);

    /// <summary>
    /// Used both to build the table and to read it, so the two sides cannot drift apart. The key
    /// for a bomb is TileSpeciality.Bomb.
    /// </summary>
    private static string GetWeightId(TileSpeciality speciality) => $"TileSpeciality.{speciality}";

    private static float GetAdjacentHpWeight(Tile tile)
    {
        // Hen and monkey scale the hit points by 4 and by 2. With AdjacentHp 2, a tile with both
        // gets 2 * 4 * 2 = 16.
        float weight = GetWeightFor("adjacent_hp") * tile.GetParam(TileParamEnum.AdjacentHp);
        if (tile.IsAnyOf(TileState.HenMod))
            weight *= GetWeightFor("hen");

        return tile.IsAnyOf(TileState.MonkeyMod) ? weight * GetWeightFor("monkey") : weight;
    }

    /// <summary>
    /// Adds 1 for a hive or hat whose flag is still 0, and for a shelf with exactly 1 AdjacentHp;
    /// everything else adds nothing.
    /// </summary>
    private static float GetEmptinessWeight(Tile tile) => tile.Speciality switch
    {
        TileSpeciality.Hive when tile.GetParam(TileParamEnum.BeeHiveOutOfBeesFlag) == 0 => GetWeightFor("not_out_of_bees"),
        TileSpeciality.MagicHat when tile.GetParam(TileParamEnum.MagicHatOutOfRabbitsFlag) == 0 =>
            GetWeightFor("not_out_of_rabbits"),
        TileSpeciality.Shelf when tile.GetParam(TileParamEnum.AdjacentHp) == 1 => GetWeightFor("shelf_empty"),
        _ => 0,
    };

    /// <summary>Returns the weight of the combinations that a booster's neighbours allow.</summary>
    private static string? GetSurroundingsOfBooster(Tile tile, Coords coords, Grid grid)
    {
        // Each booster is judged from its own cell, so a pair counts twice: a bomb and a line
        // breaker side by side, with no other boosters near, both give bomb_lb and make the board
        // 20 lighter.
        TileSpeciality[] neighbours = new TileSpeciality[4];
        FillNeigbours(new Cell?[4], neighbours, grid, coords);
        bool isNearBolt = IsAnyNeigbour(neighbours, TileSpeciality.ColorBomb);
        bool isNearBomb = IsAnyNeigbour(neighbours, TileSpeciality.Bomb);
        bool isNearPropeller = IsAnyNeigbour(neighbours, TileSpeciality.Propeller);
        bool isNearLineBreaker = neighbours.Any(IsLineBreaker);

        // Obstacles are tested before partners. A bolt that is armored or has no swappable
        // neighbour adds 6, even with another bolt beside it, and so scores 31 worse than a free
        // pair member at -25.
        if (IsColorBomb(tile.Speciality))
        {
            if (tile.IsAnyOf(TileState.ArmorMod))
                return "bolt_with_armor";

            if (!IsExistSwappableCellAround(coords, grid))
                return "bolt_blocked_in_corner";

            if (isNearBolt)
                return "bolt_bolt";

            return isNearBomb || isNearPropeller || isNearLineBreaker ? "bolt_booster" : null;
        }

        // A bolt outranks the other neighbours, so a bomb between a bolt and a line breaker gets
        // -5 and not -10.
        if (isNearBolt)
            return "bolt_booster";

        // A bomb prefers another bomb to a line, a line prefers the bomb, and a propeller does not mind.
        return tile.Speciality switch
        {
            TileSpeciality.Propeller => isNearBomb || isNearPropeller || isNearLineBreaker ? "booster_booster" : null,
            TileSpeciality.Bomb when isNearBomb || isNearPropeller => "booster_booster",
            TileSpeciality.Bomb => isNearLineBreaker ? "bomb_lb" : null,
            _ when isNearBomb => "bomb_lb",
            _ => isNearPropeller || isNearLineBreaker ? "booster_booster" : null,
        };
    }

    /// <summary>Whether a drop item would have to leave its column to get off the board.</summary>
    private static bool IsOnDeadColumn(Cell cell, Grid grid)
    {
        // A lasting wall under the item decides the matter before the walk begins.
        if (HasLastingWall(cell, CardinalDirections.S))
            return true;

        // Walks down the column from the cell below to row 0. An item in row 3 with its despawner
        // in row 0 passes rows 2 and 1, and either one can end the walk with true.
        for (int y = cell.Coords.Y - 1; y >= 0; y--)
        {
            // A hole in the grid ends the column, even if there is a despawner further down.
            if (!grid.TryGetCell(new Coords(cell.Coords.X, y), out Cell? below))
                return true;

            // Must stay ahead of the wall test, since reaching this cell is what counts and not
            // passing through it.
            if (below.IsAnyOf(CellState.Despawner))
                return false;

            if (HasLastingWall(below, CardinalDirections.N_S) || IsWalledOffForLong(below))
                return true;
        }

        // No despawner was met down to row 0, so the column offers no way off the board.
        return true;
    }

    /// <summary>
    /// Visible and invisible walls count alike, and one matching direction suffices. Comparing with
    /// true makes a missing wall object count as no wall.
    /// </summary>
    private static bool HasLastingWall(Cell cell, CardinalDirections directions) =>
        cell.Walls?.Directions.IsAnyOf(directions) == true
        || cell.InvisibleWalls?.Directions.IsAnyOf(directions) == true;

    /// <summary>
    /// A single destructible wall does not make the column dead; only a cell closed both above and
    /// below does.
    /// </summary>
    private static bool IsWalledOffForLong(Cell cell) =>
        HasDestructibleWall(cell, CardinalDirections.N) && HasDestructibleWall(cell, CardinalDirections.S);

    /// <summary>
    /// The walls are stored by direction index, and an entry counts only while its Count is above
    /// zero.
    /// </summary>
    private static bool HasDestructibleWall(Cell cell, CardinalDirections direction) =>
        cell.DestructibleWalls?.DestructibleWall?[DestructibleWalls.CardinalToIndex(direction)] is { Count: > 0 };

    /// <summary>Returns the weight that one element adds to the board. A lighter board is better.</summary>
    public static float GetWeightFor(string id)
    {
        // Ids are compared as exact text, so a new one must be in the table or in TileCatalog
        // before it is used.
        if (s_weights.TryGetValue(id, out float weight))
            return weight;

        // A speciality that TileCatalog does not list ends up here: it weighs 0, and each tile of
        // it logs an error at every evaluation.
        QzvDebug.LogError(LogCat.Match3, $"Unmatched id: {id}");
        return 0;
    }

    /// <summary>
    /// The same factor for every goal type, so a tenth of any goal is worth 300.
    /// </summary>
    public static float GetGoalWeight(GoalType goal) => GoalWeight;
}
