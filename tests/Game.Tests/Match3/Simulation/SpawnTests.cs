/*
 * Checks which tiles a spawner gives, and in which order, under fixed lists, caps, goals, weights
 * and a won level. Spawn plays the same small level twice on one spawn system and wants equal
 * lists, then returns the list as text such as "Simple Blue, DropItem None". SpawnInLevel does the
 * work: it resets the random numbers, prepares goals and spawner cache, then takes tiles one by
 * one from the entry cell.
 */
using Engine.Testing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Tests.Match3.Simulation;

public class SpawnTests
{
    private static readonly TileSpawnSettings s_anyRed = new() { Kind = TileKinds.Red };

    [Fact]
    public void Fixed_tiles_come_first_and_in_their_order()
    {
        SpawnerSettings spawner = new()
        {
            TilesSettings = [s_anyRed],
            FixedTilesToPreSpawn =
            [
                new PreSpawnedTile { TileKind = TileKinds.Blue, Count = 2 },
                new PreSpawnedTile { Speciality = TileSpeciality.DropItem, Count = 1 },
            ],
        };

        // The three fixed tiles use up the list, so the fourth comes from the ordinary settings.
        Assert.Equal("Simple Blue, Simple Blue, DropItem None, Simple Red", Spawn(spawner, count: 4));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 1)]
    [InlineData(101, 3)]
    public void A_cap_holds_from_one_to_a_hundred(int cap, int spawned)
    {
        using TestStage stage = new();
        SpawnerSettings spawner = new()
        {
            TilesSettings =
                [new TileSpawnSettings { Asset = TileAsset.Litter, Kind = TileKinds.None, MaxAllowedItemsOnGrid = cap }],
        };

        // Only litter is counted, so it does not matter what comes, if anything, once the cap is
        // reached. A cap of 0 or 101 does not limit the three tiles, while a cap of 1 lets a
        // single one through.
        Assert.Equal(spawned, Spawn(spawner, count: 3).Split(", ").Count(tile => tile == "Litter None"));
    }

    [Fact]
    public void Goal_tiles_stop_when_the_board_holds_enough()
    {
        SpawnerSettings spawner = new()
        {
            TilesSettings =
            [
                new TileSpawnSettings { Asset = TileAsset.DropItem, SpawnUntilGoalReached = true, ProbabilityWeight = 1000 },
                new TileSpawnSettings { Kind = TileKinds.Red, ProbabilityWeight = 0 },
            ],
        };

        // The drop item holds all the weight and comes until the board has the two that the goal
        // wants. The red tile then follows despite its weight of 0, as it is the only choice left.
        Assert.Equal("DropItem None, DropItem None, Simple Red", Spawn(spawner, count: 3, dropItemsWanted: 2));
    }

    [Fact]
    public void Unused_colours_never_come_and_a_won_level_gets_plain_tiles()
    {
        SpawnerSettings spawner = new() { TilesSettings = [new TileSpawnSettings { Kind = TileKinds.White }, s_anyRed] };

        // The white setting is passed over, which leaves red. Once the level is won the settings
        // no longer decide, and any of the four plain colours may come.
        Assert.Equal("Simple Red", Spawn(spawner, 1));
        Assert.Matches("^Simple (Green|Yellow|Blue|Red)$", Spawn(spawner, 1, isWon: true));
    }

    /// <summary>Lists what spawns in a level, which is the same in the next one.</summary>
    private static string Spawn(SpawnerSettings spawner, int count, int dropItemsWanted = 0, bool isWon = false)
    {
        // Both levels share these two systems, so anything that Setup fails to clear, such as
        // used-up fixed tiles, shows as a different second list.
        GoalsSystem goals = new();
        M3SpawnSystem system = new(goals, new SpawnerSettingsManager { SpawnerSettings = [spawner] });
        string first = SpawnInLevel(system, goals, count, dropItemsWanted, isWon);
        Assert.Equal(first, SpawnInLevel(system, goals, count, dropItemsWanted, isWon));
        return first;
    }

    private static string SpawnInLevel(M3SpawnSystem system, GoalsSystem goals, int count, int dropItemsWanted, bool isWon)
    {
        // Both levels must start from the same random state, or their lists could differ by
        // chance.
        RandomSystem.Reset(7);
        Grid grid = Boards.Of(new string('.', count));
        Cell entry = grid.Cells[0];
        entry.Add(CellState.Spawner);
        HitStage stage = new(grid);
        PlainLevel level = new() { Grid = grid };
        if (dropItemsWanted > 0)
            level.Goals.AddNewGoal(GoalType.DropItems, dropItemsWanted);

        // The order matters: the goal is in the level before the goals system reads it, and the
        // spawn system is set up before its cache is filled.
        goals.RefreshForLevel(level);
        system.Setup(level);
        system.UpdateSpawnerCache(grid, initialLoop: true);

        List<string> tiles = [];
        // Each new tile is swapped from the entry to the farthest empty cell, which frees the
        // entry for the next. With a count of 4 the tiles end up in cells 3, 2, 1 and 0. They stay
        // on the board, so caps and goals can count them. If nothing spawns, the list just ends
        // early.
        for (int i = count - 1; i >= 0; i--)
        {
            if (!system.TrySpawnNewTilesFromSpawners(stage, stage.Reactions, [], isWon))
                break;

            tiles.Add($"{entry.Tile!.Asset} {entry.Tile.Kind}");
            if (i > 0)
                entry.SwapTileWith(grid.Cells[i]);
        }

        return string.Join(", ", tiles);
    }
}
