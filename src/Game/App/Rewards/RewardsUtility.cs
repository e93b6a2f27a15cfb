using System.Globalization;
using System.Text;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Wallet;

namespace Tilewind.App.Rewards;

/// <summary>Converts rewards between strings, such as "regular=100,life=1", and amounts by id.</summary>
public static class RewardsUtility
{
    /// <summary>Whether anything is given at all.</summary>
    public static bool IsRewardValid(IReadOnlyDictionary<string, int>? reward) =>
        reward?.Values.Any(static amount => amount >= 1) ?? false;

    /// <summary>Whether the rewards contain an event score that no running event accepts.</summary>
    public static bool HasInvalidReward(IReadOnlyDictionary<string, int>? rewards) => rewards?.Keys.Any(IsLostScore) ?? false;

    /// <summary>Removes event scores that no running event accepts. Returns the same instance if there are none.</summary>
    public static Dictionary<string, int>? FilterRewards(Dictionary<string, int>? rewards) =>
        rewards is not null && HasInvalidReward(rewards) ? FilterRewards(rewards, out _) : rewards;

    /// <summary>Returns a copy without the event scores that no running event accepts, and the remaining ids in order.</summary>
    public static Dictionary<string, int> FilterRewards(Dictionary<string, int> rewards, out List<string> ordering)
    {
        Dictionary<string, int> kept = [];
        ordering = [];
        foreach ((string id, int amount) in rewards)
        {
            if (IsLostScore(id))
                continue;

            kept.Add(id, amount);
            ordering.Add(id);
        }

        return kept;
    }

    /// <summary>Whether the reward is a physical prize that is sent by post.</summary>
    public static bool IsSpecialReward(string rewardName) =>
        rewardName is InventoryItems.Portrait or InventoryItems.Mug or InventoryItems.Shirt or InventoryItems.Hat;

    private static bool IsLostScore(string id) =>
        InventoryItems.IsGameEventScore(id) && !GameEventManager.IsValidScore(id, out _);

    /// <summary>Parses a reward string. Returns null if it is malformed; an empty string gives no rewards.</summary>
    public static Dictionary<string, int>? RewardStringToDict(string? rewardStr) => RewardStringToDict(rewardStr, out _);

    /// <summary>Parses a reward string, and also returns the ids in the order in which they appear.</summary>
    public static Dictionary<string, int>? RewardStringToDict(string? rewardStr, out List<string> ordering)
    {
        ordering = [];
        Dictionary<string, int> rewards = [];
        if (string.IsNullOrEmpty(rewardStr))
            return rewards;

        foreach (string pair in rewardStr.Split(','))
        {
            if (!TryReadPair(pair, rewardStr, out string id, out int amount))
                return null;

            if (!rewards.TryAdd(id, amount))
            {
                QzvDebug.LogError(LogCat.General, $"{id} occurs twice in reward string {rewardStr}");
                return null;
            }

            ordering.Add(id);
        }

        return rewards;
    }

    /// <summary>Parses and sums several reward strings, skipping malformed ones.</summary>
    public static Dictionary<string, int> RewardStringsToDict(IEnumerable<string> rewardStrs)
    {
        Dictionary<string, int> sum = [];
        foreach (string rewardStr in rewardStrs)
        {
            foreach ((string id, int amount) in RewardStringToDict(rewardStr) ?? [])
                sum.AddSafe(id, amount);
        }

        return sum;
    }

    public static string RewardDictToString(IReadOnlyDictionary<string, int> reward) =>
        string.Join(',', reward.Select(static entry => entry.Key + "=" + entry.Value.ToString(CultureInfo.InvariantCulture)));

    /// <summary>Parses one pair. Quotes and braces are ignored, so the string may also be a flat JSON object.</summary>
    private static bool TryReadPair(string pair, string rewardStr, out string id, out int amount)
    {
        StringBuilder key = new();
        StringBuilder value = new();
        StringBuilder current = key;
        foreach (char letter in pair)
        {
            if (letter is ':' or '=')
                current = value;
            else if (letter is not ('"' or '\\' or '{' or '}') && !char.IsWhiteSpace(letter))
                current.Append(letter);
        }

        id = key.ToString();
        amount = 0;
        if (key.Length == 0 || value.Length == 0)
        {
            QzvDebug.LogErrorFormat(LogCat.General, "Wrong format for reward string {0}", rewardStr);
            return false;
        }

        if (int.TryParse(value.ToString(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out amount))
            return true;

        QzvDebug.LogErrorFormat(LogCat.General, "Failed to parse {0} to integer", value);
        return false;
    }
}
