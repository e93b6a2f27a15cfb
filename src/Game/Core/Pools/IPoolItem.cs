namespace Tilewind.Core.Pools;

/// <summary>A component that hears what its pool does with its object.</summary>
public interface IPoolItem
{
    /// <summary>The copy was made.</summary>
    void OnInstantiate();

    /// <summary>It is handed out.</summary>
    void OnSpawn();

    /// <summary>It came back.</summary>
    void OnRelease();
}
