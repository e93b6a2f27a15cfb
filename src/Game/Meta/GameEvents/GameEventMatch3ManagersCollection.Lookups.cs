/*
 * Initializes, visits and searches the managers in list order, so the lowest SortOrder is reached
 * first.
 */
using Tilewind.App.Contexts;

namespace Tilewind.Meta.GameEvents;

public sealed partial class GameEventMatch3ManagersCollection : IContextInitializable
{
    public void InitializeByContext(IContext context) => _managers.ForEach(manager => manager.Init(context));

    public void ForEveryManager(Action<IGameEventMatch3Manager>? action)
    {
        // List.ForEach throws on a null action, and also if the action adds or removes managers.
        if (action is not null)
            _managers.ForEach(action);
    }

    public IGameEventMatch3Manager? GetFirstManager(Predicate<IGameEventMatch3Manager> predicate) => _managers.Find(predicate);

    /// <summary>Whatever the first manager serves; empty without a manager.</summary>
    public string GetFirstActiveGameEventUid() => _managers.Count == 0 ? "" : _managers[0].ActiveGameEventUid;

    /// <summary>
    /// Only the first match is asked; the result is null when no manager matches.
    /// </summary>
    public GameEventBase? GetFirstActiveGameEvent(Predicate<IGameEventMatch3Manager> predicate) =>
        GetFirstManager(predicate)?.ActiveGameEvent;
}
