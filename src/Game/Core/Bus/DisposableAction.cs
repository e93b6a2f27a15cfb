namespace Tilewind.Core.Bus;

/// <summary>Runs an action when it is disposed.</summary>
public class DisposableAction(Action? action) : IDisposable
{
    private readonly Action? _action = action;

    public virtual void Dispose() => _action?.Invoke();
}
