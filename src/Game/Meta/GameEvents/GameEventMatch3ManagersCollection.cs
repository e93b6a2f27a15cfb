using System.Collections;

namespace Tilewind.Meta.GameEvents;

/// <summary>The managers of all timed events that run while a level is played, in their order.</summary>
public sealed partial class GameEventMatch3ManagersCollection : IEnumerable<IGameEventMatch3Manager>
{
    private readonly List<IGameEventMatch3Manager> _managers = [];

    /// <summary>Adds a manager behind those of the same or a lower order.</summary>
    public void AddManager(IGameEventMatch3Manager manager)
    {
        int index = _managers.FindIndex(other => other.SortOrder > manager.SortOrder);
        _managers.Insert(index < 0 ? _managers.Count : index, manager);
    }

    public bool IsAnyManager(Predicate<IGameEventMatch3Manager> predicate) => _managers.Exists(predicate);

    public List<IGameEventMatch3Manager>.Enumerator GetEnumerator() => _managers.GetEnumerator();

    IEnumerator<IGameEventMatch3Manager> IEnumerable<IGameEventMatch3Manager>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
