/*
 * Starts a game, waits for its map, runs three config test sequences one after another and then
 * examines the stages of each level. The config tests need frames to advance, so Run steps the
 * game until each reports that it is done. Findings are taken from the stage's list of errors, not
 * from the verdicts that the tests pass to their callbacks.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Boards;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.LevelTools;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.DevTools.Testers;

/// <summary>Runs the config tester and the checks of all stages of all levels, without a window.</summary>
public static class ContentCheck
{
    /// <summary>
    /// The limit holds for each sequence by itself, not for the three together.
    /// </summary>
    private const int MaxFrames = 20_000;

    /// <summary>
    /// Videos is left out because it checks nothing.
    /// </summary>
    private static readonly ConfigTester.TestType[] s_sequences =
        [ConfigTester.TestType.Synchronous, ConfigTester.TestType.Asynchronous, ConfigTester.TestType.Remaining];

    /// <summary>Prints the findings.</summary>
    /// <returns>The program's exit code: 1 if there are errors, else 0.</returns>
    public static int Run(TextWriter output)
    {
        using var game = new GameRun();
        game.WaitForMap();
        foreach (ConfigTester.TestType type in s_sequences)
        {
            // A fresh flag for each sequence, so that the end of one is not taken for the end of
            // the next. The verdict itself is dropped, as each violation is logged anyway.
            bool isDone = false;
            ConfigTester.Test(type, _ => isDone = true, progressCallback: null);
            // A sequence that runs out of frames is logged as an error, and the loop goes on with
            // the next one.
            if (!game.Stage.StepUntil(() => isDone, MaxFrames))
                EngineLog.Error($"The configuration test {type} did not end");
        }

        // The levels come from the running game's configuration, whereas the config tester loads
        // its own copy.
        int stages = CheckLevels(game.Resolve<IConfig>());
        IReadOnlyList<string> errors = game.Stage.Errors;
        foreach (string error in errors)
            output.WriteLine(error);
        output.WriteLine($"Checked the configuration and {stages} level stages: {errors.Count} errors");
        game.Stage.ForgetErrors();
        return errors.Count > 0 ? 1 : 0;
    }

    private static int CheckLevels(IConfig config)
    {
        SpawnerSettings[] spawners = StageLevels.ReadSpawners();
        int stages = 0;
        // A missing level table counts as no levels.
        foreach (ProgressionLevelConfig row in config.Get<ProgressionLevelConfig>()?.Values ?? [])
        {
            // Both counters advance together: stage restarts for each level, stages runs on, so
            // levels with 1 and 3 stages give 4.
            for (int stage = 0; stage < Level.GetStageCount(row.Uid); stage++, stages++)
            {
                string file = Level.GetLevelFullName(row, stage);
                var remoteData = new LevelRemoteData(row, stage);
                Level level = LevelBinarySerializer.Deserialize(StageLevels.Read(file));
                // Comes before the checks, so that they judge the level with its remote data and
                // spawners applied and not the bare file.
                level.SetupRemoteData(remoteData, spawners, allowAutoFixGoals: true);

                LevelIssuesDoctor.CheckInvalidTilesStates(level);
                LevelIssuesDoctor.CheckGoalsInLevel(level, remoteData, spawners);
                LevelIssuesDoctor.CheckDropItemsHaveExit(level, file);
                LevelIssuesDoctor.CheckTntTargets(level, spawners);
                LevelIssuesDoctor.CheckForColoredTargets(level, spawners);
            }
        }

        return stages;
    }
}
