using FBConfig;

namespace Tilewind.Match3.Model;

public static partial class LevelConfigExtension
{
    /// <summary>The levels of a location from its first one on, up to the first number without a level.</summary>
    public static IEnumerable<ProgressionLevelConfig> GetLocationLevels(
        IDictionary<string, ProgressionLevelConfig> levels,
        string locationUid)
    {
        for (int number = 1; levels.TryGetValue($"{locationUid}{number}", out ProgressionLevelConfig level); number++)
            yield return level;
    }
}
