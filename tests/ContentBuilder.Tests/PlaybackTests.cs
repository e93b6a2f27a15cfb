/*
 * Runs real levels frame by frame without a window and checks that the views end up where the
 * simulation put the tiles. A test opens the content, makes a TestStage, gets a running board from
 * Open, plays an input and steps the stage until the board is at rest. Check does the waiting and
 * comparing for ordinary moves; tests that expect errors or stop midway wait by themselves. Time
 * passes only when the stage is stepped. BuiltInContent.Folder and the AudioProxy are static, so
 * they are shared beyond a single stage.
 */
using Engine.Content;
using Engine.Loop;
using Engine.Motion;
using Engine.Testing;
using Tilewind.App.Audio;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.ContentBuilder.Tests;

/// <summary>Plays moves on the whole board, views included, and compares what the player sees with what was simulated.</summary>
public class PlaybackTests
{
    /// <summary>
    /// Seeds both the board and the choice of moves, so a failure can be repeated.
    /// </summary>
    private const int Seed = 7;
    /// <summary>
    /// Limits count frames, not seconds: 9000 frames last 150 seconds at 1/60 but 600 seconds at
    /// 1/15.
    /// </summary>
    private const int MostFrames = 9000;
    private const int MostFramesBusy = 300;
    private const int MostFramesSpreading = 150;
    /// <summary>
    /// Stands apart from real frame counts, which start at 1; Check compares with it before it cuts
    /// a move short.
    /// </summary>
    private const int NeverCutShort = -1;

    // Art that isn't drawn yet is reported, and play goes on without it.
    private static readonly string[] s_missingArt = ["Prefab for tile state"];

    private static readonly TileAsset[] s_boosters =
        [TileAsset.RowBreaker, TileAsset.ColumnBreaker, TileAsset.Bomb, TileAsset.Propeller, TileAsset.ColorBomb];

    /// <summary>
    /// The first three cases vary the length of a frame and let moves play out. The others keep
    /// 1/60 and force completion after 1, 10 or 60 frames, to catch a move at its start, early on
    /// and well under way.
    /// </summary>
    [Theory]
    [InlineData(1 / 120.0, NeverCutShort)]
    [InlineData(1 / 60.0, NeverCutShort)]
    [InlineData(1 / 15.0, NeverCutShort)]
    [InlineData(1 / 60.0, 1)]
    [InlineData(1 / 60.0, 10)]
    [InlineData(1 / 60.0, 60)]
    public void Every_level_shows_what_was_simulated(double frameSeconds, int completeAt)
    {
        const int Moves = 5;
        using var content = ContentFolder.Open();
        foreach (var name in content.Bundles.SelectMany(bundle => bundle.Paths).Where(IsLevel))
        {
            using var stage = new TestStage { FrameSeconds = frameSeconds };
            // Levels are opened by name, so the folder prefix and the extension are cut from the
            // content path.
            var board = Open(stage, content, Path.ChangeExtension(name[ContentPaths.Levels.Length..], null));
            var random = new Random(Seed);
            // PlayAnyMove returns false when it played nothing, which ends the level's turn before
            // five moves.
            for (var i = 0; i < Moves && board.PlayAnyMove(random); i++)
                Check(stage, board, completeAt, $"{name}, move {i}");
        }
    }

    [Fact]
    public void Every_pair_of_boosters_plays_out()
    {
        using var content = ContentFolder.Open();
        foreach (var first in s_boosters)
        {
            // Goes through ordered pairs, 5 * 5 = 25 boards, since the booster that is dragged and
            // the one it meets may be treated differently.
            foreach (var second in s_boosters)
            {
                using var stage = new TestStage();
                var board = Open(stage, content, "plain");
                Coords left = new(2, 3);
                Coords right = new(3, 3);
                board.Place(left, first);
                board.Place(right, second);
                board.Play(new PlayerInputSwap(new CoordsPair(left, right)));
                Check(stage, board, NeverCutShort, $"{first} with {second}");
            }
        }
    }

    /// <summary>
    /// The first case swaps two distant cells, the second names the same cell twice.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3, 2)]
    [InlineData(1, 1, 1, 1)]
    public void The_wind_leaves_every_tile_on_its_cell(int x, int y, int otherX, int otherY)
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "plain");
        board.Play(new PlayerInputItemWind(new Coords(x, y), new Coords(otherX, otherY)));

        // The level does not offer this booster and so has none of its effects, which is reported.
        var isOver = () => !board.Player.IsPlayingVisualSimulation && !board.GameController.IsInputLocked;
        // Check would not do here, because it fails on reported errors.
        Assert.True(stage.StepUntil(isOver, MostFrames), board.Player.Describe());
        Assert.Empty(BoardInspector.FindDifferences(board));
    }

    [Fact]
    public void A_simulation_that_fails_lets_play_go_on()
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "plain");

        // No simulation can go on without colours.
        var colors = board.GameController.Level!.UsedKinds;
        // Taken away only after the board has opened, so that the move fails and not the loading.
        // The old value is kept to be put back below.
        board.GameController.Level.UsedKinds = null!;
        Assert.True(board.PlayAnyMove(new Random(Seed)));
        // The failed move must give the input back by itself; nothing here unlocks it.
        Assert.True(stage.StepUntil(() => !board.GameController.IsInputLocked, MostFrames));
        Assert.NotEmpty(stage.Errors);

        // Check fails on errors still listed, so the expected ones go before the second move.
        stage.ForgetErrors();
        board.GameController.Level.UsedKinds = colors;
        Assert.True(board.PlayAnyMove(new Random(Seed)));
        Check(stage, board, NeverCutShort, "the move after it");
    }

    [Fact]
    public void A_booster_that_the_game_places_during_a_move_does_not_keep_the_board_locked()
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "plain");
        var game = board.GameController;
        Assert.True(board.PlayAnyMove(new Random(Seed)));
        // Waits until the move is being played on this grid. Without that there would be nothing
        // for the booster to interrupt.
        Assert.True(stage.StepUntil(() => board.Player.IsPlayingSimulationFor(game.Grid!), MostFramesBusy));

        var booster = new PlayerInputItemCreateBomb(new Coords(3, 3));
        // Calls the player directly, past the GameController, so the input lock of the first move
        // is still in place when the second simulation comes in.
        board.Player.SimulateSync(
            game.OriginalGrid!, game.Grid!, game.Level!, booster, game.RemainingMoves, pendingBoosters: null,
            visualSimulation: true);

        // Exactly one report is expected: the running simulation is completed by force to make way
        // for the booster.
        Assert.Contains("will be force completed", Assert.Single(stage.Errors));
        stage.ForgetErrors();
        Check(stage, board, NeverCutShort, "the booster");
    }

    [Fact]
    public void A_level_can_be_left_while_a_move_is_simulated()
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "plain");
        var game = board.GameController;
        // Kept as a task and not awaited, so the level is left while the move is still on its way.
        var move = game.PlayerInputAsync(new PlayerInputItemCreateBomb(new Coords(3, 3)));

        board.Player.Hide();
        game.GridController.Clear(cleanupPools: false);
        game.Clear();

        // IsCompleted is also true for a cancelled or failed task; what matters is that whoever
        // awaits the move is not left hanging.
        Assert.True(stage.StepUntil(() => move.IsCompleted, MostFrames));
        // Gives late callbacks a second to touch the cleared board, which would show up among the
        // errors.
        stage.Run(seconds: 1);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void A_booster_is_not_heard_after_its_level_was_left()
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "plain");
        var sounds = new SoundLog();
        AudioProxy.SetInstances(null, null, sounds);
        board.Play(new PlayerInputItemShovel(new Coords(3, 3)));
        // Proves that the booster is heard at all. Otherwise the silence checked at the end would
        // mean nothing.
        Assert.True(stage.StepUntil(() => sounds.Played.Count > 0, MostFramesBusy));

        board.Player.Hide();
        // Cleared after Hide, so that only sounds started after leaving are counted.
        sounds.Played.Clear();
        stage.Run(seconds: 3);

        Assert.Empty(sounds.Played);
    }

    [Fact]
    public void Nothing_falls_in_behind_a_slot_machine_while_its_reels_turn()
    {
        const double SecondsOfTurning = 2;
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "slot-machine");
        // The machine covers two by two cells; the first of them is the one that is hit and
        // watched.
        Coords[] covered = [new(2, 3), new(3, 3), new(2, 4), new(3, 4)];
        // Finds plain tiles in the grid but takes their position from the view, because the
        // question is what the player sees, not where the simulation has already put the tile.
        bool IsPlainTileBehind() => board.GameController.Grid!.Cells.Exists(cell => cell.Tile is SimpleTile tile
            && board.Get<TileController>().GetExistingTileView(tile.Id) is { } view
            && covered.Contains(view.Coords));

        var lastHit = 0.0;
        // Hits the machine until its tile is gone from the grid, so the number of hits it takes is
        // not fixed here. Each hit overwrites lastHit, which leaves the time of the one that
        // destroyed it.
        while (board.GameController.Grid!.GetCell(covered[0])!.Tile?.Speciality == TileSpeciality.SlotMachine)
        {
            lastHit = FrameTime.Now;
            board.Play(new PlayerInputItemShovel(covered[0]));
            // Stops at the first tile seen behind the machine, or when the hit is over and input
            // is free again.
            Assert.True(stage.StepUntil(() => IsPlainTileBehind() || !board.GameController.IsInputLocked, MostFrames));
        }

        // Tiles must wait for the two seconds of turning, yet come within four, so a board that is
        // stuck fails too.
        Assert.InRange(FrameTime.Now - lastHit, SecondsOfTurning, 2 * SecondsOfTurning);
    }

    [Fact]
    public void A_won_level_goes_on_with_its_own_colours()
    {
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "plain");
        var game = board.GameController;
        // Ids are compared with this count to tell tiles that came after the start from those of
        // the opening board.
        var firstNewTile = game.Grid!.TilesSpawnedCount;
        // Red is left out and Purple put in, the two colours looked for at the end.
        game.Level!.UsedKinds = [TileKinds.Green, TileKinds.Yellow, TileKinds.Purple, TileKinds.Orange, TileKinds.White];
        game.DebugCompleteGoals();
        // With the goals met and 12 moves left, the next move wins the level and its ending plays
        // with moves to spare.
        game.DebugSetMovesLeft(12);

        Assert.True(board.PlayAnyMove(new Random(Seed)));
        Check(stage, board, NeverCutShort, "the ending");

        // An empty cell gives null, and null >= firstNewTile is false, so the Tile! that follows
        // is never reached with null.
        var newKinds = game.Grid.Cells.Where(cell => cell.Tile?.Id >= firstNewTile).Select(cell => cell.Tile!.Kind).ToList();
        Assert.Contains(TileKinds.Purple, newKinds);
        Assert.DoesNotContain(TileKinds.Red, newKinds);
    }

    [Fact]
    public void Play_goes_on_without_any_one_template()
    {
        const int Moves = 2;
        using var content = ContentFolder.Open();
        // Leaves nothing out and only notes what is asked for. Since that board is opened and not
        // played, the list holds the templates needed for opening.
        var all = new ResourcesWithout(missing: null);
        using (var stage = new TestStage())
            Open(stage, content, "boosters", all);

        // With an empty list the loop below would pass without testing anything.
        Assert.NotEmpty(all.Asked);
        foreach (var missing in all.Asked)
        {
            using var stage = new TestStage();
            var board = Open(stage, content, "boosters", new ResourcesWithout(missing));
            var random = new Random(Seed);
            for (var i = 0; i < Moves && board.PlayAnyMove(random); i++)
            {
                // The same end condition as in Check, but without its look at collisions and
                // errors: a missing template may be reported as long as play ends and the board is
                // right.
                var isOver = () => !board.Player.IsPlayingVisualSimulation
                    && (!board.GameController.IsInputLocked || board.GameController.GameEnded);
                Assert.True(stage.StepUntil(isOver, MostFrames), $"without {missing}: {board.Player.Describe()}");
                var differences = FindLastingDifferences(stage, board);
                Assert.True(differences.Count == 0, $"without {missing}: {string.Join("; ", differences)}");
            }
        }
    }

    [Fact]
    public void The_views_of_matched_tiles_return_to_their_pool()
    {
        const int Moves = 10;
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "plain");
        var random = new Random(Seed);
        for (var i = 0; i < Moves && board.PlayAnyMove(random); i++)
            Check(stage, board, NeverCutShort, $"move {i}");

        // Lets views that go back with a delay arrive before they are counted.
        stage.Run(seconds: 1);
        // Inactive views are included, as those waiting in the pool may be switched off.
        var made = stage.Canvas.GetAllInChildren<TileView>(includeInactive: true).Count;
        var free = board.Get<RendererContainers>().TilesViewPool!.PoolCount;
        // Each view made must be either free or on the board. One that was dropped on the way
        // makes the left side larger.
        Assert.Equal(made, free + board.Get<TileController>().TileViews.Count);
    }

    [Fact]
    public void A_player_who_hesitates_is_shown_a_move()
    {
        const double SecondsUntilHint = 5;
        using var content = ContentFolder.Open();
        using var stage = new TestStage();
        var board = Open(stage, content, "plain");
        // A hint shows either as a tween on the tile's anchor or as its Hint animation, so both
        // are looked for.
        var isHintShown = () => board.Get<TileController>().TileViews.Exists(
            static view => view.LocalAnchor.HasTweens() || view.Animator.IsAnyPlaying(StateType.Hint));

        // Whoever hesitates again is shown one again.
        for (var i = 0; i < 2; i++)
        {
            board.Get<HintSystem>().RefreshHintsActiveState();
            // Looks on both sides of the limit: nothing after 4.9 seconds, a hint after 5.1.
            stage.Run(SecondsUntilHint - 0.1);
            Assert.False(isHintShown());

            stage.Run(0.2);
            Assert.True(isHintShown());

            // No frame is stepped before the next line, so the hint must be gone at once.
            board.Get<HintSystem>().ResetAllHints();
            Assert.False(isHintShown());
        }
    }

    private static bool IsLevel(string path) => path.StartsWith(ContentPaths.Levels, StringComparison.Ordinal);

    /// <summary>
    /// Loads a level and returns its board already running, with one frame played. Passing
    /// resources replaces the provider of templates.
    /// </summary>
    private static BoardStage Open(
        TestStage stage,
        ContentFolder content,
        string level,
        IMatch3SharedResourceProvider? resources = null)
    {
        // Set before loading, because the static folder is where built-in content is looked up.
        BuiltInContent.Folder = content;
        var config = StageLevels.LoadConfig();
        var spawners = new SpawnerSettingsManager();
        var loading = StageLevels.LoadAsync(level, config, spawners);
        // Loading moves on only as the stage steps. A failed load never completes successfully, so
        // it ends here with the level's name, and GetResult below does not block.
        Assert.True(stage.StepUntil(() => loading.IsCompletedSuccessfully), level);
        var board = new BoardStage(
            loading.GetAwaiter().GetResult(), stage.Canvas.Transform, config, spawners, resources: resources);
        board.GameController.Run(instantReveal: true, seed: Seed);
        stage.Step();
        return board;
    }

    /// <summary>
    /// Waits for the move to end, then for the cells to be released, and only then compares, since
    /// views may rightly differ from the grid in the meantime. The text in what names the move in
    /// each failure message.
    /// </summary>
    private static void Check(TestStage stage, BoardStage board, int completeAt, string what)
    {
        var game = board.GameController;
        // Evaluated while the stage steps, so two tiles in one cell are caught during the move and
        // not only after it.
        var isOver = () =>
        {
            Assert.False(BoardInspector.HasCollision(board), $"{what} lets two tiles into one cell");
            // The end of a level counts as well, as input may stay locked then.
            return !board.Player.IsPlayingVisualSimulation && (!game.IsInputLocked || game.GameEnded);
        };
        if (completeAt != NeverCutShort)
        {
            // The result is ignored: a move may well be over before the cut, and completing it
            // then must do no harm.
            stage.StepUntil(isOver, completeAt);
            board.Player.Complete();
        }

        Assert.True(stage.StepUntil(isOver, MostFrames), $"{what} does not end: {board.Player.Describe()}");
        var isFree = () => game.Grid!.Cells.TrueForAll(static cell => cell.IsBusy == 0);
        Assert.True(stage.StepUntil(isFree, MostFramesBusy), $"{what} leaves busy cells");

        var differences = FindLastingDifferences(stage, board);
        Assert.True(differences.Count == 0, $"{what}: {string.Join("; ", differences)}");
        // Takes the first error that contains none of the known texts about missing art.
        var error = stage.Errors.FirstOrDefault(error => !s_missingArt.Any(error.Contains));
        Assert.True(error is null, $"{what}: {error}");
    }

    /// <summary>What the visible board shows wrongly once grass and petals had time to spread.</summary>
    private static List<string> FindLastingDifferences(TestStage stage, BoardStage board)
    {
        // The result is ignored because the next line compares afresh. If the time runs out, the
        // differences that remain are returned.
        stage.StepUntil(() => BoardInspector.FindDifferences(board).Count == 0, MostFramesSpreading);
        return BoardInspector.FindDifferences(board);
    }

    /// <summary>
    /// Notes what is asked to play. Stopping is ignored, so an entry stays until the test clears
    /// the list.
    /// </summary>
    private sealed class SoundLog : ISoundsPlayer
    {
        public List<string> Played { get; } = [];

        public void PlaySound(string soundId, bool loop, bool allowDuplicate) => Played.Add(soundId);

        /// <summary>
        /// Only the beginning of the name is known here, so that is what gets noted.
        /// </summary>
        public void PlayRandomSound(string startingWith, bool loop) => Played.Add(startingWith);

        public void StopSound(string soundId)
        {
        }

        public void StopAllSounds()
        {
        }
    }
}
