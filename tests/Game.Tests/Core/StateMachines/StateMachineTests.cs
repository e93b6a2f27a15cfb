/*
 * Checks two state machines. The first passes an event to state objects, whose answers decide
 * whether it moves on; Told gives a fixed answer and counts how often it was asked. The second is
 * a table from events to states that logs wrong entries instead of throwing.
 */
using Engine.Testing;
using Tilewind.Core.StateMachines;

namespace Tilewind.Tests.Core.StateMachines;

public class StateMachineTests
{
    [Fact]
    public void Moves_to_the_first_state_that_takes_the_event()
    {
        Told denying = new(ProcessState.Denied);
        Told staying = new(ProcessState.Processed);
        Told origin = new(ProcessState.Done);
        origin.AddTransition([denying, staying]);
        StateMachine machine = new(origin);

        // The first event asks origin, which is done, then denying, which refuses, then staying,
        // which takes it. The second goes straight to staying.
        machine.Handle(new Event());
        machine.Handle(new Event());
        Assert.Equal((1, 1, 2), (origin.Count, denying.Count, staying.Count));

        machine.Reset();
        // With nobody left to take the event the machine stays at origin, so both further events
        // ask origin and denying again.
        origin.Transitions.Remove(staying);
        machine.Handle(new Event());
        machine.Handle(new Event());
        Assert.Equal((3, 3, 2), (origin.Count, denying.Count, staying.Count));
    }

    [Fact]
    public void Table_refuses_zero_values_and_second_states()
    {
        using TestStage stage = new();
        FSMState<DayOfWeek, ConsoleColor> state = new(ConsoleColor.Red);
        state.AddTransition(DayOfWeek.Monday, ConsoleColor.Blue);
        Assert.Empty(stage.Errors);

        // Sunday and Black are the zero values of their enums and are refused. Monday already
        // leads to Blue, and Friday was never entered, so deleting it is the fourth error.
        state.AddTransition(DayOfWeek.Sunday, ConsoleColor.Blue);
        state.AddTransition(DayOfWeek.Friday, ConsoleColor.Black);
        state.AddTransition(DayOfWeek.Monday, ConsoleColor.Green);
        state.DeleteTransition(DayOfWeek.Friday);

        Assert.Equal(4, stage.Errors.Count);
        Assert.Equal(ConsoleColor.Blue, state.GetOutputState(DayOfWeek.Monday));
        // A missing entry gives the zero value, which is why zero can't be used as a real state.
        Assert.Equal(ConsoleColor.Black, state.GetOutputState(DayOfWeek.Friday));
    }

    private sealed record Event : IStateEvent;

    private sealed class Told(ProcessState answer) : BaseState
    {
        public int Count { get; private set; }

        public override ProcessState Execute(IStateEvent stateEvent)
        {
            Count++;
            return answer;
        }
    }
}
