using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.GameEvents;

/// <summary>The player's states in the timed events.</summary>
public sealed class GameEventStateProxy(
    Dictionary<string, PBGameEventState?> gameEventStates,
    GameEventPersistentState persistentState)
{
    private readonly Dictionary<string, PBGameEventState?> _gameEventStates = gameEventStates;

    /// <summary>The state that is kept from one event to the next.</summary>
    public GameEventPersistentState PersistentState { get; } = persistentState;

    public PBGameEventState? GetGameEventState(string eventUid) => _gameEventStates.GetValueOrDefault(eventUid);
}
