namespace Tilewind.Meta.Purchases;

/// <summary>The purchase service, which has no products.</summary>
public sealed class IapManager
{
    public bool Ready => false;
}
