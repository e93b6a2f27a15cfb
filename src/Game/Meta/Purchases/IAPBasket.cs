namespace Tilewind.Meta.Purchases;

/// <summary>A purchase that pays out day by day.</summary>
public abstract class IAPBasket
{
    public abstract string Uid { get; }

    public abstract BasketState State { get; }

    public abstract void RefreshState();
}
