namespace Tilewind.Match3.Render.Renderers;

/// <summary>Runs a callback exactly once, however the awaited animation ends.</summary>
internal sealed class AwaitedEnd
{
    private Action? _callback;

    public void Begin(Action? onDone)
    {
        Come();
        _callback = onDone;
    }

    public void Come()
    {
        Action? callback = _callback;
        _callback = null;
        callback?.Invoke();
    }
}
