namespace Tilewind.Core.StateMachines;

/// <summary>Marks the events that a state machine accepts.</summary>
public interface IStateEvent;
