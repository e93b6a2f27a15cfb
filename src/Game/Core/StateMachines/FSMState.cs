/*
 * Holds one state's row of a transition table, together with empty hooks that a subclass overrides
 * as it needs. Mistakes in editing the table are logged and leave it unchanged; they do not throw.
 */
namespace Tilewind.Core.StateMachines;

/// <summary>A state that says by a table which state follows on which transition. The zero values stand for none.</summary>
public class FSMState<T, S>(S stateID)
    where T : struct, Enum
    where S : struct, Enum
{
    private readonly Dictionary<T, S> _nextStates = [];

    public S ID { get; } = stateID;

    public void AddTransition(T trans, S stateId)
    {
        // Zero values are refused because GetOutputState returns default(S) for a missing
        // transition; a stored zero state would look the same.
        if (trans.Equals(default(T)))
            EngineLog.Error("Can not add default transition enum value");
        else if (stateId.Equals(default(S)))
            EngineLog.Error("Can not add default state enum value");
        else if (!_nextStates.TryAdd(trans, stateId))
            EngineLog.Error(
                $"FSMState ERROR: State {stateId} already has transition {trans}Impossible to assign to another state");
    }

    public void DeleteTransition(T trans)
    {
        if (!_nextStates.Remove(trans))
            EngineLog.Error($"FSMState ERROR: Transition {trans} passed to {ID} was not on the state's transition list");
    }

    /// <summary>
    /// An unknown transition gives the zero state without a log entry, so the caller has to check
    /// for it.
    /// </summary>
    public S GetOutputState(T trans) => _nextStates.GetValueOrDefault(trans);

    public virtual void DoBeforeEntering()
    {
    }

    public virtual void DoBeforeLeaving()
    {
    }

    public virtual void UpdateState(float elapsedSeconds)
    {
    }

    public virtual void RefreshState()
    {
    }
}
