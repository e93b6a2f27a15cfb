using FBConfig;

namespace Tilewind.Meta.Purchases;

/// <summary>Reads the rows of products.</summary>
public static class IapManagerUtils
{
    /// <summary>The product's id in the store. Without one the product is not offered.</summary>
    public static string? GetPlatformId(this IAPStoreMarketItemConfig row) => row.GoogleId;

    /// <summary>The amounts of a pack, in the order shown. A later pair replaces an earlier one with the same uid.</summary>
    public static Dictionary<string, long> GetPackReward(this IAPStoreMarketItemConfig row)
    {
        Dictionary<string, long> amounts = [];
        if (row.RewardOrdered is not { } pack)
            return amounts;

        for (int i = 0; i < pack.RewardLength; i++)
        {
            if (pack.Reward(i) is { Uid: { } uid } pair)
                amounts[uid] = pair.Count;
        }

        return amounts;
    }
}
