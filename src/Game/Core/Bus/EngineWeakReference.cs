namespace Tilewind.Core.Bus;

/// <summary>A weak reference that remembers the class of its target.</summary>
public sealed class EngineWeakReference(object target)
{
    private readonly WeakReference _weakReference = new(target);

    public Type TargetType { get; } = target.GetType();

    /// <summary>True until the target is collected, also when it is a destroyed engine object.</summary>
    public bool IsAlive => Target is not null;

    public object? Target => _weakReference.Target;
}
