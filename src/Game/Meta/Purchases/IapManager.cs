namespace Tilewind.Meta.Purchases;

/// <summary>The purchase service, which has no products.</summary>
public sealed class IapManager
{
    public bool Ready => false;

    /// <summary>Returns whether a purchase was restored.</summary>
    public Task<bool> RestorePurchasesAsync() => Task.FromResult(false);
}
