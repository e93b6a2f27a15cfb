using System.Globalization;
using FBConfig;
using Google.FlatBuffers;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Derives a level's properties from its configuration row.</summary>
public static class LevelConfigExtension
{
    private const int StagesWithFiles = 3;

    private const int RateWithoutTarget = 100;

    private static readonly ProcessValue<LevelsOrderingManager?> s_ordering = new(null, endsWithScene: true);

    /// <summary>The stage in whose colours the level is shown.</summary>
    public static Stage GetPaletteStage(this ProgressionLevelConfig config) => DifficultyToStage(config.Difficulty);

    public static Stage GetPaletteStage(this ILevel level) => level.Config.GetPaletteStage();

    public static Stage DifficultyToStage(int difficulty) => difficulty switch
    {
        1 => Stage.Best,
        2 => Stage.Better,
        3 => Stage.Complete,
        _ => Stage.Good,
    };

    /// <summary>How much more than usual a level gives, in percent, for its difficulty and the stage that is played.</summary>
    public static int GetRewardMultiplier(this ProgressionLevelConfig config, Stage stage) =>
        GetBonus(config.Difficulty) + GetBonus((int)stage);

    /// <summary>The number in the level's name.</summary>
    public static int GetIndex(this ProgressionLevelConfig config) => config.Uid.GetIntNumber();

    public static int GetIndex(this LevelState levelState) => levelState.SourceUid.GetIntNumber();

    private static int GetBonus(int grade) => grade switch
    {
        1 => 25,
        2 => 50,
        _ => 0,
    };

    /// <summary>The board file of each stage: those that the row names, or else three named after the level.</summary>
    public static List<string>? TrueFileNames(this ProgressionLevelConfig config)
    {
        if (config.FileNamesLength > 0)
            return [.. Enumerable.Range(0, config.FileNamesLength).Select(i => config.FileNames(i) ?? "")];

        if (string.IsNullOrEmpty(config.Uid))
            return null;

        string number = string.IsNullOrEmpty(config.LocationUid)
            ? config.SortOrder.ToString(CultureInfo.InvariantCulture)
            : config.Uid.Replace(config.LocationUid, "");
        number = number.PadLeft(number.Length == 1 ? 2 : 0, '0');
        return [.. Enumerable.Range(1, StagesWithFiles).Select(stage => $"level_{number}_0{stage}.M3L")];
    }

    /// <summary>Returns the block of levels that this level belongs to.</summary>
    public static int GetMainProgressionTier(this ProgressionLevelConfig config, uint splitAmount) =>
        (int)((config.SortOrder - 1) / splitAmount);

    /// <summary>The folder of a block of levels, named after its first one.</summary>
    public static string GetMainProgressionFolder(this ProgressionLevelConfig config, uint splitAmount) =>
        $"main_{(splitAmount * (long)config.GetMainProgressionTier(splitAmount)) + 1}";

    /// <summary>Creates a stand-alone row that belongs to no table.</summary>
    public static ProgressionLevelConfig CreateLevelConfig(ProgressionLevelConfigT form)
    {
        const int UsualSize = 256;
        FlatBufferBuilder builder = new(UsualSize);
        builder.Finish(ProgressionLevelConfig.Pack(builder, form).Value);
        return TableFile.Open<ProgressionLevelConfig>(builder.SizedByteArray());
    }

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

    /// <summary>Returns the reward of the first stage. An empty text counts as set, and means no reward.</summary>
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

    /// <summary>The levels of a location from its first one on, up to the first number without a level.</summary>
    public static IEnumerable<ProgressionLevelConfig> GetLocationLevels(
        IDictionary<string, ProgressionLevelConfig> levels,
        string locationUid)
    {
        for (int number = 1; levels.TryGetValue($"{locationUid}{number}", out ProgressionLevelConfig level); number++)
            yield return level;
    }
}
