namespace Tilewind.Core.Pools;

/// <summary>A component that hears what its pool does with its object.</summary>
public interface IPoolItem
{
    /// <summary>The copy was made.</summary>
    void OnInstantiate();

    /// <summary>Called when the item is taken from its pool.</summary>
    void OnSpawn();

    /// <summary>Called when the item returns to its pool.</summary>
    void OnRelease();
}
