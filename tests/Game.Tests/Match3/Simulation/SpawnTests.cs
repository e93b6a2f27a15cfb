using Engine.Testing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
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

        Assert.Equal("DropItem None, DropItem None, Simple Red", Spawn(spawner, count: 3, dropItemsWanted: 2));
    }

    [Fact]
    public void Unused_colours_never_come_and_a_won_level_gets_plain_tiles()
    {
        SpawnerSettings spawner = new() { TilesSettings = [new TileSpawnSettings { Kind = TileKinds.White }, s_anyRed] };

        Assert.Equal("Simple Red", Spawn(spawner, 1));
        Assert.Matches("^Simple (Green|Yellow|Blue|Red)$", Spawn(spawner, 1, isWon: true));
    }

    private static string Spawn(SpawnerSettings spawner, int count, int dropItemsWanted = 0, bool isWon = false)
    {
        RandomSystem.Reset(7);
        Grid grid = Boards.Of(new string('.', count));
        Cell entry = grid.Cells[0];
        entry.Add(CellState.Spawner);
        HitStage stage = new(grid);
        if (dropItemsWanted > 0)
            stage.Goals.GoalProgressLeft.AddNewGoal(GoalType.DropItems, dropItemsWanted);

        M3SpawnSystem system = new(stage.Goals, new SpawnerSettingsManager { SpawnerSettings = [spawner] });
        system.Setup(new PlainLevel { Grid = grid });
        system.UpdateSpawnerCache(grid, initialLoop: true);

        List<string> tiles = [];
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
