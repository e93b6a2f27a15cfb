using Tilewind.App.Logging;

namespace Tilewind.Player.State;

/// <summary>The player's states in one kind of event, by event uid.</summary>
public sealed class GenericEventStateProxy<TState, TConfig>(Dictionary<string, TState?>? eventStates)
    where TState : class, new()
{
    private readonly Dictionary<string, TState?>? _eventStates = eventStates;

    public IReadOnlyCollection<TState?>? States => _eventStates?.Values;

    public TState? GetEventState(string eventUid) => _eventStates?.GetValueOrDefault(eventUid);

    /// <summary>Creates an event's state. Returns null if it exists already.</summary>
    public TState? CreateEventState(string eventUid)
    {
        var state = new TState();
        if (_eventStates?.TryAdd(eventUid, state) == true)
            return state;

        QzvDebug.LogError(LogCat.General, $"Game event state {eventUid} already exist");
        return null;
    }

    public void ReleaseEventState(string eventUid) => _eventStates?.Remove(eventUid);

    /// <summary>Forgets the events that are no longer configured.</summary>
    public void ReleaseGarbageGameEventStates(IDictionary<string, TConfig> existing)
    {
        foreach (string uid in _eventStates?.Keys.Where(uid => !existing.ContainsKey(uid)).ToList() ?? [])
            ReleaseEventState(uid);
    }
}
