/*
 * Checks a level's tiles, goals, drop items, TNT and colour collectors through five public Check
 * methods that keep no state between them. Each one needs the level's grid to be loaded. The goal
 * check compares the goals with the board, the spawners and the remote data. The drop item check
 * follows each item down cell by cell until it meets a despawner, an obstacle or the end of its
 * path. The TNT and colour checks both ask CanSupply whether the board or a spawner can deliver a
 * colour, and report through ReportShortage.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Simulation.Reactions.Handling;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.DevTools.LevelTools;

/// <summary>
/// Looks for mistakes in a level that has its remote data. Findings go to the engine's log; nothing is changed.
/// </summary>
public static class LevelIssuesDoctor
{
    private const int MaxGoals = 4;

    public static void CheckInvalidTilesStates(ILevel level)
    {
        string uid = level.Config.Uid;
        foreach (Cell cell in level.Grid!.Cells)
        {
            if (cell.Tile is not { } tile)
                continue;

            // A tile needs a speciality or a kind. With None for both it is neither a special tile
            // nor a coloured one.
            if (tile is { Speciality: TileSpeciality.None, Kind: TileKinds.None })
            {
                EngineLog.Error($"Level '{uid}' has wrong tile state at coord {cell.Coords} "
                    + $"TileSpeciality={tile.Speciality} TileKind={tile.Kind}");
            }

            if (tile.IsAnyOf(TileState.SkunkMod) && tile.HasParam(TileParamEnum.RestoresCount))
            {
                EngineLog.Warning($"Level '{uid}' contains Skunk with {tile.GetParam(TileParamEnum.RestoresCount)} HP parameter");
                break;
            }
        }

        // Only informs, and at most once per call, because Exists stops at the first match.
        if (level.Grid.Cells.Exists(static cell => IsArmoredBooster(cell.Tile)))
            EngineLog.Info($"Chained booster found on level '{uid}'");
    }

    /// <summary>
    /// Checks the number of goals first, then compares each goal that is neither a tile kind nor
    /// the score with what the board holds.
    /// </summary>
    public static void CheckGoalsInLevel(ILevel level, LevelRemoteData remoteData, SpawnerSettings[]? spawners)
    {
        string name = GetStagedName(level);
        CheckGoalCount(level.Goals, name);
        if (!level.Goals.AnyGoalsLeft())
            EngineLog.Error($"Level '{name}' does not have goals!");

        foreach (GoalType goal in Enum.GetValues<GoalType>().Where(static goal => !goal.IsTileKind() && goal != GoalType.Score))
        {
            int wanted = level.Goals.GetGoalValue(goal);
            int onBoard = CountOnBoard(level, goal, wanted);
            if (wanted == onBoard)
            {
                CompareWithRemoteGoals(level.Goals, remoteData, name);
                continue;
            }

            // A spawner can make up a difference: 10 wanted with 4 on the board passes if one
            // feeds the goal. IsSpawnable is tested first, so the spawners are searched only for
            // goals that can be spawned.
            bool isFed = goal.IsSpawnable() && IsFedBySpawner(level.Grid!, goal, spawners);
            // A goal of 0 with 3 items on the board is accepted, while a goal of 5 with 3 items
            // and no spawner is an error. Skunk goals are exempt from this comparison.
            if (goal != GoalType.Skunk && !isFed && wanted >= 1)
            {
                EngineLog.Error($"Level '{name}': Number of '{goal}' goals is not equal to items on grid. "
                    + $"LevelConfig: {wanted}. Grid: {onBoard}.");
            }
        }
    }

    /// <param name="filePath">Only printed.</param>
    public static void CheckDropItemsHaveExit(ILevel level, string filePath)
    {
        foreach (Cell cell in level.Grid!.Cells.Where(static cell => cell.Tile?.Speciality == TileSpeciality.DropItem))
            FollowDropItem(level, filePath, cell.Coords);
    }

    /// <summary>Whether the board has no cell below this position.</summary>
    public static bool AreAllEmptyUnder(Grid grid, Coords pos) =>
        !grid.Cells.Exists(cell => cell.Coords.X == pos.X && cell.Coords.Y < pos.Y);

    /// <summary>
    /// Checks that each TNT cell's colour is used by the level and that its count of targets can be
    /// reached. One cell can be reported for both reasons.
    /// </summary>
    public static void CheckTntTargets(ILevel level, SpawnerSettings[]? globalSpawners)
    {
        List<Cell> cells = level.Grid!.Cells;
        foreach (Cell tnt in cells.Where(static cell => cell.IsAnyOf(CellState.Tnt)))
        {
            if (!level.UsedKinds.Contains(tnt.TntKind))
                ReportShortage(level, "TNT", tnt, tnt.TntKind);

            // Simple targets may still come from a spawner. Targets of another type have to be on
            // the board already: a count of 5 needs at least 5 matching tiles.
            bool hasTargets = tnt.TntTarget == TntTargetType.Simple
                ? CanSupply(level.Grid, globalSpawners, tnt.TntKind, tnt.TntCount)
                : tnt.TntCount <= cells.Count(cell => cell.Tile is { } tile
                    && TileHitReactionHandler.IsTileMatchTargetType(tnt.TntTarget, tnt.TntKind, tile.Asset, tile.Kind));
            if (!hasTargets)
                ReportShortage(level, "TNT", tnt, tnt.TntKind);
        }
    }

    /// <summary>A tile that covers several cells is reported for each of them.</summary>
    public static void CheckForColoredTargets(ILevel level, SpawnerSettings[]? globalSpawners)
    {
        foreach (Cell cell in level.Grid!.Cells)
        {
            // Goes through the main cell to find the tile, but the reports below name the covered
            // cell itself.
            if (cell.GetMainCellReference(out _).Tile is not { } tile)
                continue;

            (IEnumerable<TileKinds> colors, int required) = GetWantedColors(tile);
            // A colour that fills several slots comes up once for each of them, so its report can
            // repeat. Tiles that want no colours skip this loop.
            foreach (TileKinds color in colors)
            {
                if (!level.UsedKinds.Contains(color))
                    ReportShortage(level, tile.Speciality.ToString(), cell, color);
                if (!CanSupply(level.Grid, globalSpawners, color, required))
                    ReportShortage(level, tile.Speciality.ToString(), cell, color);
            }
        }
    }

    /// <summary>
    /// Stages count from 0 but are printed from 1, so stage 0 of level "abc" becomes "abc.1".
    /// </summary>
    private static string GetStagedName(ILevel level) => $"{level.LevelUid}.{level.Stage + 1}";

    /// <summary>
    /// Accepts null, so callers can pass a cell's tile unchecked. The "or" patterns belong to the
    /// speciality test alone, so the armour is required for all five boosters.
    /// </summary>
    private static bool IsArmoredBooster(Tile? tile) => tile is not null
        && tile.IsAnyOf(TileState.ArmorMod)
        && tile.Speciality is TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker or TileSpeciality.Bomb
            or TileSpeciality.ColorBomb or TileSpeciality.Propeller;

    // Flower pots leave petals and bushes leave grass, so those count as goals before any is on the board.
    private static void CheckGoalCount(GoalState goals, string name)
    {
        Dictionary<GoalType, int> present = [];
        foreach (GoalType goal in GoalTypeExtensions.TileKindTypes().Concat(GoalTypeExtensions.GridBasedTypes()))
        {
            // A goal that is only fed counts as well, even if its own value is 0. Three goals of
            // their own plus two that are only fed make five, which is over the limit.
            bool isPresent = Has(goal) || (goal.GetFeeder() is { } feeder && Has(feeder));
            // TryAdd fails if the goal was already listed, which happens when the joined sequences
            // yield it twice. The first entry then stays.
            if (isPresent && !present.TryAdd(goal, goals.GetGoalValue(goal)))
                EngineLog.Error($"Level '{name}' contains multiple goals of type {goal}\n{List()}");
        }

        if (present.Count > MaxGoals)
            EngineLog.Error($"Level '{name}' has {present.Count} goals, but only {MaxGoals} are allowed.\n{List()}");

        bool Has(GoalType goal) => goals.GetGoalValue(goal) >= 1;

        string List() => string.Join(", ", present.Select(static entry => $"{entry.Key} = {entry.Value}"));
    }

    // The goal state counts what cells hold, and so knows nothing of the walls between them.
    private static int CountOnBoard(ILevel level, GoalType goal, int wanted) => goal == GoalType.DestructibleWall
        ? level.Grid!.Cells.SelectMany(static cell => cell.DestructibleWalls?.DestructibleWall ?? [])
            .Count(static wall => wall?.Count > 0)
        : level.Goals.DebugCalculateExpectedGoalTargetCountFromCurrentGrid(level.Grid!, goal, wanted);

    /// <summary>
    /// Finds tile kind goals that differ between the remote data and the level's goal state. A
    /// remote value of 20 against 18 in the state is an error, but a remote value of 0 passes as
    /// long as the goal exists. Without remote tile kind goals there is nothing to compare.
    /// </summary>
    private static void CompareWithRemoteGoals(GoalState goals, LevelRemoteData remoteData, string name)
    {
        foreach ((GoalType goal, int remoteValue) in remoteData.GetGoalData().TileKindGoals ?? [])
        {
            if (!goals.DoesGoalExist(goal))
            {
                EngineLog.Error($"Level '{name}: Remote data contains goal {goal},"
                    + "but it was removed on level preprocess due to grid state\n"
                    + "(grid doesn't contain related tile and it will not spawn during gameplay).");
            }
            else if (remoteValue >= 1 && goals.GetGoalValue(goal) != remoteValue)
            {
                EngineLog.Error($"Level '{name}: '{goal}' goal has remote config value {remoteValue}"
                    + $"\nbut it is changed to {goals.GetGoalValue(goal)} during level preprocess.");
            }
        }
    }

    private static IEnumerable<Cell> GetSpawnerCells(Grid grid) =>
        grid.Cells.Where(static cell => cell.IsAnyOf(CellState.Spawner));

    /// <summary>
    /// Stops at the first spawner that can yield the goal, so an unknown uid is logged only if its
    /// cell comes before that one. Without spawner cells the answer is false.
    /// </summary>
    private static bool IsFedBySpawner(Grid grid, GoalType goal, SpawnerSettings[]? spawners)
    {
        foreach (Cell cell in GetSpawnerCells(grid))
        {
            SpawnerSettings? spawner = SpawnerSettings.FindSpawnerByUid(spawners, cell.SpawnerUid);
            if (spawner is null)
            {
                EngineLog.Error($"M3: Found spawner on grid with non-existent spawner uid {cell.SpawnerUid}, "
                    + $"max allowed uid = {spawners?.Length ?? 0}");
                // After the error, the search goes on with spawner 0 in place of the unknown one.
                // If that is missing too, the cell counts as feeding nothing.
                spawner = SpawnerSettings.FindSpawnerByUid(spawners, 0);
            }

            if (spawner?.IsSpawningAnyTileRelatedToGoal(goal) == true)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Traces the fall from the item's cell, with Y shrinking towards the bottom row at 0. Reaching
    /// a despawner ends the trace silently, and each other ending logs one error. The loop ends
    /// because a side step lands on an existing cell, from which the next move is down.
    /// </summary>
    private static void FollowDropItem(ILevel level, string filePath, Coords start)
    {
        Grid grid = level.Grid!;
        string item = $"{filePath}.\nDropItem from position {start}";
        Coords at = start;
        while (at.Y >= 0)
        {
            // A position without a cell is a gap. The item passes through it while the column has
            // cells further down, and otherwise tries to move to a neighbouring column.
            if (!grid.TryGetCell(at, out Cell? cell))
            {
                if (!AreAllEmptyUnder(grid, at))
                    at = new Coords(at.X, at.Y - 1);
                else if (FindSideStep(grid, at) is { } beside)
                    at = beside;
                else
                    break;
                // The new position may be a gap as well, so it has to go through the cell lookup
                // before any test below.
                continue;
            }

            // Tested before walls and hives, so a despawner cell with a wall on its south side
            // still counts as an exit.
            if (cell.IsAnyOf(CellState.Despawner))
                return;

            if (cell.HasAnyWall(CardinalDirections.S))
            {
                EngineLog.Error($"Level: {level.LevelUid} -- {item} cannot reach a despawner due to a Wall at {at}!");
                return;
            }

            if (cell.Tile?.Speciality == TileSpeciality.Hive)
            {
                EngineLog.Error($"Level: {level.LevelUid}-- {item} cannot reach a despawner due to a Hive at {at}!");
                return;
            }

            at = new Coords(at.X, at.Y - 1);
        }

        // The position has already moved one step too far: after leaving the bottom row it is at Y
        // -1, so the error names Y 0.
        var end = new Coords(at.X, at.Y + 1);
        EngineLog.Error($"Level: {level.LevelUid} -- {item} reached the end of its path at {end} without any despawners!");
    }

    /// <summary>
    /// Tries the left neighbour before the right one. A side qualifies only if its cell exists,
    /// accepts tiles and has no multi-size reference; null means that the item is stuck.
    /// </summary>
    private static Coords? FindSideStep(Grid grid, Coords hole)
    {
        foreach (Coords side in (Coords[])[new(hole.X - 1, hole.Y), new(hole.X + 1, hole.Y)])
        {
            if (grid.GetCell(side) is { } cell && cell.IsNoneOf(CellState.NotAcceptingTiles) && !cell.HasMultiSizeCellReference())
                return side;
        }

        return null;
    }

    /// <summary>
    /// One spawner that gives the colour is enough, whatever the required number. Without one, the
    /// board must hold that many tiles of the kind: 5 tiles fail a need of 6. A spawner uid that is
    /// not found is passed over here without a log entry.
    /// </summary>
    private static bool CanSupply(Grid grid, SpawnerSettings[]? spawners, TileKinds color, int required) =>
        GetSpawnerCells(grid).Any(cell => SpawnerSettings.FindSpawnerByUid(spawners, cell.SpawnerUid) is { } spawner
            && Spawns(spawner, color))
        || grid.Cells.Count(cell => cell.Tile?.Kind == color) >= required;

    // A spawner that lists no tiles gives all of the level's colours.
    private static bool Spawns(SpawnerSettings spawner, TileKinds color) =>
        spawner.TilesSettings.Length == 0
        || spawner.TilesSettings.Any(spawn =>
            spawn.Asset == TileAsset.Simple && (spawn.Kind == TileKinds.Undefined || spawn.Kind == color));

    /// <summary>
    /// Lists the colours a tile collects and the number needed of each. A squid of size 2 by 2 with
    /// a count of 6 reads only 4 slots but still asks for 6 tiles per colour. A slot holding 0
    /// becomes Undefined and is checked like any other colour. Tiles of other specialities want
    /// nothing.
    /// </summary>
    private static (IEnumerable<TileKinds> Colors, int Required) GetWantedColors(Tile tile)
    {
        return tile.Speciality switch
        {
            TileSpeciality.ColorCrate => ([tile.Kind], 1),
            TileSpeciality.Squid => Decode(
                TileParamEnum.SquidsState,
                TileParamEnum.SquidsCount,
                maxSlots: tile.GetParam(TileParamEnum.SizeX) * tile.GetParam(TileParamEnum.SizeY)),
            TileSpeciality.Soda => Decode(TileParamEnum.SodaColors, TileParamEnum.SodaBottlesCount),
            TileSpeciality.DynamiteBox => Decode(TileParamEnum.DynamiteBoxColors, TileParamEnum.DynamiteSticksCount),
            TileSpeciality.TukTuk =>
                ([(TileKinds)tile.GetParam(TileParamEnum.TukTukColor)], tile.GetParam(TileParamEnum.TukTukCount)),
            _ => ([], 0),
        };

        (IEnumerable<TileKinds>, int) Decode(TileParamEnum slots, TileParamEnum count, int maxSlots = int.MaxValue) => (
            Enumerable.Range(0, Math.Min(maxSlots, tile.GetParam(count)))
                .Select(slot => ColorSlots.Get(tile.GetParam(slots), slot))
                .Select(static color => color == 0 ? TileKinds.Undefined : (TileKinds)color),
            tile.GetParam(count));
    }

    /// <summary>
    /// Serves both a colour that the level does not use and one that falls short in number.
    /// </summary>
    private static void ReportShortage(ILevel level, string collector, Cell cell, TileKinds color) =>
        EngineLog.Error($"Level {GetStagedName(level)}:\n"
            + $"There are not enough board tiles or matching spawners for {collector} at {cell.Coords}({color}).");
}
