namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>How far a basket is paid out.</summary>
public enum BasketState
{
    NotPurchased = 0,
    ReadyToClaim = 1,

    /// <summary>Bought, and claimed today.</summary>
    Claimed = 2,
}
