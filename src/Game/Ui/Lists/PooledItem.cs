namespace Tilewind.Ui.Lists;

/// <summary>Marks an instance of <see cref="SimpleGOPool"/>. A handler of its events runs once and is then dropped.</summary>
public sealed class PooledItem : Component
{
    public event Action? onSpawnedEvent;

    public event Action? onReleasedEvent;

    /// <summary>True while the instance is parked in the pool and free.</summary>
    public bool isPooled { get; internal set; }

    public void OnSpawned()
    {
        Action? handlers = onSpawnedEvent;
        onSpawnedEvent = null;
        handlers?.Invoke();
    }

    public void OnRelesed()
    {
        Action? handlers = onReleasedEvent;
        onReleasedEvent = null;
        handlers?.Invoke();
    }
}
