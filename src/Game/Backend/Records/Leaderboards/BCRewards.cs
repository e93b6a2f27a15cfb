using System.Text.Json.Serialization;
using Tilewind.Core.Extensions;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>The amounts that a payout rule gives. JSON carries them as a map, the local database as two parallel lists.</summary>
public sealed class BCRewards : ObservableRecord
{
    private Dictionary<string, int>? _rewards;

    public BCRewards()
    {
    }

    [JsonConstructor]
    public BCRewards(Dictionary<string, int>? custom)
    {
        if (custom is not { Count: > 0 })
            return;

        _rewards = custom;
        RewardKeys.AddRange(custom.Keys);
        RewardValues.AddRange(custom.Values);
    }

    [JsonIgnore]
    public List<string> RewardKeys { get; } = [];

    [JsonIgnore]
    public List<int> RewardValues { get; } = [];

    [JsonInclude]
    [JsonPropertyName("custom")]
    private Dictionary<string, int>? Custom => GetRewards();

    /// <summary>The amounts by reward name, or null when there are none. The first amount of a repeated name counts.</summary>
    public Dictionary<string, int>? GetRewards()
    {
        if (_rewards is { Count: > 0 })
            return _rewards;

        if (RewardKeys.Count == 0 || RewardValues.Count == 0)
            return null;

        _rewards = [];
        foreach ((string name, int amount) in RewardKeys.Zip(RewardValues))
            _rewards.TryAdd(name, amount);

        return _rewards;
    }

    /// <summary>Compares each list on its own and in any order, so names and amounts are not paired.</summary>
    public override bool Equals(object? obj) =>
        obj is BCRewards other
        && RewardKeys.SafeEqualsBasedOnItems(other.RewardKeys)
        && RewardValues.SafeEqualsBasedOnItems(other.RewardValues);

    public override int GetHashCode() => HashCode.Combine(RewardKeys.HashBasedOnItems(), RewardValues.HashBasedOnItems());
}
