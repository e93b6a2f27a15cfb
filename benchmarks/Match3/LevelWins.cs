/*
 * Lets an automatic player play main levels with fixed seeds and returns the lowest share of wins
 * among all pairs of level and pick logic. Measure sets up the stage, the content and the settings
 * once, then loads the level anew for each game in PlayGame, which adds the result to the
 * statistics of that pair. A subclass can change the name, the pick logics and the choice of
 * levels.
 */
using System.Globalization;
using Engine.Content;
using Engine.Testing;
using FBConfig;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Measures the bot's win rate on the hardest main level, and prints the rate of every level.</summary>
public class LevelWins : IBenchmark
{
    private const int Games = 40;

    public virtual string Name => "level-wins-percent";

    protected virtual PickLogic[] PickLogics => [PickLogic.Optimal, PickLogic.Human];

    public double Measure(bool isShort)
    {
        using var stage = new TestStage();
        using ContentFolder content = ContentFolder.Open();
        // Set before the config is loaded, so that the content folder is in place for what
        // follows.
        BuiltInContent.Folder = content;
        IConfig config = StageLevels.LoadConfig();
        M3Settings settings = new();
        settings.SetupConfigs(config, changedConfigs: null);
        // Starts at the highest possible share, so the minimum works from the first level on;
        // without any level the result is 100.
        double fewest = 100;
        foreach (ProgressionLevelConfig row in ListLevels(config).Take(isShort ? 1 : int.MaxValue))
        {
            foreach (PickLogic pickLogic in PickLogics)
            {
                Match3Statistics statistics = new(pickLogic);
                // Every level and pick logic gets the same seeds, 1 to 40, which keeps their
                // shares comparable. A short run plays seed 1 alone.
                for (int seed = 1; seed <= (isShort ? 1 : Games); seed++)
                    PlayGame(row.Uid, config, settings, stage, (uint)seed, statistics);

                // The 100.0 makes this a division of doubles: 30 wins with a MaxCount of 40 give
                // 75.
                double share = 100.0 * statistics.GetWinsCount() / statistics.MaxCount();
                fewest = Math.Min(fewest, share);
                if (!isShort)
                    Tell(row.Uid, share, statistics);
            }
        }

        return fewest;
    }

    protected virtual bool IsMeasured(string? locationUid) => string.IsNullOrEmpty(locationUid);

    private static void PlayGame(
        string level,
        IConfig config,
        M3Settings settings,
        TestStage stage,
        uint seed,
        Match3Statistics statistics)
    {
        SpawnerSettingsManager spawners = new();
        Task<ILevel> loading = StageLevels.LoadAsync(level, config, spawners);
        // IsCompleted is also true for a load that failed; GetResult below then throws its
        // exception. The message here is for one that does not finish in time.
        if (!stage.StepUntil(() => loading.IsCompleted))
            throw new InvalidOperationException($"Level {level} does not load");

        ILevel loaded = loading.GetAwaiter().GetResult();
        new AutomaticGame(loaded, config, spawners, seed, settings, statistics.PickLogic).Play(statistics);
    }

    /// <summary>
    /// Without a table of levels the list is empty. The order decides which level a short run
    /// plays: the one with the lowest SortOrder.
    /// </summary>
    private IEnumerable<ProgressionLevelConfig> ListLevels(IConfig config) =>
        (config.Get<ProgressionLevelConfig>()?.Values ?? [])
            .Where(row => IsMeasured(row.LocationUid))
            .OrderBy(static row => row.SortOrder);

    private static void Tell(string level, double share, Match3Statistics statistics)
    {
        int usual = statistics.GetThresholdForRatio(AutomaticGame.MovesLeft, ratio: 0.5f);
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{level} {statistics.PickLogic}: {share:0}% won, {usual} moves left in the middle game "
            + $"{statistics.GetLossReasonString()}"));
    }
}
