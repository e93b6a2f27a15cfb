using Engine.Testing;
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
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;

namespace Game.Tests.Match3.Simulation;

public class MechanicActionTests
{
    private static readonly Coords First = new(0, 0);
    private static readonly Coords Second = new(1, 0);

    private static readonly HitWaitParams Hit = new(First, DamageSource.Adjacent, default);

    private static readonly List<CellWithTileKinds> Struck = [new(new Cell(Second), TileKinds.Red)];

    private static readonly Func<Match3ActionBase>[] AllActions =
    [
        () => new ActionReduceTntCount(First, Second, 2, 1, Hit),
        () => new ActionReduceTukTukCount(First, Second, Hit),
        () => new ActionReduceTukTukCount(First, First, Hit),
        () => new ActionMoveTukTuk(First, TileKinds.Red, CardinalDirections.E, 1, [Second], Hit),
        () => new ActionMoveGondola(First, Second, Second, 0, 0, true, Hit, false, []),
        () => new ActionDestroyShelfItem(First, new CoordsSet(Second), Hit),
        () => new ActionFreeUpIceBarCells(First),
        () => new ActionFreeUpMetalBarCells(First),
        () => new ActionAddBarTileOccupier(First, TileSpeciality.IceBar),
        () => new ActionOpenBowling(0, First, Hit),
        () => new ActionSpawn(First, NewTile(), Hit, GoalType.Red),
        () => new ActionSpawnFromSpawner(First, NewTile(), []),
        () => new ActionSpawnTileFromAnotherTile(0, First, Second, NewTile(), TileAsset.Bird),
        () => new ActionSpawnTileFromAnotherTile(0, First, First, NewTile(), TileAsset.Bird),
        () => new ActionSpawnInCells(First, [Second], CellState.BackOne, GoalType.Backgrounds, FxType.GrassAnticipation, Hit),
        () => new ActionBomb(0, First, 2, TileKinds.None, [First, Second], Hit),
        () => new ActionBombBombCombine(First, Second),
        () => new ActionBoltBoltCombine(First, Second),
        () => new ActionCombineBoltRegularTile(First, 1),
        () => new ActionSpawnBoltBoosterCombo(First, Second, TileKinds.Red, 1),
        () => new ActionLightning(new LightningRecord(First, TileKinds.Red), 2),
        () => new ActionSpawnLightningBoltsChain(0, TileKinds.Red, new Cell(First), Struck, 1, 1, 1),
        () => new ActionSpawnLightningBoltsFromPoint(0, First, Struck, 1, 1, 1, TileSpeciality.Bomb),
        () => new ActionLinebreakers(First, new() { [CardinalDirections.E] = 2 }, TileSpeciality.RowBreaker, 0, Hit),
        () => new ActionMoveDirectionalBooster(First, CardinalDirections.N, 0, [First, Second]),
        () => new ActionMoveDirectionalBooster(First, CardinalDirections.E, 0, [First, Second]),
        () => new ActionWhirlpool([0, 1], [First, Second], First, Second),
        () => new ActionSmallCrossExplosion(First, [Second], CardinalDirections.E, Hit),
        () => new ActionTripleCross(First, TileSpeciality.RowBreaker),
        () => new ActionDynamiteBlast(0, [Second], First),
        () => Aimed(new ActionPropellerFlight(0, First, 0, Hit, -1)),
        () => Aimed(new ActionPropellerComboFlight(0, First, Second, TileSpeciality.Bomb)),
        () => Aimed(new ActionFireWorksFlight(0, 0, First, 0, Hit)),
        () => Aimed(new ActionPlaySkunkHit(0, First, Hit, 0)),
        () => new ActionPropellerFlight(0, First, 0, Hit, -1),
        () => new ActionPropellerComboFlight(0, First, Second, TileSpeciality.Bomb),
    ];

    public static TheoryData<int, string> Cases
    {
        get
        {
            TheoryData<int, string> cases = [];
            for (int i = 0; i < AllActions.Length; i++)
            {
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
        Match3ActionBase action = AllActions[index]();
        Grid grid = Boards.Of(row);
        PlaySimulationActionProxy proxy = FakeBoard.Make();

        for (int frame = 0; frame < 180 && !action.HasFinished; frame++)
        {
            action.Execute(grid, proxy, releasedCoords: null);
            stage.Step();

            // What stands in the way falls on.
            if (frame == 60)
                grid.GetCell(First)?.HardRemoveTile(busyTime: 0, hitWaitParams: null);
        }

        Assert.True(action.HasFinished, $"{action}");
    }

    [Fact]
    public void A_tnt_counts_down_and_then_blows_up_once_only()
    {
        using TestStage stage = new();
        Grid grid = Boards.Of("..");
        Cell tnt = grid.GetCell(First)!;
        tnt.Add(CellState.Tnt);
        tnt.TntCount = 2;
        tnt.SizeX = tnt.SizeY = 1;
        PlaySimulationActionProxy proxy = FakeBoard.Make();

        List<int> counts = [];
        for (int i = 0; i < 3; i++)
        {
            ActionReduceTntCount action = new(First, Second, 1, 1, Hit);
            action.Execute(grid, proxy, releasedCoords: null);
            action.CompletionExecution(grid, proxy);
            counts.Add(tnt.TntCount);
        }

        Assert.Equal([1, 0, 0], counts);
        Assert.True(tnt.IsNoneOf(CellState.Tnt));
    }

    [Fact]
    public void A_colour_that_was_decided_later_reaches_the_tile_that_falls_in()
    {
        using TestStage stage = new();
        Grid grid = Boards.Of(".");
        Tile tile = TileFactory.CreateTile(5, TileAsset.Undefined, TileOrigin.Default, TileKinds.Undefined, null);
        Dictionary<int, TileKinds> decided = new() { [5] = TileKinds.Blue };

        new ActionSpawnFromSpawner(First, tile, decided).CompletionExecution(grid, FakeBoard.Make());

        Assert.Equal((TileKinds.Blue, 6, 0), (grid.Cells[0].Tile!.Kind, grid.TilesSpawnedCount, decided.Count));
    }

    private static T Aimed<T>(T flight)
        where T : Match3ActionBase, IDeferredTargetSelection
    {
        flight.SetTargetCell(new Cell(Second));
        return flight;
    }

    private static Tile NewTile() => TileFactory.CreateTile(9, TileAsset.Simple, TileOrigin.Default, TileKinds.Red, null);
}
