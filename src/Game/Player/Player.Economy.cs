/*
 * Passes lives, wallet, gifts and purchase totals straight through to the saved record in PlayerDO
 * and keeps no values of its own, so a change here is a change to the record. The getters marked
 * with ! rely on those parts of the record having been filled in beforehand. The purchase figures
 * are written by AddIAPRecord, SetAssistAfterIap and DecreaseAssistAfterIap.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

// The player's possessions and purchases. Times are Unix seconds.
public partial class Player
{
    public long NextLifeTimestamp
    {
        get => PlayerDO.NextLifeTimestamp;
        set => PlayerDO.NextLifeTimestamp = value;
    }

    public long InfiniteLivesEndTimestamp
    {
        get => PlayerDO.InfiniteLifeEndTimestamp;
        set => PlayerDO.InfiniteLifeEndTimestamp = value;
    }

    public int MaxLives
    {
        get => PlayerDO.MaxLives;
        set => PlayerDO.MaxLives = value;
    }

    public bool HeartWellApplied
    {
        get => PlayerDO.HeartWellApplied;
        set => PlayerDO.HeartWellApplied = value;
    }

    public PBGacha Gacha => PlayerDO.Gacha!;

    public PBWallet Wallet => PlayerDO.Wallet!;

    public PBPromotionData PromotionData => PlayerDO.PromotionData!;

    public Dictionary<string, string> EndlessTreasureProgress => PlayerDO.EndlessTreasureProgress!;

    /// <summary>
    /// Grows by the price of each purchase given to AddIAPRecord.
    /// </summary>
    public double TotalSpendOnIAP => PlayerDO.TotalIAPUSD;

    /// <summary>
    /// Can be replaced as a whole, while LastAppliedGiftEntity can only have its entries changed.
    /// </summary>
    public Dictionary<string, int> AdminGifts
    {
        get => PlayerDO.AdminGifts!;
        set => PlayerDO.AdminGifts = value;
    }

    public Dictionary<string, double> LastAppliedGiftEntity => PlayerDO.LastAppliedGiftEntity!;

    /// <summary>
    /// Loaded from the config by SetAssistAfterIap, then counted down to zero by
    /// DecreaseAssistAfterIap.
    /// </summary>
    public int WinRateAfterIapLevels => PlayerDO.WinRateAfterIapLevels;

    public int WinAfterIapLevels => PlayerDO.WinAfterIapLevels;

    public int AssistUidAfterIapLevels => PlayerDO.AssistUidAfterIapLevels;

    /// <summary>The price of the most expensive purchase, in US dollars.</summary>
    public double MaxIAPUSD
    {
        get => PlayerDO.MaxIAPUSD;
        // AddIAPRecord sets this together with MaxIAPBought; set both, or price and product no
        // longer match.
        set => PlayerDO.MaxIAPUSD = value;
    }

    /// <summary>The product of the most expensive purchase.</summary>
    public string? MaxIAPBought
    {
        get => PlayerDO.MaxIAPBought;
        set => PlayerDO.MaxIAPBought = value;
    }
}
