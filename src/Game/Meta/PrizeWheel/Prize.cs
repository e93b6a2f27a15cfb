using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.PrizeWheel;

/// <summary>One slot of a dealt wheel. Prizes are compared by identity.</summary>
public sealed class Prize
{
    public required GachaPrizeType Type { get; set; }

    /// <summary>The amount drawn for this deal; 0 for a life and for no prize.</summary>
    public int Value { get; init; }

    public int Weight { get; init; }

    /// <summary>The uid of a booster, or <see cref="PrizeProbability.BuddyGift"/>.</summary>
    public string TypeData { get; set; } = "";

    /// <summary>The uid of the product that a gift card gives away.</summary>
    public string ExtraUid { get; set; } = "";

    /// <summary>The entry that the prize was dealt from.</summary>
    public PrizeProbability? Prob { get; init; }

    public bool IsGiftCard => ExtraUid.Length > 0;

    /// <summary>The wallet's uid for the prize; empty if no wallet holds it.</summary>
    public string CurrencyUid => Type switch
    {
        GachaPrizeType.Regular => WalletCurrencies.RegularCurrency,
        GachaPrizeType.Life => WalletCurrencies.LifeCurrency,
        GachaPrizeType.Booster => TypeData,
        _ => "",
    };

    public static int WeightPredicate(Prize prize) => prize.Weight;

    /// <summary>Returns what the winner keeps: the coins of a gift card, or else the prize itself.</summary>
    public Prize WithoutGiftCard() =>
        IsGiftCard ? new Prize { Type = GachaPrizeType.Regular, Value = Value, Weight = Weight, Prob = Prob } : this;
}
