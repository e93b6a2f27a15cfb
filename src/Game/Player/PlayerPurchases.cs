using FBConfig;
using Tilewind.Formats.Messages.Save;
using Tilewind.Match3.Assist;

namespace Tilewind.Player;

/// <summary>What the player has bought, and the levels that a purchase makes easier.</summary>
public static class PlayerPurchases
{
    private const double WhaleUSD = 100;
    private const double SuperWhaleUSD = 500;

    extension(IPlayer player)
    {
        /// <summary>The total spent on purchases, in US dollars.</summary>
        public double TotalSpendOnIAP => player.PlayerDO.TotalIAPUSD;

        /// <summary>The price of the most expensive purchase, in US dollars.</summary>
        public double MaxIAPUSD
        {
            get => player.PlayerDO.MaxIAPUSD;
            set => player.PlayerDO.MaxIAPUSD = value;
        }

        /// <summary>The product of the most expensive purchase.</summary>
        public string? MaxIAPBought
        {
            get => player.PlayerDO.MaxIAPBought;
            set => player.PlayerDO.MaxIAPBought = value;
        }

        /// <summary>Whether the player has made a purchase.</summary>
        public bool IsPayer => player.TotalSpendOnIAP > 0;

        /// <summary>Whether the player counts as a high spender.</summary>
        public bool IsWhale => player.TotalSpendOnIAP >= WhaleUSD;

        public bool IsSuperWhale => player.TotalSpendOnIAP >= SuperWhaleUSD;

        /// <summary>Levels left for which a purchase raises the chance to win.</summary>
        public int WinRateAfterIapLevels => player.PlayerDO.WinRateAfterIapLevels;

        /// <summary>Levels left that a purchase lets the player win.</summary>
        public int WinAfterIapLevels => player.PlayerDO.WinAfterIapLevels;

        /// <summary>Levels left for which a purchase changes the assist's settings.</summary>
        public int AssistUidAfterIapLevels => player.PlayerDO.AssistUidAfterIapLevels;

        public void AddIAPRecord(string uid, double priceUSD, double timestamp, string? transactionId = null)
        {
            PBPlayer record = player.PlayerDO;
            record.IAPHistory!.Add(
                new PBIAPRecord { Uid = uid, PriceUSD = priceUSD, Timestamp = timestamp, TransactionId = transactionId });
            record.TotalIAPUSD += priceUSD;
            if (priceUSD > player.MaxIAPUSD)
                (player.MaxIAPBought, player.MaxIAPUSD) = (uid, priceUSD);
        }

        public bool HasIAPTransaction(string? transactionId) =>
            transactionId is not null && player.PlayerDO.IAPHistory!.Exists(record => record.TransactionId == transactionId);

        public bool HasPurchased(string iapConfigUid) =>
            player.PlayerDO.IAPHistory!.Exists(record => record.Uid == iapConfigUid);

        public bool HasPurchasedAnyOf(string productFamilyUid) =>
            player.PlayerDO.IAPHistory!.Exists(
                record => record.Uid?.Contains(productFamilyUid, StringComparison.Ordinal) == true);

        public void SetAssistAfterIap(SystemConfig systemConfig)
        {
            PBPlayer record = player.PlayerDO;
            record.WinRateAfterIapLevels = systemConfig.AssistWinRateAfterIap?.Levels ?? 0;
            record.WinAfterIapLevels = systemConfig.AssistWinAfterIap;
            record.AssistUidAfterIapLevels = systemConfig.AssistUidAfterIap?.Levels ?? 0;
            AssistParams.UsingAssistAfterIap = false;
        }

        public void DecreaseAssistAfterIap()
        {
            PBPlayer record = player.PlayerDO;
            record.WinRateAfterIapLevels = Math.Max(0, record.WinRateAfterIapLevels - 1);
            record.WinAfterIapLevels = Math.Max(0, record.WinAfterIapLevels - 1);
            record.AssistUidAfterIapLevels = Math.Max(0, record.AssistUidAfterIapLevels - 1);
        }
    }
}
