using System.Collections;

namespace Engine.Loop;

/// <summary>A wait that is itself a routine, so it can be advanced by hand until it is done.</summary>
public abstract class CustomWait : IEnumerator
{
    public abstract bool KeepWaiting { get; }

    public object? Current => null;

    public bool MoveNext() => KeepWaiting;

    public virtual void Reset()
    {
    }
}
