using FBConfig;
using Tilewind.Config;

namespace Tilewind.Meta.GameEvents;

/// <summary>Rules that all kinds of events share.</summary>
public static class GameEventUtils
{
    private const string DefaultAnalyticsKey = "default";

    /// <summary>
    /// Returns the multiplier for a streak's length, falling back to the next shorter length, then the shortest.
    /// </summary>
    public static int GetScoreMultiplier(int currentWinStreak, Func<int, DictIntInt?> accessor, int length)
    {
        DictIntInt? best = null;
        for (int i = 0; i < length; i++)
        {
            if (accessor(i) is { } entry && (best is not { } found || IsBetter(entry.Key, found.Key, currentWinStreak)))
                best = entry;
        }

        return best?.Value ?? 1;
    }

    /// <summary>Returns the multiplier of the shortest streak, or 1 for an empty table.</summary>
    public static int GetLowestMultiplier(Func<int, DictIntInt?> accessor, int length) =>
        GetScoreMultiplier(int.MinValue, accessor, length);

    public static int GetRewardMultiplier(IDictionary<string, GameEventConfig>? configs, string uid) =>
        configs is not null && configs.TryGetValue(uid, out GameEventConfig row) ? Math.Max(row.RewardMultiplier, 1) : 1;

    /// <summary>Orders events by priority, and those of equal priority by uid.</summary>
    public static int CompareEvents(IComparableEvent a, IComparableEvent b) =>
        a.CompareTo(b) is var order and not 0 ? order : string.CompareOrdinal(a.Uid, b.Uid);

    public static T? GetHighestPriorityEvent<T>(Predicate<T> predicate, IEnumerable<T> events)
        where T : class, IComparableEvent
    {
        T? best = null;
        foreach (T candidate in events)
        {
            if (predicate(candidate) && (best is null || CompareEvents(candidate, best) < 0))
                best = candidate;
        }

        return best;
    }

    /// <summary>Returns the seconds between an event's analytics snapshots; 0 means none.</summary>
    public static int GetLiveOpsAnalyticsInterval(IConfig? config, string uid)
    {
        if (config?.TryGetDefaultFromDictionary<SystemConfig>() is not { } system || system.IsNull())
            return 0;

        int fallback = 0;
        for (int i = 0; i < system.LiveopsAnalyticsLength; i++)
        {
            DictStringInt entry = system.LiveopsAnalytics(i)!.Value;
            if (entry.Key == uid)
                return entry.Value;

            if (entry.Key == DefaultAnalyticsKey)
                fallback = entry.Value;
        }

        return fallback;
    }

    /// <summary>Returns the factor of a stage's score, or null if the table lacks the stage.</summary>
    public static float? GetStageMultiplier(GameEventMetaConfig metaConfig, string stageName)
    {
        if (metaConfig.IsNull())
            return null;

        Dictionary<string, float> multipliers =
            FlatBufferHelper.ToDict(metaConfig.StageScoreMultipliersFb, metaConfig.StageScoreMultipliersFbLength);
        return multipliers.TryGetValue(stageName, out float multiplier) ? multiplier : null;
    }

    /// <summary>Below the streak the longer one counts, above it the shorter one.</summary>
    private static bool IsBetter(int key, int found, int streak) =>
        found > streak ? key < found : key > found && key <= streak;
}
