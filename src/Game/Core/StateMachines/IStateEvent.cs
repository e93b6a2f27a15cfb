namespace Tilewind.Core.StateMachines;

/// <summary>Marks what a state machine can be told.</summary>
public interface IStateEvent;
