/*
 * Checks levels from their text form up to play. The first tests write small levels with one fault
 * each and look for the mistake and its line. The others use the content that was built for the
 * game: every level must be found by its key, load without errors and survive some moves. Play
 * drives the simulation without a screen, and the levels run one after another through one loader
 * and one spawner manager.
 */
using Engine.Content;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.ContentBuilder.Levels;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Gravity;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.ContentBuilder.Tests;

public class LevelTests
{
    [Theory]
    [InlineData("*-*", "", "20 moves, Red 5", "(12): error CONTENT: The board has no move to begin with", "-*-", "*-*", "-*-")]
    [InlineData("**********", "", "20 moves, Red 5", "A board has 1 to 9 rows of 1 to 9 cells, not 4 of 10")]
    [InlineData("*", "", "20 moves, Red 5", "not 10 of 1", "*", "*", "*", "*", "*", "*", "*", "*", "*")]
    [InlineData("**?", "", "20 moves, Red 5", "(5): error CONTENT: The legend does not explain '?'")]
    [InlineData("X**", "X: Stiker", "20 moves, Red 5", "error CONTENT: 'Stiker' is no CellState")]
    [InlineData("**X", "X: Safe SizeX=2 SizeY=2 AdjacentHp=1", "20 moves, Safe all", "the tile at [2,3] reaches off the board")]
    [InlineData("***", "", "20 moves, White 5", "of type 'White' found in goals, but not found in used kinds")]
    [InlineData("X**", "X: Sticker AdjacentHp=1", "20 moves, Stickers 2", "The board holds 1 of Stickers, not 2")]
    [InlineData("X**", "X: DropItem", "20 moves, DropItems 1", "Drop items need a Despawner")]
    [InlineData("X**", "X: Any, Spawner Melons", "20 moves, Red 5", "There is no spawner 'Melons'")]
    [InlineData("***", "", "0 moves, Red 5", "A stage begins with its moves")]
    public void A_level_that_cannot_be_right_is_refused_with_its_line(
        string topRow, string legend, string stage, string mistake, params string[] rows)
    {
        using var sample = new ContentSample();
        // Without rows of its own a case gets three plain ones below the top row, so "***" makes a
        // board of four rows of three.
        string[] board = [topRow, .. rows.Length > 0 ? rows : ["***", "***", "***"]];
        sample.Write("levels/main/001.txt", $"""
            Colours: Green Yellow Blue Red
            GoodReward: coins=1

            Board:
              {string.Join("\n  ", board)}
            Legend:
              {legend}
            Stages:
              {stage}
            """);

        Assert.Contains(mistake, Assert.Single(sample.Mistakes()));
    }

    [Fact]
    public void A_guided_move_that_needs_a_lucky_tile_is_refused()
    {
        using var sample = new ContentSample();
        sample.Write("TutorialConfig.json", "{}");
        // Only three cells have a letter of their own and the rest are left as '*', so the move of
        // the hint would depend on what those happen to hold. The file lies outside levels/, as
        // the step gets its path directly.
        sample.Write("main/001.txt", """
            Colours: Green Yellow Blue Red
            GoodReward: coins=1

            Board:
              *******
              *rbr***
              *******
              *******
              *******
            Stages:
              20 moves, Red 5
            """);
        string source = sample.Folders.Source;
        var step = new LevelStep([Path.Combine(source, "main", "001.txt")], Path.Combine(source, "TutorialConfig.json"));

        var mistakes = Assert.Throws<AggregateException>(() => step.Run(output: null!));

        Assert.Contains("The hint asks for a move at", Assert.Single(mistakes.InnerExceptions).Message);
    }

    [Fact]
    public void Every_level_is_found_by_its_key()
    {
        string folder = Path.Combine(ContentFolder.InstalledLocation, "Configs");
        var table = TableFile.Open<ProgressionLevelConfigDict>(
            File.ReadAllBytes(Directory.GetFiles(folder, "FBProgressionLevelConfig-*").Single()));

        // The rows come from the unpacked list and are looked up in the packed table, so a row
        // that is there but can't be reached by its key is noticed.
        Assert.All(table.UnPack().Values!, row => Assert.NotNull(table.ValuesByKey(row.Uid)));
    }

    [Fact]
    public void Every_level_can_be_played()
    {
        using var content = ContentFolder.Open();
        using var game = new AssetsStage(content);
        var stage = game.Stage;
        var loader = new M3LLoader();
        var spawners = new SpawnerSettingsManager();
        var context = new EngineContext();
        // The services are added before RegisterContext, and the loader and spawners are kept in
        // variables because the loop below uses the same instances.
        context.AddServiceToRegister<IAssetsManager>(game.Assets.AssetsManager);
        context.AddServiceToRegister(spawners);
        context.AddServiceToRegister(loader);
        context.RegisterContext(null);

        // Names are cut after the levels folder, which is the form the loader takes. The ordinal
        // order makes each run meet the levels in the same sequence.
        var names = content.Bundles.SelectMany(bundle => bundle.Paths)
            .Where(path => path.StartsWith(ContentPaths.Levels, StringComparison.Ordinal))
            .Select(path => path[ContentPaths.Levels.Length..])
            .Order(StringComparer.Ordinal)
            .ToList();
        // Without this the loop would pass on content that holds no level at all.
        Assert.NotEmpty(names);

        foreach (var name in names)
        {
            var loading = loader.LoadLevelAsync(name, CancellationToken.None);
            // The loader works through the stage, so it has to be stepped until the level is
            // there; only then can GetLoadedLevel be asked.
            Assert.True(stage.StepUntil(() => loading.IsCompleted), name);
            Play(loader.GetLoadedLevel(), spawners);
            // Errors add up on the shared stage, so the check after each level ties the first
            // error to the level that caused it.
            Assert.True(stage.Errors.Count == 0, $"{name}: {stage.Errors.FirstOrDefault()}");
        }
    }

    /// <summary>
    /// Plays up to ten moves on the level's own grid. It asserts nothing itself: a fault shows as
    /// an exception or in the errors that the caller checks.
    /// </summary>
    private static void Play(ILevel level, SpawnerSettingsManager spawners)
    {
        const int Moves = 10;
        // A fixed seed for each level makes a failure repeatable and independent of the levels
        // played before.
        RandomSystem.Reset(seed: 7);
        // A score out of reach keeps one goal open during all the moves. It has to be added before
        // the goals system reads the level.
        level.Goals.AddNewGoal(Tilewind.Match3.Model.Goals.GoalType.Score, int.MaxValue);
        var goals = new GoalsSystem();
        goals.RefreshForLevel(level);
        var spawnSystem = new M3SpawnSystem(goals, spawners);
        spawnSystem.Setup(level);
        // The original grid is a copy, because the simulations below change level.Grid.
        var input = new SimulationInputParams
        {
            Settings = new M3Settings(), UsedKinds = level.UsedKinds, OriginalGrid = level.Grid!.Clone(),
        };
        // A first run without a player's input lets the board settle before moves are searched on
        // it.
        new GravitySystem(input, goals).CreateSimulationSync(level.Grid, new PlayerInputNone(), Moves, null, spawnSystem);

        for (int left = Moves; left > 0; left--)
        {
            var moves = SearchMatchesSystem.SearchForAllPossibleMoves(level.Grid);
            // A board without a possible move ends the play and counts as passed.
            if (moves.Count == 0)
                return;

            // The remaining moves pick the index, which varies the choice but repeats in each run:
            // with 4 moves to choose from, 10 left gives index 2 and 9 left gives index 1. Goals
            // and spawning carry over, while the gravity system is new for each move.
            new GravitySystem(input, goals).CreateSimulationSync(
                level.Grid, moves[left % moves.Count].ToPlayerInput(), left, null, spawnSystem);
        }
    }
}
