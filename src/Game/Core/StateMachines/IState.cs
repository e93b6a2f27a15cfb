namespace Tilewind.Core.StateMachines;

public interface IState
{
    event Action OnEnter;

    event Action OnExit;

    event Action OnExecute;

    /// <summary>The states that may follow, in the order in which they are asked.</summary>
    List<IState> Transitions { get; }

    ProcessState Execute(IStateEvent stateEvent);

    void AddTransition(IState state);

    void AddTransition(IState[] states);
}
