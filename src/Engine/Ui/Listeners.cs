using Engine.Loop;

namespace Engine.Ui;

/// <summary>Calls that were added at run time. A copy of a template starts without any.</summary>
public sealed class Listeners
{
    private Action? _all;

    public bool IsEmpty => _all is null;

    public void Add(Action listener) => _all += listener;

    public void Remove(Action listener) => _all -= listener;

    public void Clear() => _all = null;

    /// <summary>Calls all of them in the order of their adding; the failure of one is logged and stops no other.</summary>
    public void Raise()
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(_all))
            GameLoop.Guard(listener, listener.Target);
    }
}
