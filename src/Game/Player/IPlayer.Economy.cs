using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

// What the player owns and has bought. Times are Unix seconds.
public partial interface IPlayer
{
    long NextLifeTimestamp { get; set; }

    long InfiniteLivesEndTimestamp { get; set; }

    int MaxLives { get; set; }

    /// <summary>The purchase that raises the number of lives was applied.</summary>
    bool HeartWellApplied { get; set; }

    PBGacha Gacha { get; }

    PBWallet Wallet { get; }

    PBPromotionData PromotionData { get; }

    Dictionary<string, string> EndlessTreasureProgress { get; }

    /// <summary>In US dollars.</summary>
    double TotalSpendOnIAP { get; }

    /// <summary>Gifts from the makers of the game.</summary>
    Dictionary<string, int> AdminGifts { get; set; }

    Dictionary<string, double> LastAppliedGiftEntity { get; }

    /// <summary>Levels left for which a purchase raises the chance to win.</summary>
    int WinRateAfterIapLevels { get; }

    /// <summary>Levels left that a purchase lets the player win.</summary>
    int WinAfterIapLevels { get; }

    /// <summary>Levels left for which a purchase changes the assist's settings.</summary>
    int AssistUidAfterIapLevels { get; }
}
