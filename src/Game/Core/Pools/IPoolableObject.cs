namespace Tilewind.Core.Pools;

public interface IPoolableObject
{
    /// <summary>Called when the object is taken from its pool.</summary>
    void OnSpawn();
}
