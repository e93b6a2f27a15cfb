/*
 * Flattens the outcome rows into one ordered table of reward weights at construction. Each row's
 * distribution goes pair by pair through AddReward, which turns the key into a reward type. Null
 * or empty input is logged and leaves the table empty, the count 0 and the flag false.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Settings;

/// <summary>Configures the prizes of giant pinatas.</summary>
public sealed class GiantPinataConfiguration
{
    public GiantPinataConfiguration(IDictionary<string, GiantPinataOutcomeConfig>? outcomeConfigDictionary)
    {
        if (outcomeConfigDictionary is null or { Count: 0 })
        {
            QzvDebug.LogError(LogCat.Match3, "GiantPinataConfiguration: outcomeConfigDictionary is null.");
            return;
        }

        foreach (GiantPinataOutcomeConfig row in outcomeConfigDictionary.Values)
        {
            foreach ((string key, float weight) in FlatBufferHelper.ToDict(row.Distribution, row.DistributionLength))
                AddReward(key, weight);
        }

        // Only the first row decides these two; later rows add weights alone. The check at the top
        // ensures that First finds a row.
        GiantPinataOutcomeConfig first = outcomeConfigDictionary.Values.First();
        MaxSpawnCount = first.Count;
        AllowSameType = first.AllowSameType;
    }

    /// <summary>The weight of every reward, in the order of the table.</summary>
    public OrderedDictionary<GiantPinataRewardType, float> RewardConfigurations { get; } = [];

    public int MaxSpawnCount { get; }

    public bool AllowSameType { get; }

    /// <summary>
    /// The first weight of a reward wins: 2 and then 5 for the same key leaves 2. A key that
    /// doesn't parse is logged and skipped.
    /// </summary>
    private void AddReward(string key, float weight)
    {
        if (key.Length == 0)
            QzvDebug.LogError(LogCat.Match3, "GiantPinataConfiguration: key is null.");
        else if (Enum.TryParse(key, out GiantPinataRewardType reward))
            RewardConfigurations.TryAdd(reward, weight);
        else
            QzvDebug.LogError(LogCat.Match3, $"GiantPinataConfiguration: Unable to parse key '{key}'.");
    }
}
