/*
 * Plays single board actions against a fake view and checks that they finish and leave the right
 * model behind. Play is the common path: it executes an action and steps the stage, frame by
 * frame, until the action reports that it has finished. Most actions come from a list of factories
 * that is run over several boards, and AnimateMatch builds the one that needs a match, goals and
 * reactions. The helpers at the end turn the text of that action into something that can be
 * compared.
 */
using Engine.Testing;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Matches;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Matching;
using MatchType = Tilewind.Match3.Model.Matches.MatchType;

namespace Tilewind.Tests.Match3.Simulation;

public class TileActionTests
{
    private static readonly Coords s_first = new(0, 0);
    private static readonly Coords s_second = new(1, 0);
    private static readonly HitWaitParams s_hit = new(s_second, DamageSource.Adjacent, default);

    /// <summary>
    /// Factories rather than finished objects, because an action remembers its progress and each
    /// case needs a fresh one. Cases refer to them by index, so a new entry is picked up without
    /// further change.
    /// </summary>
    private static readonly Func<Match3ActionBase>[] s_allActions =
    [
        () => new ActionAddTile(s_first, NewTile()),
        () => new ActionRemoveTile(s_first, NewTile(), s_hit),
        () => new ActionReplace(s_first, NewTile(), GoalType.Bee, isVisible: true),
        () => new ActionRemoveState(0, s_first, TileState.IceCube, s_hit, GoalType.IceCubes),
        () => new ActionChangeTileParam(0, s_first, [(TileParamEnum.AdjacentHp, 1)], s_hit),
        () => new ActionAddModifier(s_first, s_second, NewTile(), TileState.AnimalMod),
        () => new ActionRemoveHp(s_first, NewTile(), s_hit),
        () => new ActionRemoveBackgroundHp(IvyCell(), GoalType.Ivy, isIvyHit: true, s_hit),
        () => new ActionRemoveBackgroundHp(IvyCell(), GoalType.Ivy, isIvyHit: false, s_hit),
        () => new ActionRemoveDestructibleWall(s_first, 0, s_hit),
        () => new ActionRemoveAssistMarker(s_first),
        () => new ActionPlayTileAnim(s_first, TileLayerViewAnims.Swap, 0.5f),
        () => new ActionVisualizeTileDestroy(s_first, NewTile(), s_hit),
        () => new ActionCollectGoal(new GoalTypeTagPair(GoalType.Red), s_first, 0, null, null, s_hit, TileKinds.Red),
        () => new ActionTryIncrementSuperBoost(IvyCell(), null, s_hit),
        () => AnimateMatch(
            Boards.Of("1111"), goalsLeft: 1, new ActionAnimateMatches.BoostConvergeEvent(s_first, [s_first, s_second])),
    ];

    public static TheoryData<int, string, bool> Cases
    {
        get
        {
            TheoryData<int, string, bool> cases = [];
            for (int i = 0; i < s_allActions.Length; i++)
            {
                // Each action meets empty cells, cells with tiles, a row without cells, and tiles
                // that also have views. Its coords are fixed, so in some cases there is nothing at
                // the place it aims for.
                cases.Add(i, "....", false);
                cases.Add(i, "4444", false);
                cases.Add(i, "    ", false);
                cases.Add(i, "4444", true);
            }

            return cases;
        }
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void It_frees_its_cells_whatever_there_is_to_show(int index, string row, bool hasViews)
    {
        using TestStage stage = new();
        Match3ActionBase action = s_allActions[index]();

        Play(stage, action, Boards.Of(row), FakeBoard.Make(hasViews: hasViews));

        // Play gives up after 120 frames without failing, so this check is what catches an action
        // that never ends.
        Assert.True(action.HasFinished, $"{action}");
    }

    [Theory]
    [InlineData(2, "simple 0,1 flying 3,2")]
    [InlineData(0, "simple 3,2,1,0 flying ")]
    [InlineData(9, "simple  flying 3,2,1,0")]
    public void Goals_take_the_last_tiles_of_a_match(int goalsLeft, string expected)
    {
        // Goals are filled from the far end of the match. With four tiles and two goals left,
        // columns 3 and 2 fly and 0 and 1 go simply. With none left nothing flies, and with nine
        // all four do.
        string text = AnimateMatch(Boards.Of("1111"), goalsLeft).ToString();

        string flying = text.Split("flyingCoords=")[1].Split(' ')[0];
        string simple = text.Split("simpleMatchCoords=")[1].Split(' ')[0];
        Assert.Equal(Sorted(expected), Sorted($"simple {Columns(simple)} flying {Columns(flying)}"));
    }

    [Theory]
    [InlineData(CellState.BackDouble, 2, false, "SpawnSingleAnimationEffect [0,0] BackgroundDoubleRemove 4")]
    [InlineData(CellState.BackOne, 1, false, "SpawnSingleAnimationEffect [0,0] BackgroundRemove 4")]
    [InlineData(CellState.Petal, 1, false, "SpawnSingleAnimationEffect [0,0] PetalRemove 4")]
    [InlineData(CellState.Ivy, 0, true, "SpawnSingleAnimationEffect [0,0] IvyDestroy 1")]
    public void Layers_of_a_cell_go_in_their_own_way(CellState state, int count, bool isIvy, string effect)
    {
        using TestStage stage = new();
        Grid grid = Boards.Of(".");
        Cell cell = grid.Cells[0];
        cell.Add(state);
        cell.BackgroundCount = count;
        cell.IvyCount = isIvy ? 1 : 0;
        List<string> calls = [];

        // The action gets no hit to wait for, so its frames are spent on its own effect only.
        ActionRemoveBackgroundHp action = new(cell, GoalType.None, isIvy, hitWaitParams: null);
        int frames = Play(stage, action, grid, FakeBoard.Make(calls: calls));

        Assert.Contains(effect, calls);
        // One layer goes at a time: a count of 2 becomes 1, and 1 becomes 0. The ivy case has no
        // background, and Max keeps its expected value from falling below zero.
        Assert.Equal((Math.Max(count - 1, 0), 0), (cell.BackgroundCount, cell.IvyCount));
        // Only ivy keeps the action running for more than ten frames; the other layers are done
        // sooner.
        Assert.Equal(isIvy, frames > 10);
    }

    [Fact]
    public void A_tile_that_was_hit_elsewhere_is_found_by_its_id()
    {
        using TestStage stage = new();
        Grid grid = Boards.Of("12");
        Tile tile = grid.Cells[1].Tile!;
        tile.SetParam(TileParamEnum.IceLayerCount, 2);

        // The action is given the coords of cell 0 while its tile stands in cell 1. The ice count
        // falls from 2 to 1 only if the tile is looked up by its id.
        Play(stage, new ActionRemoveHp(s_first, tile, null), grid, FakeBoard.Make());

        Assert.Equal(1, tile.GetParam(TileParamEnum.IceLayerCount));
    }

    /// <summary>
    /// Returns how many frames the action took. A result of 120 can mean that it did not finish, so
    /// callers that care must look at HasFinished.
    /// </summary>
    private static int Play(TestStage stage, Match3ActionBase action, Grid grid, PlaySimulationActionProxy proxy)
    {
        int frame = 0;
        for (; frame < 120 && !action.HasFinished; frame++)
        {
            action.Execute(grid, proxy, releasedCoords: null);
            stage.Step();
        }

        return frame;
    }

    /// <summary>
    /// Builds the action for a green match of four that starts at (0, 0) and runs east, so the grid
    /// should have at least that row. Cells that converge into a boost are also gathered in the
    /// filter passed to the action.
    /// </summary>
    private static ActionAnimateMatches AnimateMatch(
        Grid grid,
        int goalsLeft,
        params List<ActionAnimateMatches.BoostConvergeEvent> convergeEvents)
    {
        HitStage hits = new(grid);
        // The goal is raised one step at a time, so goalsLeft is the number of green tiles still
        // wanted.
        for (int i = 0; i < goalsLeft; i++)
            hits.Goals.TryAddGoalIfNeeded(GoalType.Green);

        MatchSet matches = new();
        matches.Add(new Match(s_first, 4, CardinalDirections.E, TileKinds.Green, MatchType.Normal));
        CoordsSet filter = new();
        foreach (ActionAnimateMatches.BoostConvergeEvent convergeEvent in convergeEvents)
            filter.UnionWith(convergeEvent.SourceCoords);

        return new ActionAnimateMatches(grid, convergeEvents, filter, matches, hits.Goals, hits.Reactions, inputMatches: true);
    }

    private static Tile NewTile() => TileFactory.CreateTile(0, TileAsset.Simple, TileOrigin.Default, TileKinds.Red, null);

    private static Cell IvyCell() => new(s_first) { IvyCount = 1, State = CellState.Ivy };

    /// <summary>
    /// Keeps only the x of each cell: "[3,0],[2,0]" is cut at "]," into "[3,0" and "[2,0]", which
    /// gives "3,2". An empty list gives an empty text.
    /// </summary>
    private static string Columns(string cells) =>
        string.Join(",", cells.Split("],", StringSplitOptions.RemoveEmptyEntries).Select(cell => cell[1..].Split(',')[0]));

    /// <summary>
    /// Sorts the characters inside each word, so "3,2" and "2,3" compare as equal while the simple
    /// and flying parts stay apart. This works because the columns have a single digit.
    /// </summary>
    private static string Sorted(string text) => string.Concat(text.Split(' ').Select(part => string.Concat(part.Order())));
}
