using System.Collections;
using Tilewind.App.Contexts;

namespace Tilewind.Meta.GameEvents;

/// <summary>The managers of all timed events that run while a level is played, in their order.</summary>
public sealed class GameEventMatch3ManagersCollection : IEnumerable<IGameEventMatch3Manager>, IContextInitializable
{
    private readonly List<IGameEventMatch3Manager> _managers = [];

    /// <summary>Adds a manager behind those of the same or a lower order.</summary>
    public void AddManager(IGameEventMatch3Manager manager)
    {
        int index = _managers.FindIndex(other => other.SortOrder > manager.SortOrder);
        _managers.Insert(index < 0 ? _managers.Count : index, manager);
    }

    public void Clear() => _managers.Clear();

    public bool IsAnyManager(Predicate<IGameEventMatch3Manager> predicate) => _managers.Exists(predicate);

    public List<IGameEventMatch3Manager>.Enumerator GetEnumerator() => _managers.GetEnumerator();

    public void InitializeByContext(IContext context) => _managers.ForEach(manager => manager.Init(context));

    public void ForEveryManager(Action<IGameEventMatch3Manager>? action)
    {
        if (action is not null)
            _managers.ForEach(action);
    }

    public IGameEventMatch3Manager? GetFirstManager(Predicate<IGameEventMatch3Manager> predicate) => _managers.Find(predicate);

    /// <summary>Returns the uid of the first manager's event, or an empty string without a manager.</summary>
    public string GetFirstActiveGameEventUid() => _managers.Count == 0 ? "" : _managers[0].ActiveGameEventUid;

    public GameEventBase? GetFirstActiveGameEvent(Predicate<IGameEventMatch3Manager> predicate) =>
        GetFirstManager(predicate)?.ActiveGameEvent;

    IEnumerator<IGameEventMatch3Manager> IEnumerable<IGameEventMatch3Manager>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
