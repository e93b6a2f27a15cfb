namespace Tilewind.Ui.Lists.NamedPools;

/// <summary>Marks a copy that belongs to a <see cref="Pool"/>.</summary>
public sealed class PoolObject : Component
{
    [Authored]
    public string poolName { get; internal set; } = "";

    public bool isPooled { get; internal set; }

    public InitObject? initObject { get; internal set; }

    /// <summary>Runs each time the copy goes back into its pool.</summary>
    public Action? OnReturnToPool { get; set; }
}
