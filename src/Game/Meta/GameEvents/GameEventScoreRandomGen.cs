using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Meta.GameEvents;

/// <summary>Draws the number of labels that a collection event puts into a level.</summary>
public static class GameEventScoreRandomGen
{
    private static readonly ProcessValue<Random> s_random = ProcessValue<Random>.MadeBy(static () => new(RandomSeeds.Next()));

    /// <summary>A player whose score lags behind the event's time gets higher draws. Invalid data gives 0.</summary>
    public static int GenerateForCompletionEvent(
        string uid,
        GameEventMetaConfig metaConfig,
        Stage stage,
        Func<int, int>? minMaxScore,
        int length,
        float scoreProgress,
        float timeProgress)
    {
        string stageName = stage.ToString();
        if (!ValidateData(uid, metaConfig, stageName, minMaxScore, length))
            return 0;

        int score = SpecialRandomGen(
            metaConfig.GameEventRandomGenConfig!.Value, (minMaxScore!(0), minMaxScore(1)), assist: scoreProgress <= timeProgress);
        return (int)MathF.Round(GameEventUtils.GetStageMultiplier(metaConfig, stageName)!.Value * score);
    }

    /// <summary>Validates the settings, and logs the first error.</summary>
    public static bool ValidateData(
        string uid, GameEventMetaConfig metaConfig, string stageName, Func<int, int>? minMaxScore, int length)
    {
        string? mistake =
            metaConfig.IsNull() || metaConfig.GameEventRandomGenConfig is null ? "Null GameEventRandomGenConfig"
            : metaConfig.StageScoreMultipliersFbLength == 0 ? "Null StageScoreMultipliers"
            : GameEventUtils.GetStageMultiplier(metaConfig, stageName) is null ? "Multiplier not found for " + stageName
            : minMaxScore is null ? "Null MinMaxScore for event " + uid
            : length != 2 ? "Corrupted MinMaxScore for event " + uid
            : null;
        if (mistake is not null)
            QzvDebug.LogError(LogCat.Match3, mistake);

        return mistake is null;
    }

    /// <summary>Draws from a range so that the mean lies above its middle with assistance, and below it without.</summary>
    public static int SpecialRandomGen(GameEventRandomGenConfig config, (int Min, int Max) range, bool assist)
    {
        Random random = s_random.Value;
        float mean = 0.5f + (assist ? config.AvgResultOffset : -config.AvgResultOffset);
        float share = random.NextSingle() > mean ? random.NextSingle() * mean : float.Lerp(mean, 1, random.NextSingle());
        return range.Min + (int)MathF.Round(share * (range.Max - range.Min));
    }
}
