/*
 * Checks which cell a propeller or another mechanic picks as its target. A board is filled with
 * cells of known content, a MechanicTargetingManager is made from a weight table and initialised
 * with the grid and goals, and SelectTarget or SelectComboTarget is asked for a cell. Most of the
 * tests use the small table in ManagerOf, while the last one loads the game's own weights. Goals
 * and tiles must be in place before Init, and later changes have to be reported through the grid.
 */
using Engine.Content;
using Engine.Testing;
using FBConfig;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Tests.Match3.Simulation;

public class TargetingTests
{
    private readonly GoalsSystem _goals = new();

    /// <summary>
    /// The pairs show how weights combine. A second layer has only 2 in the table but comes on top
    /// of the first layer's 5, so "double" beats "grass". The ivy cell has two layers as well, yet
    /// loses to one open layer, because ivy counts for 4 and hides what is under it.
    /// </summary>
    public static TheoryData<string, string> HeavierCells() => new()
    {
        // The heavier cell stands first.
        { "grass", "plain" },
        { "double", "grass" },
        { "grass", "ivy" },
        { "below", "plain" },
        { "below", "farBelow" },
        { "red", "grass" },
        { "plain", "unknown" },
    };

    [Theory]
    [MemberData(nameof(HeavierCells))]
    public void The_heavier_cell_is_the_target(string heavier, string lighter)
    {
        Grid grid = Boards.Of("...", "...", "...", "...");
        Cell target = Place(grid, 0, heavier);
        Place(grid, 2, lighter);
        _goals.OriginalGoals.AddNewGoal(GoalType.Red, 5);
        _goals.GoalProgressLeft.AddNewGoal(GoalType.Red, 5);

        MechanicTargetingManager targeting = ManagerOf(grid);
        // Asked ten times because a choice between equal cells is random. If both weighed the
        // same, an even draw would pass all ten only about once in 1024 runs.
        for (int i = 0; i < 10; i++)
            Assert.Same(target, targeting.SelectTarget(DamageSource.Propeller, new Coords(1, 0), TileSpeciality.None, false));
    }

    [Fact]
    public void Equals_and_unknown_mechanics_get_any_cell_but_their_own()
    {
        Grid grid = Boards.Of("111");
        MechanicTargetingManager targeting = ManagerOf(grid);
        RandomSystem.Reset(1);

        HashSet<Coords> targets = [];
        HashSet<Coords> targetsOfUnknown = [];
        // Fifty draws are enough to see each possible cell. The propeller finds the 2 cells beside
        // its own. Dynamite has no row in the config and reaches all 3, its own included.
        for (int i = 0; i < 50; i++)
        {
            targets.Add(targeting.SelectTarget(DamageSource.Propeller, Coords.Zero, TileSpeciality.None, false)!.Coords);
            targetsOfUnknown.Add(targeting.SelectTarget(DamageSource.Dynamite, Coords.Zero, TileSpeciality.None, false)!.Coords);
        }

        Assert.Equal((2, 3), (targets.Count, targetsOfUnknown.Count));
        Assert.DoesNotContain(Coords.Zero, targets);
    }

    [Fact]
    public void A_combination_aims_where_it_hits_most()
    {
        Grid grid = Boards.Of("1111111", "1111111", "1111111", "1111111");
        foreach (int x in new[] { 1, 2, 5 })
            AddGrass(grid.GetCell(new Coords(x, 2))!, 1);

        MechanicTargetingManager targeting = ManagerOf(grid);
        // Row 2 holds the three grass cells and the other rows none, so a row breaker gains most
        // there. Only y is compared, since any cell of that row would do.
        Assert.Equal(2, targeting.SelectComboTarget(DamageSource.Propeller, TileSpeciality.RowBreaker)!.Coords.Y);

        // A hit cell is weighed again.
        Cell heaviest = grid.GetCell(new Coords(0, 0))!;
        // Two layers outweigh the single ones in row 2. The cell changes after Init, and only the
        // grid is told of it, so the manager has to pick up the new weight from the grid's report.
        AddGrass(heaviest, 2);
        grid.ReportHitToCell(heaviest);
        Assert.Same(heaviest, targeting.SelectTarget(DamageSource.Propeller, null, TileSpeciality.None, true));
    }

    [Theory]
    [InlineData(GoalType.Penguin, TileAsset.Penguin, TileAsset.Simple)]
    [InlineData(GoalType.Red, TileAsset.Simple, TileAsset.Sticker)]
    [InlineData(GoalType.Stickers, TileAsset.Sticker, TileAsset.Simple)]
    public void The_propellers_of_the_game_fly_to_a_goal(GoalType goal, TileAsset wanted, TileAsset inTheWay)
    {
        using TestStage stage = new();
        using ContentFolder content = ContentFolder.Open();
        BuiltInContent.Folder = content;
        Grid grid = Boards.Of("...");
        Put(0, wanted, TileKinds.Red);
        Put(2, inTheWay, TileKinds.Green);
        _goals.OriginalGoals.AddNewGoal(goal, 5);
        _goals.GoalProgressLeft.AddNewGoal(goal, 5);

        // Uses the weights that ship with the game instead of the table in ManagerOf, so a change
        // to that content can make this test fail.
        MechanicTargetingManager targeting = new(StageLevels.LoadConfig().Get<MechanicTargetingConfig>());
        targeting.Init(grid, _goals);
        Cell target = targeting.SelectTarget(DamageSource.Propeller, new Coords(1, 0), TileSpeciality.None, false)!;
        Assert.Equal(Coords.Zero, target.Coords);

        // Only simple tiles take a colour: red on the wanted side, green when in the way. Stickers
        // need AdjacentHp, as they are cleared by hits from beside them.
        void Put(int x, TileAsset asset, TileKinds kind) => grid.Put(
            new Coords(x, 0),
            asset,
            asset == TileAsset.Simple ? kind : TileKinds.None,
            asset == TileAsset.Sticker ? [(TileParamEnum.AdjacentHp, 3)] : []);
    }

    /// <summary>
    /// Fills the cell at x in the bottom row and returns it. Names not handled in the switch, such
    /// as "plain", "red" and "unknown", differ only by the tile put there.
    /// </summary>
    private static Cell Place(Grid grid, int x, string content)
    {
        Coords coords = new(x, 0);
        Cell cell = grid.GetCell(coords)!;
        TileKinds kind = content == "red" ? TileKinds.Red : TileKinds.Green;
        grid.Put(coords, content == "unknown" ? TileAsset.Litter : TileAsset.Simple, kind);
        switch (content)
        {
            case "grass" or "double":
                AddGrass(cell, content == "double" ? 2 : 1);
                break;
            case "ivy":
                AddGrass(cell, 2);
                cell.Add(CellState.Ivy);
                break;
            case "below" or "farBelow":
                // The drop item stands above the returned cell, one row up or three. The weight
                // beneath it starts at 3 and shrinks with distance, so the nearer one is heavier.
                grid.Put(new Coords(x, content == "below" ? 1 : 3), TileAsset.DropItem);
                break;
            default:
                break;
        }

        return cell;
    }

    /// <summary>
    /// The number of layers and the state have to agree, so both are set together.
    /// </summary>
    private static void AddGrass(Cell cell, int layers)
    {
        cell.BackgroundCount = layers;
        cell.Add(layers == 2 ? CellState.BackDouble : CellState.BackOne);
    }

    private MechanicTargetingManager ManagerOf(Grid grid)
    {
        MechanicTargetingConfig config = RowForm.Pack<MechanicTargetingConfig, MechanicTargetingConfigT>(new()
        {
            Uid = "Propeller",
            WeightTable =
            [
                new() { Key = "Simple", Value = 1 }, new() { Key = "GrassOne", Value = 5 }, new() { Key = "GrassTwo", Value = 2 },
                new() { Key = "Ivy", Value = 4 }, new() { Key = "FrameNearAnimal", Value = 3 },
            ],
            GoalWeightTable = [new() { Key = "Red", Value = 6 }],
            WeightUnderDropItem = 3,
            DropItemWeightDiminishStep = 0.5f,
        });
        // The same weights are also listed under a name that is no damage source, which the
        // manager must put up with.
        MechanicTargetingManager targeting = new(new Dictionary<string, MechanicTargetingConfig>
        {
            ["Propeller"] = config,
            ["NoSuchSource"] = config,
        });
        targeting.Init(grid, _goals);
        return targeting;
    }
}
