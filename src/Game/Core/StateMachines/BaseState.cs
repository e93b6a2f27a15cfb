namespace Tilewind.Core.StateMachines;

/// <summary>A state that decides for itself which events are its own, and raises its notifications itself.</summary>
public abstract class BaseState : IState
{
    public event Action? OnEnter;

    public event Action? OnExit;

    public event Action? OnExecute;

    public List<IState> Transitions { get; set; } = [];

    public abstract ProcessState Execute(IStateEvent stateEvent);

    public void AddTransition(IState state) => Transitions.Add(state);

    public void AddTransition(IState[] states) => Transitions.AddRange(states);

    protected void RaiseEnter() => OnEnter?.Invoke();

    protected void RaiseExit() => OnExit?.Invoke();

    protected void RaiseExecute() => OnExecute?.Invoke();
}
