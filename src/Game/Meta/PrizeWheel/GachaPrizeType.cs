namespace Tilewind.Meta.PrizeWheel;

/// <summary>The kinds of prizes on a wheel.</summary>
[Flags]
public enum GachaPrizeType
{
    None = 0,

    /// <summary>Coins.</summary>
    Regular = 1,

    Premium = 2,
    Booster = 4,
    Life = 8,
    Moves = 16,
    NoPrize = 32,

    /// <summary>A gift card for a friend.</summary>
    Other = 64,

    All = int.MaxValue,
}
