/*
 * Derives what a basket offers from its config row, and what the player may do with it from two
 * saved times. Time is cut into whole UTC days counted from the Unix epoch, and the states, day
 * numbers and countdowns come from comparing those day indexes, not elapsed hours. State is a
 * cached result: it changes only in RefreshState, so callers refresh before they read it. The
 * constructor subscribes to config updates, and Release must be called to end that subscription.
 * The player's data has to be loaded before a basket is created.
 */
using FBConfig;
using Tilewind.App.Rewards;
using Tilewind.Config;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Wallet;
using Tilewind.Player;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>Pays once on each UTC day, from the day of purchase to <see cref="DurationInDays"/> days later.</summary>
/// <remarks>Only the times of the last purchase and claim are saved; <see cref="RefreshState"/> derives the state.</remarks>
public sealed class IAPBasket
{
    public const int MinutesInDebugDay = 5;

    /// <summary>
    /// Static, so one switch changes the day length for all baskets. Saved times stay in seconds
    /// and are simply divided by the new length, which shifts every day index at once.
    /// </summary>
    private static readonly ProcessValue<bool> s_debug = new(false);

    private readonly IConfig _config;
    private readonly IPlayerManager _playerManager;
    private readonly TimeManager _timeManager;
    private IAPBasketConfig _iapBasketConfig;
    private Dictionary<string, int>? _reward;
    private Dictionary<string, int>? _randomizedReward;

    public IAPBasket(IConfig config, string uid, IPlayerManager playerManager, TimeManager timeManager)
    {
        (_config, Uid, _playerManager, _timeManager) = (config, uid, playerManager, timeManager);
        // A null set of updated configs means a first load, so Init does not skip it.
        Init(config, null);
        // The event holds a reference to this basket until Release removes the handler.
        Config.Config.OnConfigUpdated += Init;
        RefreshState();
    }

    /// <summary>Shortens a day to <see cref="MinutesInDebugDay"/> minutes, for testing.</summary>
    public static bool Debug
    {
        get => s_debug.Value;
        set => s_debug.Value = value;
    }

    public string Uid { get; }

    public BasketState State { get; private set; }

    public int Order => _iapBasketConfig.Order;

    /// <summary>
    /// Order counts from 1 and the enum's values from 0, so the basket with Order 1 gets the
    /// category with value 0.
    /// </summary>
    public BasketCategory BasketCategory => (BasketCategory)(Order - 1);

    public int DurationInDays => _iapBasketConfig.DaysDuration;

    public string TitleLocId => _iapBasketConfig.Title ?? "";

    public string Subtitle => _iapBasketConfig.Subtitle ?? "";

    public string SkinName => _iapBasketConfig.SkinName ?? "";

    public string MarketItemUid => _iapBasketConfig.MarketItemUid ?? "";

    public string? Extra => _iapBasketConfig.Extra;

    public string? Thumbnail => _iapBasketConfig.Thumbnail;

    public bool HasSpecialReward => !string.IsNullOrEmpty(_iapBasketConfig.RandomizedReward);

    /// <summary>The coins that the purchase itself brings.</summary>
    public int CoinsAtOnce =>
        _config.Get<IAPStoreMarketItemConfig>() is { } products
        && products.TryGetValue(MarketItemUid, out IAPStoreMarketItemConfig product)
            ? (int)product.GetPackReward().GetValueOrDefault(WalletCurrencies.RegularCurrency)
            : 0;

    /// <summary>What the basket pays on each day.</summary>
    public Dictionary<string, int>? Reward => RewardsUtility.FilterRewards(_reward);

    /// <summary>One of its entries is added to each day's reward. Null if the basket has no extra.</summary>
    public Dictionary<string, int>? RandomizedReward => RewardsUtility.FilterRewards(_randomizedReward);

    private static double SecondsPerDay => Debug ? MinutesInDebugDay * TimeSpan.SecondsPerMinute : TimeSpan.SecondsPerDay;

    private PBBasketData Saved => _playerManager.Player!.BasketData;

    private double Now => _timeManager.CurrentTimeStamp();

    /// <summary>
    /// Counts the day boundaries crossed, not full days: a purchase at 23:50 UTC is one day old at
    /// 00:00. Without a saved purchase the default time 0 makes this the number of days since the
    /// epoch, so check that the uid is present first, as RefreshState does.
    /// </summary>
    private int DaysSincePurchase => TotalDays(Now) - TotalDays(Saved.LastPurchaseTimestamp!.GetValueOrDefault(Uid));

    public void Release() => Config.Config.OnConfigUpdated -= Init;

    public void RefreshState()
    {
        if (!Saved.LastPurchaseTimestamp!.ContainsKey(Uid) || DaysSincePurchase > DurationInDays)
        {
            State = BasketState.NotPurchased;
            return;
        }

        // Compares day indexes, so a claim at 23:59 no longer counts one minute later.
        bool isClaimedToday = Saved.LastClaimTimestamp!.TryGetValue(Uid, out double claimed)
            && TotalDays(claimed) == TotalDays(Now);
        // With a duration of 7, a claim 3 days after the purchase gives Claimed, while a claim 7
        // days after it gives NotPurchased. The basket can then be bought again on that same day.
        State = !isClaimedToday ? BasketState.ReadyToClaim
            : DaysSincePurchase >= DurationInDays ? BasketState.NotPurchased
            : BasketState.Claimed;
    }

    /// <summary>Returns the day of the period, from 1 to <see cref="DurationInDays"/>.</summary>
    public int GetNumberOfPassedDays() => Math.Min(Math.Max(DaysSincePurchase + 1, 1), DurationInDays);

    /// <summary>Returns the seconds until the next claim, or 0 unless the basket was claimed today.</summary>
    public double GetRemainingTime()
    {
        RefreshState();
        return State == BasketState.Claimed ? GetRemainingTimeToDayRefresh() : 0;
    }

    /// <summary>
    /// Uses State as last refreshed; GetRemainingTime refreshes it first. At 23:00 UTC the next day
    /// index starts 3600 seconds later, so the result is 3600.
    /// </summary>
    public double GetRemainingTimeToDayRefresh() =>
        State == BasketState.NotPurchased ? 0 : ((TotalDays(Now) + 1) * SecondsPerDay) - Now;

    public int GetRemainingNumberOfDays() => DurationInDays - DaysSincePurchase;

    public int GetTotalCoins() =>
        CoinsAtOnce + ((Reward?.GetValueOrDefault(WalletCurrencies.RegularCurrency) ?? 0) * DurationInDays);

    /// <summary>
    /// The cast drops the fraction, so all times within one day share an index: 86399 seconds gives
    /// 0 and 86400 gives 1.
    /// </summary>
    private static int TotalDays(double unixSeconds) => (int)(unixSeconds / SecondsPerDay);

    private void Init(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // Skips updates that do not touch this config type. A null set compares as not equal to
        // false and so passes.
        if (updatedConfigs?.Contains(typeof(IAPBasketConfig)) == false)
            return;

        IDictionary<string, IAPBasketConfig>? rows = config.Get<IAPBasketConfig>();
        if (rows is null || !rows.TryGetValue(Uid, out IAPBasketConfig row))
        {
            EngineLog.Error($"IAPBasket config could not be initialized for {Uid}. IAPBasketConfig is null? {rows is null}");
            // Leaves the previous row and rewards in place when an update lacks this uid.
            return;
        }

        // Has to be assigned before the rewards are parsed, because HasSpecialReward reads this
        // field.
        _iapBasketConfig = row;
        _reward = RewardsUtility.RewardStringToDict(row.Reward);
        _randomizedReward = HasSpecialReward ? RewardsUtility.RewardStringToDict(row.RandomizedReward) : null;
    }
}
