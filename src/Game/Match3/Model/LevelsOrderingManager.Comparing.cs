/*
 * Answers questions about levels by uid: their name, their sort order, and which of two comes
 * later. A uid that cannot be found leads to a fallback value instead of an exception.
 * IsLevelAFurtherThanLevelB builds on CompareLevels, and GetLevelsDifference on GetLevelSortOrder.
 */
using FBConfig;
using Tilewind.App.Logging;

namespace Tilewind.Match3.Model;

// Names of levels and their places among all levels.
public partial class LevelsOrderingManager
{
    /// <summary>
    /// Holds names that were found; a failed lookup is not stored, so it is tried and logged again
    /// on the next call.
    /// </summary>
    private readonly Dictionary<string, string> _cachedNameByLevelUid = [];

    public string GetLevelName(string? levelUid)
    {
        if (!string.IsNullOrEmpty(levelUid) && _cachedNameByLevelUid.TryGetValue(levelUid, out string? cached))
            return cached;

        if (!TryGetLevel(levelUid, out ProgressionLevelConfig config))
        {
            LogMissing(LogCat.Config, levelUid);
            return "";
        }

        string name = LevelConfigExtensions.GetLevelName(config);
        _cachedNameByLevelUid[levelUid!] = name;
        return name;
    }

    public bool HasLevel(string? levelUid) => TryGetLevel(levelUid, out _);

    public float GetLevelSortOrder(string? levelUid)
    {
        if (TryGetLevel(levelUid, out ProgressionLevelConfig config))
            return config.SortOrder;

        LogMissing(LogCat.Config, levelUid);
        // The largest float puts an unknown level at the end when sorting by this value.
        return float.MaxValue;
    }

    public int CompareLevels(string? levelUidA, string? levelUidB)
    {
        bool hasA = TryGetLevel(levelUidA, out ProgressionLevelConfig levelA);
        // An unknown level ranks before a known one here: -1 if only A is missing, 1 if only B is,
        // and 0 if both are.
        if (TryGetLevel(levelUidB, out ProgressionLevelConfig levelB))
            return hasA ? levelA.SortOrder.CompareTo(levelB.SortOrder) : -1;

        LogMissing(LogCat.Config, levelUidB);
        return hasA ? 1 : 0;
    }

    /// <summary>
    /// Null counts as place 0. Otherwise the distance has no sign and loses its fraction: 12.5 and
    /// 10 give 2.
    /// </summary>
    public int GetLevelsDifference(string? levelUidA, string? levelUidB) => (levelUidA, levelUidB) switch
    {
        (null, null) => 0,
        (null, _) => (int)GetLevelSortOrder(levelUidB),
        (_, null) => (int)GetLevelSortOrder(levelUidA),
        _ => (int)Math.Abs(GetLevelSortOrder(levelUidA) - GetLevelSortOrder(levelUidB)),
    };

    public bool IsLevelAFurtherThanLevelB(string? levelUidA, string? levelUidB, bool orEqual)
    {
        int order = CompareLevels(levelUidA, levelUidB);
        return order > 0 || (order == 0 && orEqual);
    }
}
