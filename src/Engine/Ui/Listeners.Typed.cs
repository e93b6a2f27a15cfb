/*
 * Keeps callbacks in one delegate and calls them in the order of their adding, each through
 * GameLoop.Guard.
 */
using Engine.Loop;

namespace Engine.Ui;

/// <summary>Like <see cref="Listeners"/>, for listeners that take an argument.</summary>
public sealed class Listeners<T>
{
    private Action<T>? _all;

    public bool IsEmpty => _all is null;

    public void Add(Action<T> listener) => _all += listener;

    public void Remove(Action<T> listener) => _all -= listener;

    public void Clear() => _all = null;

    public void Raise(T value)
    {
        // Without listeners this loops over nothing. Delegates are immutable, so adding or
        // removing during a raise takes effect from the next one.
        foreach (Action<T> listener in Delegate.EnumerateInvocationList(_all))
            GameLoop.Guard(listener, value);
    }
}
