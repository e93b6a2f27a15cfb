using System.Globalization;
using FBConfig;

namespace Tilewind.Match3.Model.Levels;

public static class LevelConfigExtensions
{
    /// <summary>The first place of a side map's levels in the order of all levels.</summary>
    public const int MIN_SIDE_MAP_LEVEL = 102000;

    private const int LevelsOfSideMap = 100;

    /// <summary>The name that the player sees; on side maps the number within the map.</summary>
    public static string GetLevelName(ProgressionLevelConfig config)
    {
        string name = config.Name ?? "";
        if (config.SortOrder < MIN_SIDE_MAP_LEVEL)
            return name;

        string number = string.IsNullOrEmpty(config.LocationUid) ? config.Uid : config.Uid.Replace(config.LocationUid, "");
        if (int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out int place))
            return place.ToString(CultureInfo.InvariantCulture);

        return int.TryParse(name, NumberStyles.Integer, CultureInfo.InvariantCulture, out place)
            ? (place % LevelsOfSideMap).ToString(CultureInfo.InvariantCulture)
            : name;
    }
}
