namespace Tilewind.Meta.Purchases;

/// <summary>The answer to starting a purchase.</summary>
public enum StarPurchaseState
{
    /// <summary>The store's purchase dialog was started.</summary>
    Success = 0,
    NotInitialized = 1,
    NoInternet = 2,

    /// <summary>Another purchase is under way.</summary>
    InProgress = 3,

    /// <summary>The store refused to start.</summary>
    CantStartPurchase = 4,
}
