using FBConfig;

namespace Tilewind.Meta.GameEvents;

/// <summary>Arithmetic that the kinds of events share.</summary>
public static class GameEventUtils
{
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

    public static int GetLowestMultiplier(Func<int, DictIntInt?> accessor, int length) =>
        GetScoreMultiplier(int.MinValue, accessor, length);

    public static int GetRewardMultiplier(IDictionary<string, GameEventConfig>? configs, string uid) =>
        configs is not null && configs.TryGetValue(uid, out GameEventConfig row) ? Math.Max(row.RewardMultiplier, 1) : 1;

    /// <summary>Below the streak the longer one counts, above it the shorter one.</summary>
    private static bool IsBetter(int key, int found, int streak) =>
        found > streak ? key < found : key > found && key <= streak;
}
