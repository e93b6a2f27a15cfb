using FBConfig;
using Tilewind.Config;
using Tilewind.Match3.Model;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>Lets levels inherit from those before them while they are checked, as in the game.</summary>
public sealed class LevelOrder(Dictionary<string, ProgressionLevelConfig> rows) : IConfig
{
    public static void Set(Dictionary<string, ProgressionLevelConfig> rows)
    {
        var ordering = new LevelsOrderingManager();
        ordering.SetupConfigs(new LevelOrder(rows), changedConfigs: null);
        LevelConfigExtension.SetOrdering(ordering);
    }

    public IDictionary<string, T>? Get<T>() => rows as IDictionary<string, T>;

    public T TryGetDefaultFromDictionary<T>() => default!;
}
