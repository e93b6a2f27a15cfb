namespace Tilewind.Core.Pools;

/// <summary>A component that is notified when its object is created, spawned or released by a pool.</summary>
public interface IPoolItem
{
    /// <summary>Called once, when the pool has created the copy.</summary>
    void OnInstantiate();

    /// <summary>Called when the item is taken from its pool.</summary>
    void OnSpawn();

    /// <summary>Called when the item returns to its pool.</summary>
    void OnRelease();
}
