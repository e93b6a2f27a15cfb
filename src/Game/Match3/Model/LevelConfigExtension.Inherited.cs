using FBConfig;
using Tilewind.Config;

namespace Tilewind.Match3.Model;

public static partial class LevelConfigExtension
{
    private const int RateWithoutTarget = 100;

    private static readonly ProcessValue<LevelsOrderingManager?> s_ordering = new(null, endsWithScene: true);

    /// <summary>Sets the order in which levels inherit what their rows leave out.</summary>
    public static void SetOrdering(LevelsOrderingManager levelOrderingManager) => s_ordering.Value = levelOrderingManager;

    public static int TrueTargetWinRate(this ProgressionLevelConfig config)
    {
        if (config.TargetWinRate > 0 || string.IsNullOrEmpty(config.Uid))
            return config.TargetWinRate > 0 ? config.TargetWinRate : RateWithoutTarget;

        ProgressionLevelConfig source = FindSource(config, static row => row.TargetWinRate == 0);
        return string.IsNullOrEmpty(source.Uid) ? RateWithoutTarget : source.TargetWinRate;
    }

    public static int TrueTargetWinRateT2(this ProgressionLevelConfig config) =>
        config.TargetWinRateT2 >= 1 ? config.TargetWinRateT2 : config.TrueTargetWinRate();

    public static int TrueTargetWinRateT3(this ProgressionLevelConfig config) =>
        config.TargetWinRateT3 >= 1 ? config.TargetWinRateT3 : config.TrueTargetWinRateT2();

    /// <summary>The reward text that belongs to the level's difficulty, or null.</summary>
    public static string? GetTrueReward(this ProgressionLevelConfig config) => config.Difficulty switch
    {
        0 => config.TrueGoodReward(),
        1 => config.TrueBetterReward(),
        2 => config.TrueBestReward(),
        _ => config.TrueCompleteReward(),
    };

    /// <summary>An empty text is a reward too: none.</summary>
    public static string? TrueGoodReward(this ProgressionLevelConfig config) =>
        FindSource(config, static row => row.GoodReward is null).GoodReward;

    public static string? TrueBetterReward(this ProgressionLevelConfig config) =>
        FindSource(config, static row => string.IsNullOrWhiteSpace(row.BetterReward)).BetterReward;

    public static string? TrueBestReward(this ProgressionLevelConfig config) =>
        FindSource(config, static row => string.IsNullOrWhiteSpace(row.BestReward)).BestReward;

    public static string? TrueCompleteReward(this ProgressionLevelConfig config) =>
        FindSource(config, static row => string.IsNullOrWhiteSpace(row.CompleteReward)).CompleteReward;

    /// <summary>The boosters that the player may take into the level, or null for the empty row.</summary>
    public static IReadOnlyList<string>? TrueStartupBoosts(this ProgressionLevelConfig config)
    {
        if (config.IsNull())
            return null;

        ProgressionLevelConfig source = FindSource(config, static row => row.StartupBoostsLength == 0);
        return [.. Enumerable.Range(0, source.StartupBoostsLength).Select(i => source.StartupBoosts(i) ?? "")];
    }

    /// <summary>The boosters that may be used in the level.</summary>
    public static IReadOnlyList<string> TrueEligibleBoosts(this ProgressionLevelConfig config)
    {
        ProgressionLevelConfig source = FindSource(config, static row => row.EligibleBoostsLength == 0);
        return [.. Enumerable.Range(0, source.EligibleBoostsLength).Select(i => source.EligibleBoosts(i) ?? "")];
    }

    /// <summary>The nearest level, from the given one back, that sets a value.</summary>
    private static ProgressionLevelConfig FindSource(ProgressionLevelConfig config, Predicate<ProgressionLevelConfig> isUnset)
    {
        // A row of its own, such as that of an edited level, has no place in the order.
        if (!isUnset(config))
            return config;

        return s_ordering.Value?.GetFirstWhereFalse(config.Uid, isUnset) ?? default;
    }
}
