using Engine.Content;
using Engine.Testing;
using Engine.Values;
using FBConfig;
using Tilewind.Benchmarks.Match3.Looks;
using Tilewind.Benchmarks.WholeProgram;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Counts whole games in which the board was not right after a move, on all levels and on boards mixed at random.</summary>
/// <remarks>
/// The variable TILEWIND_GAMES sets the number of games. The seed of each follows that of the one before, so that
/// <see cref="BotSeed"/> repeats any of them.
/// </remarks>
public sealed class BoardFaults : IBenchmark
{
    private const int Games = 20_000;
    private const int GamesOfShortRun = 12;

    // Of so many games one is on a level of the game, the others are on mixed boards.
    private const int GamesPerLevel = 2;

    private static readonly double[] s_frameSeconds = [1 / 120.0, 1 / 60.0, 1 / 30.0, 1 / 15.0];

    public string Name => "board-faults";

    public bool CountsFaults => true;

    public double Measure(bool isShort)
    {
        using var content = ContentFolder.Open();
        int games = int.TryParse(Environment.GetEnvironmentVariable("TILEWIND_GAMES"), out int wanted) ? wanted : Games;
        return StateLook.CountFaults(content)
            + Enumerable.Range(BotSeed.Value, isShort ? GamesOfShortRun : games).Count(seed => !Play(seed, content));
    }

    private static bool Play(int seed, ContentFolder content)
    {
        using var stage = new TestStage { FrameSeconds = s_frameSeconds[seed / GamesPerLevel % s_frameSeconds.Length] };
        BuiltInContent.Folder = content;

        // The first game of a process must not draw from the seeds what the later ones find drawn.
        RandomSystem.Reset(1);
        RandomSeeds.Fix(seed);
        IConfig config = StageLevels.LoadConfig();
        var spawners = new SpawnerSettingsManager();
        string name = "";
        HurriedGame? game = null;
        try
        {
            ILevel level = seed % GamesPerLevel == 0
                ? Load(seed / GamesPerLevel, stage, config, spawners, out name)
                : MixedBoards.Make(seed, out name);

            // A mixed board is no level of the game and pays nothing, which is reported.
            stage.ForgetErrors();
            game = new HurriedGame(seed, stage, level, config, spawners);
            game.Play();
            return true;
        }
        catch (Exception failure)
        {
            string fault = failure is InvalidOperationException ? failure.Message : $"{failure}";
            Console.WriteLine($"{name}, seed {seed}, move {game?.MoveCount}, after {game?.LastAct}: {fault}");
            return false;
        }
    }

    private static ILevel Load(int number, TestStage stage, IConfig config, SpawnerSettingsManager spawners, out string name)
    {
        string[] levels = [.. config.Get<ProgressionLevelConfig>()!.Keys];
        name = levels[number % levels.Length];
        Task<ILevel> loading = StageLevels.LoadAsync(name, config, spawners);
        stage.StepUntil(() => loading.IsCompleted);
        return loading.GetAwaiter().GetResult();
    }
}
