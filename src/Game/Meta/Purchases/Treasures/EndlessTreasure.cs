/*
 * Turns one configured item of a chain into what its card and the controller need. The constructor
 * does the lookups: a store item uid leads to a row and a product, otherwise the reward text is
 * parsed. Callers test Reward first and ProductData second.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.App.Rewards;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>One item of a chain: free if it has a <see cref="Reward"/>, else a product.</summary>
public sealed class EndlessTreasure
{
    public const string RewardTitle = "ENDLESS_TREASURE_REWARD_TITLE";
    public const string RewardSubtitle = "ENDLESS_TREASURE_REWARD_SUBTITLE";

    /// <summary>
    /// Used if an item names neither a store item nor a reward. Without it the item could not be
    /// taken, and the chain would stop there.
    /// </summary>
    private const string FallbackReward = "regular=100";

    /// <summary>
    /// Kept as parsed; Reward filters it anew at each read.
    /// </summary>
    private readonly Dictionary<string, int>? _reward;

    public EndlessTreasure(string endlessTreasureUid, EndlessTreasureConfigItem item, IapManager iapManager)
    {
        (EndlessTreasureUid, Uid, SortOrder, Discount) = (endlessTreasureUid, item.Uid, item.SortOrder, item.Discount);
        // A missing or unknown name gives None, which the card shows as plain amounts instead of a
        // chest.
        VisualType = Enum.TryParse(item.Visual, ignoreCase: true, out VisualType visual) ? visual : VisualType.None;
        string? reward = item.Reward;
        if (!string.IsNullOrEmpty(item.StoreItemUid))
        {
            StoreMarketItemConfig = iapManager.GetIapConfig(item.StoreItemUid);
            ProductData = iapManager.GetPurchasableItemByConfigId(item.StoreItemUid);
            if (ProductData is null && !IapManager.IsDefaultOrNull(StoreMarketItemConfig))
                QzvDebug.LogError(LogCat.Iap, $"Product not found for iap uid: '{item.StoreItemUid}'");
        }
        else if (string.IsNullOrEmpty(reward))
        {
            QzvDebug.LogError(LogCat.Iap, $"Reward is missing for endless treasure item: {Uid}, fallback reward will be used");
            reward = FallbackReward;
        }

        if (!string.IsNullOrEmpty(reward))
            _reward = RewardsUtility.RewardStringToDict(reward);
    }

    /// <summary>The uid of the chain.</summary>
    public string EndlessTreasureUid { get; }

    public string Uid { get; }

    public int SortOrder { get; }

    /// <summary>The percentage on the item's badge; 0 for no badge.</summary>
    public int Discount { get; }

    public VisualType VisualType { get; }

    /// <summary>Null for a paid item.</summary>
    public Dictionary<string, int>? Reward => RewardsUtility.FilterRewards(_reward);

    public IAPStoreMarketItemConfig StoreMarketItemConfig { get; }

    public ProductData? ProductData { get; }

    /// <summary>
    /// Tells whether a product was found, not whether the config names one.
    /// </summary>
    public bool HasStoreItem => ProductData is not null;
}
