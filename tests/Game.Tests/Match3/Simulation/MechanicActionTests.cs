/*
 * Runs the actions that show board mechanics, without simulating a move, and checks what they
 * leave on the grid. The broad test takes each factory in s_allActions by index, builds a fresh
 * action and executes it frame by frame on three kinds of board until it reports that it has
 * finished. The other tests follow single actions through waiting, being cut short or completing
 * after the board has changed. FakeBoard supplies the proxy that actions play on, and TestStage
 * moves time forward.
 */
using Engine.Testing;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Boosters;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Tests.Match3.Simulation;

public class MechanicActionTests
{
    private static readonly Coords s_first = new(0, 0);
    private static readonly Coords s_second = new(1, 0);

    private static readonly HitWaitParams s_hit = new(s_first, DamageSource.Adjacent, default);

    /// <summary>
    /// Static fields are initialised from top to bottom, so this has to stay below s_second. The
    /// cell is a loose one that belongs to no grid, and the lightning actions share this list.
    /// </summary>
    private static readonly List<CellWithTileKinds> s_struck = [new(new Cell(s_second), TileKinds.Red)];

    /// <summary>
    /// Holds factories and not actions, because an action keeps its progress and cannot be run
    /// again for the next board. The last two flights are left without a target on purpose of the
    /// test below: they too must come to an end.
    /// </summary>
    private static readonly Func<Match3ActionBase>[] s_allActions =
    [
        () => new ActionReduceTntCount(s_first, s_second, 2, 1, s_hit),
        () => new ActionReduceTukTukCount(s_first, s_second, s_hit),
        () => new ActionReduceTukTukCount(s_first, s_first, s_hit),
        () => new ActionMoveTukTuk(s_first, TileKinds.Red, CardinalDirections.E, 1, [s_second], s_hit),
        () => new ActionMoveGondola(new GondolaStep(0, s_first, s_second, s_second), s_hit, fastSpeed: false),
        () => new ActionDestroyShelfItem(s_first, new CoordsSet(s_second), s_hit),
        () => new ActionFreeUpIceBarCells(s_first),
        () => new ActionFreeUpMetalBarCells(s_first),
        () => new ActionAddBarTileOccupier(s_first, TileSpeciality.IceBar),
        () => new ActionOpenBowling(0, s_first, s_hit),
        () => new ActionSpawn(s_first, NewTile(), s_hit, GoalType.Red),
        () => new ActionSpawnFromSpawner(s_first, NewTile(), []),
        () => new ActionSpawnTileFromAnotherTile(0, s_first, s_second, NewTile(), TileAsset.Bird),
        () => new ActionSpawnTileFromAnotherTile(0, s_first, s_first, NewTile(), TileAsset.Bird),
        () =>
            new ActionSpawnInCells(s_first, [s_second], CellState.BackOne, GoalType.Backgrounds, FxType.GrassAnticipation, s_hit),
        () => new ActionBomb(0, s_first, 2, TileKinds.None, [s_first, s_second], s_hit),
        () => new ActionBombBombCombine(s_first, s_second),
        () => new ActionBoltBoltCombine(s_first, s_second),
        () => new ActionCombineBoltRegularTile(s_first, 1),
        () => new ActionSpawnBoltBoosterCombo(s_first, s_second, TileKinds.Red, 1),
        () => new ActionLightning(new LightningRecord(s_first, TileKinds.Red), 2),
        () => new ActionSpawnLightningBoltsChain(0, TileKinds.Red, new Cell(s_first), s_struck, 1, 1, 1),
        () => new ActionSpawnLightningBoltsFromPoint(0, s_first, s_struck, 1, 1, 1, TileSpeciality.Bomb),
        () => new ActionLinebreakers(s_first, new() { [CardinalDirections.E] = 2 }, TileSpeciality.RowBreaker, 0, s_hit),
        () => new ActionMoveDirectionalBooster(s_first, CardinalDirections.N, 0, [s_first, s_second]),
        () => new ActionMoveDirectionalBooster(s_first, CardinalDirections.E, 0, [s_first, s_second]),
        () => new ActionWhirlpool([0, 1], [s_first, s_second], s_first, s_second),
        () => new ActionSmallCrossExplosion(s_first, [s_second], CardinalDirections.E, s_hit),
        () => new ActionTripleCross(s_first, TileSpeciality.RowBreaker),
        () => new ActionDynamiteBlast(0, [s_second], s_first),
        () => Aimed(new ActionPropellerFlight(0, s_first, 0, s_hit, -1)),
        () => Aimed(new ActionPropellerComboFlight(0, s_first, s_second, TileSpeciality.Bomb)),
        () => Aimed(new ActionFireWorksFlight(0, 0, s_first, 0, s_hit)),
        () => Aimed(new ActionPlaySkunkHit(0, s_first, s_hit, 0)),
        () => new ActionPropellerFlight(0, s_first, 0, s_hit, -1),
        () => new ActionPropellerComboFlight(0, s_first, s_second, TileSpeciality.Bomb),
    ];

    public static TheoryData<int, string> Cases
    {
        get
        {
            TheoryData<int, string> cases = [];
            for (int i = 0; i < s_allActions.Length; i++)
            {
                // The rows stand for two empty cells, two tiles and no cells at all. Passing the
                // index and the row keeps the case data simple, so the order of s_allActions
                // decides which action a case number means.
                foreach (string row in (string[])["..", "44", "  "])
                    cases.Add(i, row);
            }

            return cases;
        }
    }

    // A cell that stays occupied would stop the game.
    [Theory]
    [MemberData(nameof(Cases))]
    public void It_frees_its_cells_also_when_there_is_nothing_to_show(int index, string row)
    {
        using TestStage stage = new();
        Match3ActionBase action = s_allActions[index]();
        Grid grid = Boards.Of(row);
        PlaySimulationActionProxy proxy = FakeBoard.Make();

        // The cap of 180 frames turns an action that hangs into a failed assertion that names it,
        // instead of an endless loop. Execute is called again in every frame, as an action may
        // have to wait before it can start.
        for (int frame = 0; frame < 180 && !action.HasFinished; frame++)
        {
            action.Execute(grid, proxy, releasedCoords: null);
            stage.Step();

            // What stands in the way falls on.
            if (frame == 60)
                grid.GetCell(s_first)?.HardRemoveTile(busyTime: 0, hitWaitParams: null);
        }

        Assert.True(action.HasFinished, $"{action}");
    }

    [Fact]
    public void A_produced_tile_waits_for_one_that_falls_through_its_cell()
    {
        using TestStage stage = new();
        Grid grid = Boards.Of("..");
        ActionSpawnTileFromAnotherTile action = new(0, s_first, s_second, NewTile(), TileAsset.Bird);

        // The tick player is set up with true, which stands for a tile on its way through the
        // cell. Execute is called once, and ten steps later the count must still be 0, so the new
        // tile has not been placed.
        action.Execute(grid, FakeBoard.Make(ticks: StandIn.For<ITileTickPlayer>(true)), releasedCoords: null);
        stage.Step(10);

        Assert.Equal(0, grid.TilesSpawnedCount);
    }

    [Theory]
    [InlineData("played out", 1)]
    [InlineData("cut short", 1)]
    [InlineData("left", 0)]
    public void A_tnt_counts_down_and_is_then_collected_once_only(string move, int collected)
    {
        using TestStage stage = new();
        // A tnt of count 2 is struck three times, so the last action finds nothing left to take
        // away.
        Grid grid = Boards.Of("..");
        Cell tnt = grid.GetCell(s_first)!;
        tnt.Add(CellState.Tnt);
        tnt.TntCount = 2;
        tnt.SizeX = tnt.SizeY = 1;
        List<string> calls = [];
        PlaySimulationActionProxy proxy = FakeBoard.Make(calls: calls);

        List<int> counts = [];
        for (int i = 0; i < 3; i++)
        {
            ActionReduceTntCount action = new(s_first, s_second, 1, 1, s_hit);
            action.Execute(grid, proxy, releasedCoords: null);
            // Cutting the action short makes its count take effect at once, without waiting for
            // the icon to arrive.
            action.CutShort(grid, proxy);
            counts.Add(tnt.TntCount);
        }

        // The third action leaves the count at 0 and does not push it below. The tnt mark is
        // already gone from the cell, although the collecting is still to come.
        Assert.Equal([1, 0, 0], counts);
        Assert.True(tnt.IsNoneOf(CellState.Tnt));

        // Its last icons are still in the air.
        if (move != "played out")
            proxy.PendingCounts.Clear();

        // Dropping the delayed calls as well takes away the explosion that would collect the tnt,
        // so this case expects 0. Clearing just the pending counts still lets it be collected.
        if (move == "left")
            proxy.DropDelayedCalls();

        // It is collected when it explodes, not while its fuse burns.
        stage.Run(0.4);
        Assert.DoesNotContain(calls, IsCollected);
        // Collecting falls between 0.4 and 0.8 on the stage's clock. Three actions ran, but it may
        // be reported once at most.
        stage.Run(0.4);
        Assert.Equal(collected, calls.Count(IsCollected));

        static bool IsCollected(string call) => call.StartsWith("VisualizeGoalProgress", StringComparison.Ordinal);
    }

    [Fact]
    public void Ivy_goes_from_every_cell_of_a_large_tile_that_has_left()
    {
        Grid grid = Boards.Of("..");
        // The safe covers both cells, and the caches must be refreshed before a cell knows which
        // large tile lies over it.
        grid.Put(s_first, TileAsset.Safe, TileKinds.None, (TileParamEnum.SizeX, 2), (TileParamEnum.SizeY, 1));
        grid.RefrehsAllCellsMultisizeCaches();
        foreach (Cell cell in grid.Cells)
        {
            cell.Add(CellState.Ivy);
            cell.IvyCount = 1;
        }

        // The action is built while the safe is still there and completed after it has gone. By
        // then the grid no longer tells which cells belonged together, so the action must have
        // kept that from its construction.
        ActionRemoveBackgroundHp action = new(grid.GetCell(s_first)!, GoalType.Ivy, isIvyHit: true, s_hit);
        grid.GetCell(s_first)!.HardRemoveTile(busyTime: 0, hitWaitParams: null);
        grid.RefrehsAllCellsMultisizeCaches();
        action.CompletionExecution(grid, FakeBoard.Make());

        Assert.DoesNotContain(grid.Cells, cell => cell.IsAnyOf(CellState.Ivy));
    }

    [Fact]
    public void A_colour_that_was_decided_later_reaches_the_tile_that_falls_in()
    {
        using TestStage stage = new();
        Grid grid = Boards.Of(".");
        Tile tile = TileFactory.CreateTile(5, TileAsset.Undefined, TileOrigin.Default, TileKinds.Undefined, null);
        Dictionary<int, TileKinds> decided = new() { [5] = TileKinds.Blue };

        // The tile is created without a colour, and the dictionary supplies it under the tile's
        // id, 5.
        new ActionSpawnFromSpawner(s_first, tile, decided).CompletionExecution(grid, FakeBoard.Make());

        // The entry is used up, which leaves the dictionary empty. The spawn count ends at 6, one
        // past the id of the tile.
        Assert.Equal((TileKinds.Blue, 6, 0), (grid.Cells[0].Tile!.Kind, grid.TilesSpawnedCount, decided.Count));
    }

    /// <summary>
    /// Gives the flight a target by hand, as no simulation runs here that would choose one. The
    /// same flight is returned, so the call fits into a factory.
    /// </summary>
    private static T Aimed<T>(T flight)
        where T : Match3ActionBase, IDeferredTargetSelection
    {
        flight.SetTargetCell(new Cell(s_second));
        return flight;
    }

    private static Tile NewTile() => TileFactory.CreateTile(9, TileAsset.Simple, TileOrigin.Default, TileKinds.Red, null);
}
