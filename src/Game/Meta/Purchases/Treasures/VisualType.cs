namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>The chest that stands for an item of an endless treasure.</summary>
public enum VisualType
{
    /// <summary>The item shows its amounts instead.</summary>
    None = 0,
    Wood = 1,
    Blue = 2,
    Red = 3,
    Gold = 4,
    Purple = 5,
}
