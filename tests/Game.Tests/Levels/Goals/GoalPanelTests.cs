/*
 * Runs the goal panel together with a real board and checks that its numbers follow the pieces
 * that fly to it. Open makes the stage, the panel and the board and waits until the panel is
 * filled; Collect then sends a piece off, and only running the stage lets it land and count.
 * Filled goals are announced by an event, which Note gathers in _filled in order of arrival. Each
 * test needs Open first, because the helpers and Dispose use the fields it sets.
 */
using Engine.Content;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables.Values;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Goals;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Meta.GameEvents;
using Tilewind.Tests.Match3;

namespace Tilewind.Tests.Levels.Goals;

public sealed class GoalPanelTests : IDisposable
{
    private readonly ContentFolder _content = ContentFolder.Open();
    /// <summary>
    /// One entry for each message, so a goal announced twice shows up twice.
    /// </summary>
    private readonly List<GoalType> _filled = [];

    // Made inside the test: xunit would wait forever for what the board runs if it had begun in its own context.
    private TestStage _stage = null!;
    private GoalResourcesPanel _panel = null!;
    private BoardStage _board = null!;

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void The_second_row_shows_from_the_third_goal_on(int goals, bool hasSecondRow)
    {
        // Two goals give rows of 2 and 0, three give rows of 2 and 1; the second row is hidden
        // when it is empty.
        Open([.. new[] { (GoalType.Green, 3), (GoalType.Red, 4), (GoalType.Litters, 5) }.Take(goals)]);
        Assert.Equal(goals, _panel.AllItems.Count);
        Assert.Equal((2, goals - 2), (_panel._firstRow.Children.Count, _panel._secondRow.Children.Count));
        Assert.Equal(hasSecondRow, _panel._secondRow.SceneObject.ActiveSelf);
        // The panel keeps its own order: red stands before green although green was added first.
        Assert.Equal([GoalType.Red, GoalType.Green], _panel.AllItems.Take(2).Select(item => item.GoalType));
    }

    [Fact]
    public void Pieces_count_when_they_land_and_the_last_goal_shines()
    {
        Open((GoalType.Green, 1), (GoalType.Red, 4));
        GoalResourceItem green = Find(GoalType.Green);

        // Both leave before the first one lands.
        Collect(GoalType.Green);
        Collect(GoalType.Green);
        // Two pieces are under way, but the label still shows 1, because the number changes on
        // landing and not on departure.
        Assert.Equal("1", green._amount.Text);
        _stage.Run(3);
        // The second piece finds the goal already at 0 and must not take it below; a finished goal
        // shows its check mark in place of a number.
        Assert.Equal((0, "", true), (green.Count, green._amount.Text, green._checkItem!.ActiveSelf));
        // With green done, red is the last open goal and gets the highlight. Green was announced
        // only once despite its two pieces.
        Assert.Single(Find(GoalType.Red)._highlightHolder!.Children);
        Assert.Empty(green._highlightHolder!.Children);
        Assert.Equal([GoalType.Green], _filled);
    }

    [Fact]
    public void A_played_level_and_its_panel_count_the_same()
    {
        // The stage has to exist before loading begins, as stepping it is what carries the load to
        // its end. This test therefore makes it itself and uses the Open that takes a finished
        // level.
        _stage = new TestStage();
        BuiltInContent.Folder = _content;
        IConfig config = StageLevels.LoadConfig();
        var spawners = new SpawnerSettingsManager();
        Task<ILevel> loading = StageLevels.LoadAsync("005", config, spawners);
        Assert.True(_stage.StepUntil(() => loading.IsCompletedSuccessfully));
        Open(loading.GetAwaiter().GetResult(), config, spawners);
        int start = _panel.AllItems.Sum(item => item.Count);
        // The fixed seed here and the one for choosing moves keep the run repeatable.
        _board.GameController.Run(instantReveal: true, seed: 3);
        var random = new Random(5);
        for (int move = 0; move < 8; move++)
        {
            Assert.True(_board.PlayAnyMove(random));
            // The next move waits until input is unlocked; if that takes too long, the player's
            // description becomes the failure message.
            Assert.True(_stage.StepUntil(() => !_board.GameController.IsInputLocked, 3000), _board.Player.Describe());
        }

        _stage.Run(3);
        GoalsSystem goals = _board.Get<GoalsSystem>();
        Assert.All(_panel.AllItems, item => Assert.Equal(goals.GetLeftGoalCount(item.GoalType), item.Count));
        // At least three pieces must have been collected, or the comparison above could pass with
        // numbers that never moved.
        Assert.InRange(_panel.AllItems.Sum(item => item.Count), 0, start - 3);
    }

    [Fact]
    public void A_piece_that_is_taken_away_on_its_flight_counts()
    {
        Open((GoalType.Green, 5));
        RendererContainers containers = _board.Get<RendererContainers>();
        Collect(GoalType.Green);
        _stage.Run(0.3);
        // After 0.3 seconds the piece is still flying, so the goal stands at 5.
        Assert.Equal(5, Find(GoalType.Green).Count);
        // Takes the flying piece away before it can land; its arrival must still be counted, which
        // brings 5 to 4.
        containers.ForceReleaseAllSpawned();
        _stage.Run(3);
        Assert.Equal(4, Find(GoalType.Green).Count);
    }

    [Fact]
    public void A_new_attempt_counts_from_the_start()
    {
        Open((GoalType.Green, 5), (GoalType.Red, 1));
        Collect(GoalType.Red);
        Collect(GoalType.Green);
        _stage.Run(3);
        Assert.Equal(4, Find(GoalType.Green).Count);

        // One of the last attempt is still on its way.
        Collect(GoalType.Green);
        // Short enough to leave the piece in the air while the panel is filled anew. If it counted
        // for the new attempt, green would end at 4 and not at 5.
        _stage.Run(0.2);
        Task filling = _panel.FillGoalsAsync(_board.GameController.Level!);
        Assert.True(_stage.StepUntil(() => filling.IsCompletedSuccessfully));
        _stage.Run(3);
        Assert.Equal([1, 5], _panel.AllItems.Select(item => item.Count));
        // Red was finished in the last attempt, so its label has to get a number back.
        Assert.Equal("1", Find(GoalType.Red)._amount.Text);
    }

    [Fact]
    public void A_goal_that_may_grow_keeps_its_number_while_the_other_is_open()
    {
        Open((GoalType.Bush, 1), (GoalType.Backgrounds, 1));
        Collect(GoalType.Backgrounds);
        _stage.Run(3);
        // The background goal has reached 0 but is neither ticked off nor announced while the bush
        // goal is open, so it shows "0" where a finished goal shows no text.
        Assert.Equal(("0", 0), (Find(GoalType.Backgrounds)._amount.Text, _filled.Count));
    }

    [Fact]
    public void A_goal_that_grows_still_counts_the_piece_on_its_way()
    {
        Open((GoalType.Bush, 1), (GoalType.Backgrounds, 4));
        Grid grid = _board.GameController.Grid!;
        // Sent off before the goal grows, so that the piece is in flight during AddGoals.
        Collect(GoalType.Backgrounds);
        foreach (Cell cell in grid.Cells.Take(6))
        {
            cell.Add(CellState.BackOne);
            cell.BackgroundCount = 1;
        }

        Task adding = _panel.AddGoals(grid, _board.Get<GoalsSystem>(), GoalType.Backgrounds);
        Assert.True(_stage.StepUntil(() => adding.IsCompletedSuccessfully));
        _stage.Run(3);
        // Six cells were given a background, and the goal ends at 6 after the earlier piece has
        // landed; that piece must not pull the new number down to 5.
        Assert.Equal(6, Find(GoalType.Backgrounds).Count);
    }

    [Fact]
    public void A_won_level_fills_what_is_left_once()
    {
        Open((GoalType.Green, 3), (GoalType.Red, 2));
        _panel.SetAllGoalsFinished();
        // The second call must add nothing. The first announces each missing piece, two red and
        // three green, which makes five messages.
        _panel.SetAllGoalsFinished();
        _stage.Run(0.1);
        Assert.Equal([GoalType.Red, GoalType.Red, GoalType.Green, GoalType.Green, GoalType.Green], _filled);
        Assert.All(_panel.AllItems, item => Assert.True(item.IsCompleted && item._checkItem!.ActiveSelf));
    }

    [Fact]
    public void The_things_of_a_match_for_an_event_show_as_one_number_in_its_middle()
    {
        Open((GoalType.Green, 3));
        var events = new GameEventMatch3ManagersCollection();
        events.AddManager(StandIn.For<IGameEventMatch3Manager>(
            new SampleEvent("event1", GameEventGameplayType.Collection) { ScoreIcon = "badge" }));
        _panel._gameEventHandler!.Init(StandIn.For<IContext>(
            events, _board.Get<GenericResourceProvider>(), _board.Get<RendererContainers>(), _board.Get<IGridController>()));
        _stage.Step();
        for (int x = 0; x < 3; x++)
        {
            // Checked before each piece is sent, so it proves that the first two of the three
            // pieces show nothing yet.
            Assert.Empty(_stage.Canvas.GetAllInChildren<CollectEventTileAmountFleeting>());
            _panel.VisualizeGoalProgressIfNeeded(
                new GoalTypeTagPair(GoalType.GameEventScore, "event1"),
                DamageSource.None,
                new Coords(x, 1),
                new GoalPiece { SameTileCount = 3 });
        }

        CollectEventTileAmountFleeting shown = Assert.Single(_stage.Canvas.GetAllInChildren<CollectEventTileAmountFleeting>());
        Assert.Equal("+ 3", shown._amountText.Text);
        // The pieces lie at x 0, 1 and 2, so the number belongs over x 1.
        Assert.Equal(_board.Get<IGridController>().ToLocalPosition(new Coords(1, 1)).X, shown.Transform.LocalPosition.X, 0.01f);
        _stage.Run(2);
        Assert.False(shown.SceneObject.ActiveSelf);
    }

    public void Dispose()
    {
        // The board goes before the stage it is attached to, and the content folder goes last.
        _board.Close();
        _stage.Dispose();
        _content.Dispose();
    }

    private void Open(params (GoalType Goal, int Count)[] goals)
    {
        _stage = new TestStage();
        BuiltInContent.Folder = _content;
        var state = new GoalState();
        foreach ((GoalType goal, int count) in goals)
            state.AddNewGoal(goal, count);

        // A small grid of three rows suffices, since these tests send the pieces by hand and need
        // no moves.
        Open(new PlainLevel { Grid = Boards.Of("234", "342", "423"), Goals = state });
    }

    /// <summary>
    /// Expects _stage and the content folder to be set already, because the panel is copied onto
    /// the stage's canvas. The same copy is passed to the board as its header.
    /// </summary>
    private void Open(ILevel level, IConfig? config = null, SpawnerSettingsManager? spawners = null)
    {
        SceneObject made = Templates.Copy(Templates.Get(GoalResourcesPanelTemplate.Name)!, _stage.Canvas.Transform, active: true);
        _panel = made.Get<GoalResourcesPanel>()!;
        _board = new BoardStage(level, _stage.Canvas.Transform, config, spawners, header: made);
        // Listens before the panel is filled, so that no announcement is missed.
        _board.Get<IEventDispatcher>().AddListener<GoalUiItemFilled>(Note);
        Task filling = _panel.FillGoalsAsync(level);
        Assert.True(_stage.StepUntil(() => filling.IsCompletedSuccessfully));
        _stage.Step();
    }

    private void Note(GoalUiItemFilled message) => _filled.Add(message.Arg0);

    private GoalResourceItem Find(GoalType goal) => _panel.AllItems.Single(item => item.GoalType == goal);

    /// <summary>
    /// Sends one piece from cell (1, 1) straight to the panel, without a match on the board; the
    /// goal's number changes only after the stage has run.
    /// </summary>
    private void Collect(GoalType goal) =>
        _panel.VisualizeGoalProgressIfNeeded(new GoalTypeTagPair(goal), DamageSource.None, new Coords(1, 1));
}
