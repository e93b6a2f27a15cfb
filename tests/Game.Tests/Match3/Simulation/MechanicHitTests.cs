/*
 * Strikes one mechanic at a time and compares its answer, its changed parameters and its effect on
 * goals or neighbours. The two theories at the top use the text helpers: Read turns a description
 * into tile parameters, Hit puts the tile down, strikes it and describes the difference, and Write
 * prints values in the same form. The remaining tests need more than one tile, goal or hit and
 * drive a HitStage themselves. "handled" means that the tile dealt with the hit itself, "goes on"
 * that the usual damage follows.
 */
using System.Globalization;
using Engine.Testing;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;
using static Tilewind.Match3.Model.Tiles.TileAsset;

namespace Tilewind.Tests.Match3.Simulation;

/// <summary>
/// Tests a single hit on each mechanic. Packed colours are octal, one digit per slot, with the first slot last.
/// </summary>
public class MechanicHitTests
{
    private static readonly Coords s_middle = new(2, 2);

    // "goes on" leaves the tile to the usual damage; all others than these just lose one of their hits.
    private static readonly Dictionary<TileAsset, string> s_bombHits = new()
    {
        [SlotMachine] = "handled: AdjacentHp 2, SlotMachineOutcome 4",
        [Bowling] = "handled: BowlingOpened 1",
        [Skunk] = "handled:",
        [TukTuk] = "handled:",
        [Soda] = "handled:",
        [DynamiteBox] = "handled:",
        [Squid] = "handled:",
        [JellyFish] = "handled: AdjacentHp 1, JellyFishColor 1",
        [IceBar] = "handled: AdjacentHp 2, SizeX 3",
        [MetalBar] = "handled: AdjacentHp 2, SizeX 3",
        [Shelf] = "handled: AdjacentHp 1, dead",
        [Gondola] = "goes on:",
    };

    /// <summary>
    /// Takes in all values of the enum, so a newly added asset is tested at once and must either
    /// lose one hit or get an entry in s_bombHits.
    /// </summary>
    public static TheoryData<TileAsset> Assets => [.. Enum.GetValues<TileAsset>()];

    [Theory]
    [MemberData(nameof(Assets))]
    public void Every_mechanic_has_its_answer_to_a_bomb(TileAsset asset)
    {
        using TestStage stage = new();
        Assert.Equal(
            s_bombHits.GetValueOrDefault(asset, "handled: AdjacentHp 2"),
            Hit(asset, "AdjacentHp 3", DamageSource.Bomb, TileKinds.None));
    }

    /// <summary>
    /// Packed colours lose one slot per hit. Red is digit 4, so it turns soda 4040 into 4000, while
    /// a bomb needs no colour and takes dynamite 10404 to 10400. A bomb on squids 44 clears both
    /// slots and takes AdjacentHp from 1 to -1. The length of a bar is one more than the hits it
    /// has left: with 1 left SizeX drops from 3 to 2, whereas the metal bar's SizeY is 2 already
    /// and so is not listed.
    /// </summary>
    [Theory]
    [InlineData(FireWorks, "AdjacentHp 1", DamageSource.Bomb, TileKinds.None, "goes on: AdjacentHp 0")]
    [InlineData(Bush, "AdjacentHp 1", DamageSource.Bomb, TileKinds.None, "goes on: AdjacentHp 0")]
    [InlineData(Bowling, "AdjacentHp 2, BowlingOpened 1", DamageSource.Bomb, TileKinds.None, "handled: AdjacentHp 1")]
    [InlineData(TukTuk, "", DamageSource.TukTuk, TileKinds.None, "goes on: dead")]
    [InlineData(TukTuk, "TukTukCount 1", DamageSource.TukTuk, TileKinds.None, "handled:")]
    [InlineData(JellyFish, "AdjacentHp 1", DamageSource.Adjacent, TileKinds.Red, "goes on: AdjacentHp 0")]
    [InlineData(Soda, "AdjacentHp 2, SodaBottlesCount 2, SodaColors 4040", DamageSource.Adjacent, TileKinds.Red,
        "handled: AdjacentHp 1, SodaBottlesCount 1, SodaColors 4000")]
    [InlineData(Soda, "AdjacentHp 1, SodaBottlesCount 1, SodaColors 400", DamageSource.Bomb, TileKinds.None,
        "goes on: AdjacentHp 0, SodaBottlesCount 0, SodaColors 0")]
    [InlineData(DynamiteBox, "AdjacentHp 3, DynamiteSticksCount 3, DynamiteBoxColors 10404", DamageSource.Bomb, TileKinds.None,
        "handled: AdjacentHp 2, DynamiteBoxColors 10400, DynamiteSticksCount 2")]
    [InlineData(DynamiteBox, "AdjacentHp 1, DynamiteSticksCount 1, DynamiteBoxColors 10000", DamageSource.Bomb, TileKinds.None,
        "goes on: AdjacentHp 0, DynamiteBoxColors 0, DynamiteSticksCount 0")]
    [InlineData(Squid, "SquidsCount 4, SquidsState 3324, SizeX 2, SizeY 2", DamageSource.Adjacent, TileKinds.Red,
        "goes on: SquidsCount 3, SquidsState 3320")]
    [InlineData(Squid, "SquidsCount 1, SquidsState 4, SizeX 2, SizeY 2", DamageSource.Adjacent, TileKinds.Red,
        "goes on: SquidsCount 0, SquidsState 0, dead")]
    [InlineData(Squid, "SquidsCount 1, SquidsState 300, SizeX 2, SizeY 2", DamageSource.AdjacentFromBoost, TileKinds.None,
        "goes on: SquidsCount 0, SquidsState 0, dead")]
    [InlineData(Squid, "AdjacentHp 1, SquidsCount 1, SquidsState 44, SizeX 2, SizeY 1", DamageSource.Bomb, TileKinds.None,
        "goes on: AdjacentHp -1, SquidsCount 0, SquidsState 0, dead")]
    [InlineData(IceBar, "AdjacentHp 2, SizeX 3", DamageSource.Adjacent, TileKinds.None, "handled: AdjacentHp 1, SizeX 2")]
    [InlineData(MetalBar, "AdjacentHp 2, SizeY 2, MetalBarOrientation -90", DamageSource.Bomb, TileKinds.None,
        "handled: AdjacentHp 1")]
    public void Last_and_coloured_hits(TileAsset asset, string before, DamageSource source, TileKinds kind, string expected)
    {
        using TestStage stage = new();
        Assert.Equal(expected, Hit(asset, before, source, kind));
    }

    [Fact]
    public void Squids_of_the_matched_colour_leave_from_where_they_are()
    {
        Grid grid = Boards.Of(".....", ".....", ".....");
        // Read from the last digit, the four slots of the 2 by 2 tile hold 4, 3, 3 and 2.
        grid.Put(new Coords(1, 0), Squid, TileKinds.None, Read("SquidsCount 4, SquidsState 2334, SizeX 2, SizeY 2"));
        grid.RefrehsAllCellsMultisizeCaches();
        HitStage hits = new(grid);

        hits.Hit(new Coords(1, 0), DamageSource.Adjacent, TileKinds.Yellow);

        // The struck cell is the main cell, so an offset of (1,1) can only have been written by
        // the tile during the hit.
        Assert.Equal((new Coords(1, 1), 2), (hits.LastHit!.CoordsOffset, hits.LastHit.Skin));
    }

    /// <summary>
    /// A bomb takes up to two points: 1 or 2 points go with a single hit, 3 need a second one.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    public void A_jelly_fish_fulfils_its_goal_with_its_last_hit(int points, int hitCount)
    {
        Grid grid = Boards.Of(".");
        grid.Put(Coords.Zero, JellyFish, TileKinds.None, (TileParamEnum.AdjacentHp, points));
        HitStage stage = new(grid);
        stage.Goals.GoalProgressLeft.AddNewGoal(GoalType.JellyFish, points);

        for (int hit = 1; hit <= hitCount; hit++)
        {
            // Each hit but the last is handled by the tile itself; the last one goes on to the
            // usual damage. React follows each hit, so that its reactions have run before the goal
            // is read.
            Assert.Equal(hit < hitCount, stage.Hit(Coords.Zero, DamageSource.Bomb));
            stage.React();
        }

        Assert.Equal(0, stage.Goals.GetLeftGoalCount(GoalType.JellyFish));
    }

    [Fact]
    public void Shelves_of_a_group_go_with_their_last_item()
    {
        Grid grid = Boards.Of("....");
        // Shelves at 0 and 1 touch and form a group, while the empty cell at 2 keeps the one at 3
        // apart.
        foreach (int x in (int[])[0, 1, 3])
            grid.Put(new Coords(x, 0), Shelf, TileKinds.None, (TileParamEnum.AdjacentHp, 2));
        HitStage hits = new(grid);

        hits.Hit(new Coords(0, 0), DamageSource.Adjacent);
        // The first shelf has lost its item but stays until its neighbour is struck as well.
        Assert.True(grid.GetCell(new Coords(0, 0))!.HasTile());
        hits.Hit(new Coords(1, 0), DamageSource.Adjacent);

        Assert.Equal([false, false, false, true], grid.Cells.Select(cell => cell.HasTile()));
    }

    [Fact]
    public void Empty_scarab_tiles_go_when_the_last_scarab_is_found()
    {
        Grid grid = Boards.Of("...");
        grid.Put(new Coords(0, 0), GoldenScarab, TileKinds.None, Read("AdjacentHp 1, GoldenScarabCount 1"));
        // This tile still has 3 hits and is not struck at all. It goes because the hit on the
        // other one brings the goal to 0.
        grid.Put(new Coords(2, 0), GoldenScarab, TileKinds.None, Read("AdjacentHp 3, GoldenScarabCount 2"));
        HitStage hits = new(grid);
        hits.Goals.GoalProgressLeft.AddNewGoal(GoalType.GoldenScarab, 1);

        Assert.True(hits.Hit(new Coords(0, 0), DamageSource.Adjacent));

        Assert.Equal(0, hits.Goals.GetLeftGoalCount(GoalType.GoldenScarab));
        Assert.DoesNotContain(grid.Cells, cell => cell.HasTile());
    }

    [Fact]
    public void A_frame_loses_its_animal_and_a_hit_at_once()
    {
        Grid grid = Boards.Of(".");
        Tile frame = grid.Put(new Coords(0, 0), Frame, TileKinds.None, Read("AdjacentHp 2"));
        frame.Add(TileState.AnimalMod);

        Assert.True(new HitStage(grid).Hit(new Coords(0, 0), DamageSource.Adjacent));

        // One hit takes both the animal and a point, 2 to 1; the animal does not shield the frame.
        Assert.Equal((false, 1), (frame.IsAnyOf(TileState.AnimalMod), frame.GetParam(TileParamEnum.AdjacentHp)));
    }

    /// <summary>
    /// The gondola is two cells long and the flag is in the last cell. On 5 cells it moves from 0
    /// to 1 and is still short of the flag. On 3 cells the same step covers the flag, so it is
    /// collected and leaves the grid, which gives an X of -1. On 2 cells it has no room, so there
    /// is no move and the hit goes on.
    /// </summary>
    [Theory]
    [InlineData(5, "[0,0] [1,0] [2,0] 0 False", 1)]
    [InlineData(3, "[0,0] [1,0] [2,0] 0 True", -1)]
    [InlineData(2, null, 0)]
    public void Gondolas_ride_one_cell_a_hit(int length, string? move, int arrivesAt)
    {
        Grid grid = Boards.Of(new string('.', length));
        foreach (Cell cell in grid.Cells)
            cell.Add(CellState.Water);
        grid.Cells[^1].Add(CellState.FlagEnd);
        Tile gondola = grid.Put(new Coords(0, 0), Gondola, TileKinds.None, Read("SizeX 2, SizeY 1"));
        grid.RefrehsAllCellsMultisizeCaches();
        HitStage hits = new(grid);

        Assert.Equal(move is not null, hits.Hit(new Coords(0, 0), DamageSource.Adjacent));

        Assert.Equal(move, hits.Moves.SingleOrDefault());
        Assert.Equal(arrivesAt, gondola.GetCoords(grid).X);
    }

    [Fact]
    public void Gondolas_wait_for_what_flies_to_them()
    {
        Grid grid = Boards.Of("...");
        Tile gondola = grid.Put(new Coords(0, 0), Gondola);
        HitStage hits = new(grid);

        Assert.True(hits.Hit(new Coords(0, 0), DamageSource.Propeller));

        // The hit was not carried out but queued for later, and Shift makes the next entry of the
        // queue the current one. It now carries Gondola as its source and aims at the tile itself,
        // not at a cell.
        hits.Context.CellsToDamageQueue.Shift();
        Hit passedOn = Assert.Single(hits.Context.CellsToDamageQueue.GetCurrentHits()!);
        Assert.Equal((DamageSource.Gondola, gondola), (passedOn.DamageSource, passedOn.GetTarget()));
    }

    private static string Hit(TileAsset asset, string before, DamageSource source, TileKinds kind)
    {
        Grid grid = Boards.Of(".....", ".....", ".....", ".....", ".....");
        Tile tile = grid.Put(s_middle, asset, TileKinds.None, Read(before));
        grid.RefrehsAllCellsMultisizeCaches();
        // Taken after the tile was put down, so parameters that the asset sets by itself do not
        // count as changes.
        Dictionary<TileParamEnum, int> old = Enum.GetValues<TileParamEnum>().ToDictionary(key => key, tile.GetParam);

        bool isHandled = new HitStage(grid).Hit(s_middle, source, kind);

        IEnumerable<string> changes = old
            .Where(param => tile.GetParam(param.Key) != param.Value)
            .Select(param => $"{param.Key} {Write(param.Key, tile.GetParam(param.Key))}");
        // Changes are sorted by name, so expected texts must list them alphabetically, with "dead"
        // at the end. If nothing changed, TrimEnd removes the blank after the colon and leaves
        // "handled:" or "goes on:".
        string result = string.Join(", ", changes.Order().Concat(tile.IsDead ? ["dead"] : []));
        return $"{(isHandled ? "handled" : "goes on")}: {result}".TrimEnd();
    }

    /// <summary>
    /// Read and Write both ask this, so a key added here is octal in the given and in the expected
    /// text alike.
    /// </summary>
    private static bool IsPacked(TileParamEnum key) =>
        key is TileParamEnum.SodaColors or TileParamEnum.DynamiteBoxColors or TileParamEnum.SquidsState;

    /// <summary>
    /// Leading zeros are not printed: slots 0040 come out as 40, and an emptied tile as 0.
    /// </summary>
    private static string Write(TileParamEnum key, int value) =>
        IsPacked(key) ? Convert.ToString(value, 8) : value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// An empty text gives no parameters. "SodaColors 4040" becomes 4 * 512 + 4 * 8 = 2080, while
    /// "AdjacentHp 2" is read as a decimal. A misspelt name makes Enum.Parse throw.
    /// </summary>
    private static (TileParamEnum Param, int Value)[] Read(string text) =>
    [
        .. text.Split(", ", StringSplitOptions.RemoveEmptyEntries).Select(param => param.Split(' ')).Select(param =>
        {
            TileParamEnum key = Enum.Parse<TileParamEnum>(param[0]);
            return (key, IsPacked(key) ? Convert.ToInt32(param[1], 8) : int.Parse(param[1], CultureInfo.InvariantCulture));
        }),
    ];
}
