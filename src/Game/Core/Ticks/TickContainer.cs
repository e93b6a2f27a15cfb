namespace Tilewind.Core.Ticks;

/// <summary>Calls a list of callbacks each time it is ticked.</summary>
public sealed class TickContainer : ITickContainer
{
    private readonly List<Action?> _tickActions = [];

    public void Add(Action? tickAction) => _tickActions.Add(tickAction);

    public void Remove(Action? tickAction) => _tickActions.Remove(tickAction);

    public void RemoveAll() => _tickActions.Clear();

    public void Tick()
    {
        for (int i = 0; i < _tickActions.Count; i++)
            _tickActions[i]?.Invoke();
    }
}
