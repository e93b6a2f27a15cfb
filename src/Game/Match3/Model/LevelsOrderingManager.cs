using System.Globalization;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;

namespace Tilewind.Match3.Model;

/// <summary>Knows the order of the levels: their names end in their number within a location.</summary>
public partial class LevelsOrderingManager : ILevelsOrderingManager
{
    private const string MainLevelPrefix = "level";

    private static readonly HashSet<Type> RequiredConfigs = [typeof(ProgressionLevelConfig)];

    private IDictionary<string, ProgressionLevelConfig>? _levelConfigs;

    /// <summary>Takes over the table of levels, unless only others have changed.</summary>
    public void SetupConfigs(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        if (changedConfigs is null || changedConfigs.Overlaps(RequiredConfigs))
            SetupLevels(config.Get<ProgressionLevelConfig>());
    }

    public void SetupLevels(IDictionary<string, ProgressionLevelConfig>? levelConfigs) => _levelConfigs = levelConfigs;

    /// <summary>The nearest level for which the test fails, from the given one back; else the empty row.</summary>
    public ProgressionLevelConfig GetFirstWhereFalse(string levelUid, Predicate<ProgressionLevelConfig> test)
    {
        for (string uid = levelUid; uid.Length > 0; uid = GetPreviousLevelUid(uid))
        {
            if (_levelConfigs is null || !_levelConfigs.TryGetValue(uid, out ProgressionLevelConfig config))
            {
                QzvDebug.LogError(LogCat.Config, $"Couldn't find level with uid: {uid}");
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

        string prefix = levelUid.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        if (!int.TryParse(levelUid.AsSpan(prefix.Length), NumberStyles.None, CultureInfo.InvariantCulture, out number))
        {
            QzvDebug.LogError(LogCat.Config, $"[TryParseLevelUid] can't parse {levelUid}");
            return false;
        }

        location = prefix == MainLevelPrefix ? "" : prefix;
        return true;
    }

    private string GetNeighbourUid(string levelUid, int step)
    {
        if (!TryParseLevelUid(levelUid, out string location, out int number))
        {
            QzvDebug.LogError(LogCat.General, $"Couldn't find level with uid: {levelUid}");
            return "";
        }

        string prefix = location.Length == 0 ? MainLevelPrefix : location;
        string uid = $"{prefix}{number + step}";
        return _levelConfigs is not null && _levelConfigs.ContainsKey(uid) ? uid : "";
    }
}
