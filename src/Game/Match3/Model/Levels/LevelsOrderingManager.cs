/*
 * Finds a level's neighbours by splitting its uid into a prefix and a trailing number, changing
 * the number by one and looking the result up in the level table. GetFirstWhereFalse walks back
 * along this chain, and LevelConfigExtension uses it to find the row from which a level inherits a
 * value. Comparisons and distances use the SortOrder of the rows instead. SetupConfig loads the
 * table, follows its updates and registers this object for inheritance; until a table is set,
 * every lookup fails as if the level did not exist.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Orders the levels by the number at the end of their names, within each location.</summary>
public class LevelsOrderingManager : ILevelsOrderingManager
{
    private const string MainLevelPrefix = "level";

    private static readonly HashSet<Type> s_requiredConfigs = [typeof(ProgressionLevelConfig)];

    /// <summary>
    /// Holds only uids that could be parsed. The result depends on the text alone, so it stays
    /// valid when the table is replaced.
    /// </summary>
    private readonly Dictionary<string, (string Location, int Number)> _parsedLevelUids = [];

    private IDictionary<string, ProgressionLevelConfig>? _levelConfigs;

    private readonly Dictionary<string, string> _cachedNameByLevelUid = [];

    /// <summary>Subscribes to the configuration. Levels inherit values in this order.</summary>
    public void SetupConfig(IConfig config)
    {
        SetupConfigs(config, changedConfigs: null);
        // Removing the handler first keeps a repeated setup from subscribing twice; removing one
        // that is not there does nothing.
        Config.Config.OnConfigUpdated -= SetupConfigs;
        Config.Config.OnConfigUpdated += SetupConfigs;
        LevelConfigExtension.SetOrdering(this);
    }

    /// <summary>Reloads the level table if it is among the changed ones.</summary>
    public void SetupConfigs(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        // Null stands for a first load, where the table is read in any case.
        if (changedConfigs is null || changedConfigs.Overlaps(s_requiredConfigs))
            SetupLevels(config.Get<ProgressionLevelConfig>());
    }

    public void SetupLevels(IDictionary<string, ProgressionLevelConfig>? levelConfigs) => _levelConfigs = levelConfigs;

    /// <summary>
    /// Searches backwards from the given level for the first one that fails the test. Returns the empty row if none does.
    /// </summary>
    public ProgressionLevelConfig GetFirstWhereFalse(string? levelUid, Predicate<ProgressionLevelConfig> test)
    {
        // The given level is tested first. If level12 and level11 pass the test and level10 fails
        // it, level10 is returned. The empty uid that follows the first level of a location ends
        // the loop.
        for (string uid = levelUid ?? ""; uid.Length > 0; uid = GetPreviousLevelUid(uid))
        {
            // Only the starting uid can be missing here, because GetPreviousLevelUid returns
            // either a uid from the table or an empty one.
            if (!TryGetLevel(uid, out ProgressionLevelConfig config))
            {
                LogMissing(LogCat.Config, uid);
                return default;
            }

            if (!test(config))
                return config;
        }

        return default;
    }

    /// <summary>The level before in the same location; empty for the first one.</summary>
    public string GetPreviousLevelUid(string levelUid) => GetNeighbourUid(levelUid, -1);

    /// <summary>The level after it in the same location; empty for the last one.</summary>
    public string GetNextLevelUid(string levelUid) => GetNeighbourUid(levelUid, 1);

    /// <param name="location">Empty for the main progression.</param>
    public bool TryParseLevelUid(string? levelUid, out string location, out int number)
    {
        location = "";
        number = 0;
        if (string.IsNullOrEmpty(levelUid))
        {
            QzvDebug.LogError(LogCat.Config, "[TryParseLevelUid] levelUid is null or empty");
            return false;
        }

        if (_parsedLevelUids.TryGetValue(levelUid, out (string Location, int Number) parsed))
        {
            (location, number) = parsed;
            return true;
        }

        // Only digits at the end are cut off, so "cave2_14" gives the prefix "cave2_" and the
        // number 14.
        string prefix = levelUid.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        // Without a digit at the end the span is empty and parsing fails, as it does for a number
        // too large for int.
        if (!int.TryParse(levelUid.AsSpan(prefix.Length), NumberStyles.None, CultureInfo.InvariantCulture, out number))
        {
            QzvDebug.LogError(LogCat.Config, $"[TryParseLevelUid] can't parse {levelUid}");
            return false;
        }

        // "level12" is stored as an empty location with number 12. GetNeighbourUid puts the prefix
        // back when it builds a uid.
        location = prefix == MainLevelPrefix ? "" : prefix;
        _parsedLevelUids[levelUid] = (location, number);
        return true;
    }

    private static void LogMissing(LogCat category, string? levelUid) =>
        QzvDebug.LogError(category, $"Couldn't find level with uid: {levelUid}");

    /// <summary>
    /// A gap in the numbers ends the chain: if level8 is missing, level9 has no previous level,
    /// even if level7 exists.
    /// </summary>
    private string GetNeighbourUid(string levelUid, int step)
    {
        if (!TryParseLevelUid(levelUid, out string location, out int number))
        {
            LogMissing(LogCat.General, levelUid);
            return "";
        }

        string prefix = location.Length == 0 ? MainLevelPrefix : location;
        string uid = $"{prefix}{number + step}";
        return HasLevel(uid) ? uid : "";
    }

    private bool TryGetLevel(string? levelUid, out ProgressionLevelConfig config)
    {
        config = default;
        // Comparing with true also covers a table that is not set, where the call yields null.
        return !string.IsNullOrEmpty(levelUid) && _levelConfigs?.TryGetValue(levelUid, out config) == true;
    }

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

    /// <summary>
    /// A missing level gets the largest float, which places it after all levels that have a row.
    /// </summary>
    public float GetLevelSortOrder(string? levelUid)
    {
        if (TryGetLevel(levelUid, out ProgressionLevelConfig config))
            return config.SortOrder;

        LogMissing(LogCat.Config, levelUid);
        return float.MaxValue;
    }

    /// <summary>
    /// Here a missing level ranks below one that exists, and two missing ones are equal. This is
    /// the reverse of GetLevelSortOrder, which puts missing levels last. Only a missing B is
    /// logged.
    /// </summary>
    public int CompareLevels(string? levelUidA, string? levelUidB)
    {
        bool hasA = TryGetLevel(levelUidA, out ProgressionLevelConfig levelA);
        if (TryGetLevel(levelUidB, out ProgressionLevelConfig levelB))
            return hasA ? levelA.SortOrder.CompareTo(levelB.SortOrder) : -1;

        LogMissing(LogCat.Config, levelUidB);
        return hasA ? 1 : 0;
    }

    /// <summary>
    /// Null stands for the position before all levels, so null and a level at 15 are 15 apart,
    /// while levels at 12 and 15 are 3 apart in either order.
    /// </summary>
    public int GetLevelsDifference(string? levelUidA, string? levelUidB) => (levelUidA, levelUidB) switch
    {
        (null, null) => 0,
        (null, _) => (int)GetLevelSortOrder(levelUidB),
        (_, null) => (int)GetLevelSortOrder(levelUidA),
        _ => (int)Math.Abs(GetLevelSortOrder(levelUidA) - GetLevelSortOrder(levelUidB)),
    };

    /// <summary>
    /// With orEqual, two uids that are both missing also give true, since CompareLevels returns 0
    /// for them.
    /// </summary>
    public bool IsLevelAFurtherThanLevelB(string? levelUidA, string? levelUidB, bool orEqual)
    {
        int order = CompareLevels(levelUidA, levelUidB);
        return order > 0 || (order == 0 && orEqual);
    }
}
