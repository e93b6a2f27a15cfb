namespace Tilewind.Meta.Purchases;

/// <summary>How far a basket is paid out.</summary>
public enum BasketState
{
    NotPurchased = 0,
    ReadyToClaim = 1,
    Claimed = 2,
}
