namespace Tilewind.Core.StateMachines;

/// <summary>Moves from state to state as these answer the events.</summary>
public sealed class StateMachine(IState origin) : IStateMachine
{
    private readonly IState _origin = origin;
    private IState _currentState = origin;

    /// <summary>The first following state that takes the event; it has handled the event then.</summary>
    public static IState? FindTransition(IState currentState, IStateEvent stateEvent) =>
        currentState.Transitions.Find(state => state.Execute(stateEvent) != ProcessState.Denied);

    public void Handle(IStateEvent stateEvent)
    {
        ProcessState answer = _currentState.Execute(stateEvent);
        switch (answer)
        {
            case ProcessState.Denied or ProcessState.Processed:
                return;
            case ProcessState.Done:
                _currentState = FindTransition(_currentState, stateEvent) ?? _origin;
                return;
            default:
                throw new ArgumentOutOfRangeException(nameof(stateEvent), answer, "Unknown answer of a state");
        }
    }

    public void Reset() => _currentState = _origin;
}
