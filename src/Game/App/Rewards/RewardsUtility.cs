using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Wallet;

namespace Tilewind.App.Rewards;

/// <summary>Rewards as texts, such as "coins=100,lives=1", and as amounts by their ids.</summary>
public static partial class RewardsUtility
{
    /// <summary>Whether anything is given at all.</summary>
    public static bool IsRewardValid(IReadOnlyDictionary<string, int>? reward) =>
        reward?.Values.Any(static amount => amount >= 1) ?? false;

    /// <summary>Whether there is a score that no running event takes.</summary>
    public static bool HasInvalidReward(IReadOnlyDictionary<string, int>? rewards) => rewards?.Keys.Any(IsLostScore) ?? false;

    /// <summary>The rewards without such scores; the same object when there are none.</summary>
    public static Dictionary<string, int>? FilterRewards(Dictionary<string, int>? rewards) =>
        rewards is not null && HasInvalidReward(rewards) ? FilterRewards(rewards, out _) : rewards;

    /// <summary>A new object with the rewards but such scores, and their ids in order.</summary>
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

    /// <summary>Whether it comes by mail.</summary>
    public static bool IsSpecialReward(string rewardName) =>
        rewardName is InventoryItems.Portrait or InventoryItems.Mug or InventoryItems.Shirt or InventoryItems.Hat;

    private static bool IsLostScore(string id) =>
        InventoryItems.IsGameEventScore(id) && !GameEventManager.IsValidScore(id, out _);
}
