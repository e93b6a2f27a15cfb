/*
 * Lets callers send events to a machine without knowing its states.
 */
namespace Tilewind.Core.StateMachines;

public interface IStateMachine
{
    void Handle(IStateEvent stateEvent);
}
