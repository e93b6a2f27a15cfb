/*
 * Loads the balancing data of the super boost: how fast the meter fills and what each pair of
 * boosters is worth. SetupBoosterConfig runs once in full from InitializeByContext and again for
 * each config update, where it skips updates that touch neither of its tables. ParseConfig turns
 * the progress rows into the map that AddProgress reads.
 */
using System.Collections.Immutable;
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Simulation.Goals;

public sealed partial class SuperBoostSystem
{
    public static readonly ImmutableArray<Type> RequiredConfigs =
        [typeof(SuperBoostConfig), typeof(SuperBoostProgressConfig)];

    /// <summary>
    /// The key keeps the order of the row, so (A, B) and (B, A) are two entries; AddProgress tries
    /// both orders.
    /// </summary>
    private readonly Dictionary<(TileSpeciality First, TileSpeciality Second), float> _specToProgressMap = [];

    /// <param name="changedConfigs">The tables that have changed; null for all.</param>
    public void SetupBoosterConfig(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        if (changedConfigs is not null && !changedConfigs.Overlaps(RequiredConfigs))
            return;

        // Without the "default" row FillSpeed keeps its earlier value, which is 0 right after
        // initialization.
        if (config.Get<SuperBoostConfig>() is { } settings && settings.ContainsKey("default"))
            FillSpeed = 0.5f;
        else
            LogError("SuperBoostConfig config not found");

        if (config.Get<SuperBoostProgressConfig>() is { } progress)
            ParseConfig(progress);
        else
            LogError("SuperBoostProgressConfig config not found");
    }

    private static void LogError(string text) => QzvDebug.LogError(LogCat.Match3, text);

    /// <summary>
    /// Enum.TryParse also accepts numbers, such as "999", so IsDefined has to reject those that
    /// match no member.
    /// </summary>
    private static bool TryParse(string? name, out TileSpeciality speciality) =>
        Enum.TryParse(name, out speciality) && Enum.IsDefined(speciality);

    private void ParseConfig(IDictionary<string, SuperBoostProgressConfig> rows)
    {
        _specToProgressMap.Clear();
        if (rows.Count == 0)
            LogError("SuperBoostProgressConfig dict is empty");

        foreach ((string uid, SuperBoostProgressConfig row) in rows)
        {
            if (!TryParse(row.FirstSpeciality, out TileSpeciality first)
                || !TryParse(row.SecondSpeciality, out TileSpeciality second)
                || !_specToProgressMap.TryAdd((first, second), row.ProgressAmount))
                LogError($"SuperBoostProgressConfig row '{uid}' names no tiles, or those of another row");
        }
    }
}
