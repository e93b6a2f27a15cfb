using FBConfig;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Store.Items;

/// <summary>The contents of a pack, sorted into the groups that its views show.</summary>
public sealed class PackContents
{
    public PackContents(IEnumerable<KeyValuePair<string, long>> reward)
    {
        foreach ((string uid, long count) in reward)
        {
            if (uid == InventoryItems.InfLife)
                InfiniteLives = count;
            else if (uid == WalletCurrencies.RegularCurrency)
                Coins = count;
            else if (InventoryItems.IsInfinite(uid))
                InfiniteBoosters[uid] = count;
            else
                (PowerUps.Contains(uid) ? PowerUpAmounts : Others)[uid] = count;
        }
    }

    /// <summary>The boosters that are used on the board and share one slot.</summary>
    public static IReadOnlyList<string> PowerUps { get; } =
        [InventoryBoosters.ShovelBooster, InventoryBoosters.VerticalBooster, InventoryBoosters.HorizontalBooster];

    public long Coins { get; }

    /// <summary>The minutes of unlimited lives.</summary>
    public long InfiniteLives { get; }

    /// <summary>The minutes of unlimited use, by booster uid.</summary>
    public OrderedDictionary<string, long> InfiniteBoosters { get; } = [];

    public OrderedDictionary<string, long> PowerUpAmounts { get; } = [];

    public OrderedDictionary<string, long> Others { get; } = [];

    public static PackContents Of(IAPRewardOrdered? reward) => new(
        from index in Enumerable.Range(0, reward?.RewardLength ?? 0)
        let pair = reward!.Value.Reward(index)!.Value
        select KeyValuePair.Create(pair.Uid ?? "", (long)pair.Count));
}
