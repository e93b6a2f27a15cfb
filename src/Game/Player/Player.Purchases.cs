/*
 * Keeps the purchase history with its running total and highest price, and answers questions about
 * past purchases from it. It also holds the counters for the assist that follows a purchase:
 * SetAssistAfterIap loads them from the config and DecreaseAssistAfterIap counts them down. Ad
 * cooldowns are stored by key and converted between the record's type and PlayerAdData.
 */
using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Assist;
using Tilewind.Player.State;

namespace Tilewind.Player;

// Purchase records, the assist after a purchase, and ad cooldowns.
public partial class Player
{
    private const double WhaleUSD = 100;
    private const double SuperWhaleUSD = 500;
    private const int CoinsPerOldCoin = 10;

    public bool IsPayer => PlayerDO.TotalIAPUSD > 0;

    /// <summary>
    /// The limits are inclusive and the groups nest: a total of 500 makes a payer, a whale and a
    /// super whale, while 99.99 makes only a payer.
    /// </summary>
    public bool IsWhale => PlayerDO.TotalIAPUSD >= WhaleUSD;

    public bool IsSuperWhale => PlayerDO.TotalIAPUSD >= SuperWhaleUSD;

    public List<string> InteractedPromotions => PromotionData.InteractedPromotions!;

    public PBBasketData BasketData
    {
        get
        {
            PBBasketData basket = PlayerDO.BasketData ??= new PBBasketData();
            basket.LastPurchaseTimestamp ??= [];
            basket.LastClaimTimestamp ??= [];
            return basket;
        }
    }

    /// <summary>
    /// Does not look for an earlier record with the same transaction id; HasIAPTransaction answers
    /// that beforehand.
    /// </summary>
    public void AddIAPRecord(string uid, double priceUSD, double timestamp, string? transactionId = null)
    {
        PlayerDO.IAPHistory!.Add(
            new PBIAPRecord { Uid = uid, PriceUSD = priceUSD, Timestamp = timestamp, TransactionId = transactionId });
        PlayerDO.TotalIAPUSD += priceUSD;
        // Strictly greater, so among equal prices the first product stays.
        if (priceUSD > MaxIAPUSD)
            (MaxIAPBought, MaxIAPUSD) = (uid, priceUSD);
    }

    /// <summary>
    /// Records can be stored without an id, so a null id must not be compared, or it would match
    /// one of those.
    /// </summary>
    public bool HasIAPTransaction(string? transactionId) =>
        transactionId is not null && PlayerDO.IAPHistory!.Exists(record => record.TransactionId == transactionId);

    public bool HasPurchased(string iapConfigUid) => PlayerDO.IAPHistory!.Exists(record => record.Uid == iapConfigUid);

    /// <summary>
    /// Matches the family anywhere inside the product's uid, with case respected; records without a
    /// uid are passed over.
    /// </summary>
    public bool HasPurchasedAnyOf(string productFamilyUid) =>
        PlayerDO.IAPHistory!.Exists(record => record.Uid?.Contains(productFamilyUid, StringComparison.Ordinal) == true);

    public void UpdateEconomy()
    {
        if (PlayerDO.UpdatedEconomy)
            return;

        PlayerDO.UpdatedEconomy = true;
        if (Wallet.WalletCurrency?.GetValueOrDefault("regular") is not { } coins)
            return;

        coins.Earned *= CoinsPerOldCoin;
        coins.Spent *= CoinsPerOldCoin;
    }

    /// <summary>
    /// Overwrites what is left from an earlier purchase instead of adding to it; a missing config
    /// section gives 0.
    /// </summary>
    public void SetAssistAfterIap(SystemConfig systemConfig)
    {
        PlayerDO.WinRateAfterIapLevels = systemConfig.AssistWinRateAfterIap?.Levels ?? 0;
        PlayerDO.WinAfterIapLevels = systemConfig.AssistWinAfterIap;
        PlayerDO.AssistUidAfterIapLevels = systemConfig.AssistUidAfterIap?.Levels ?? 0;
        AssistParams.UsingAssistAfterIap = false;
    }

    /// <summary>
    /// Each counter stops at zero by itself: 3, 1 and 0 become 2, 0 and 0.
    /// </summary>
    public void DecreaseAssistAfterIap()
    {
        PlayerDO.WinRateAfterIapLevels = Math.Max(0, WinRateAfterIapLevels - 1);
        PlayerDO.WinAfterIapLevels = Math.Max(0, WinAfterIapLevels - 1);
        PlayerDO.AssistUidAfterIapLevels = Math.Max(0, AssistUidAfterIapLevels - 1);
    }

    public bool TryGetAdCooldownState(string key, out PlayerAdData adData)
    {
        PBPlayerAdData? stored = PlayerDO.AdData?.GetValueOrDefault(key);
        adData = stored is null ? default : new PlayerAdData(stored.CooldownEndTime, stored.NumWatched);
        return stored is not null;
    }

    public void SetAdCooldownState(string key, PlayerAdData adData)
    {
        PlayerDO.AdData ??= [];
        PlayerDO.AdData[key] = new PBPlayerAdData
        {
            CooldownEndTime = adData.CooldownEndTime,
            NumWatched = adData.NumWatched,
        };
    }
}
