/*
 * Drives commands, batches and sequences by hand and checks when they end, with which status and
 * message, and what they report on the way. StepsUntilFinished moves the stage's clock by one
 * frame of 0.25 seconds, executes the command once and counts, so the step counts in the tests are
 * frames. FakeCommand supplies children that end in a chosen step.
 */
using Engine.Testing;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.Tests.App.Commands;

public sealed class CommandTests : IDisposable
{
    private readonly TestStage _stage = new() { FrameSeconds = 0.25 };
    private readonly EngineContext _context = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Command_that_never_ends_fails_when_its_time_is_over()
    {
        var command = new CommandBase();
        var heard = new List<CommandStatus>();
        command.CommandDoneEvent += (status, _) => heard.Add(status);

        // The first Execute starts the clock, so 82 steps make 81 frames of 0.25, or 20.25
        // seconds. One step earlier the elapsed time is exactly 20, which does not yet exceed the
        // limit.
        Assert.Equal(82, StepsUntilFinished(command));
        // Executing a finished command must not raise the done event again; the single entry in
        // heard proves it.
        command.Execute(_context);

        Assert.Equal("Command timeout. Elapsed=20.25, Limit=20", command.StatusMessage);
        Assert.Equal([CommandStatus.Failure], heard);
    }

    [Fact]
    public void Batch_ends_with_its_slowest_command_and_fails_with_its_first_failure()
    {
        var batch = new CommandsBatch();
        batch.AddCommand(new FakeCommand(steps: 1, CommandStatus.Failure));
        batch.AddCommand(new FakeCommand(steps: 3));

        // The slowest child ends in its third step and the batch reports its end one step later.
        // The early failure does not cut the others short.
        Assert.Equal(4, StepsUntilFinished(batch));
        Assert.Equal(CommandStatus.Failure, batch.CurrentStatus);
        Assert.Equal("Composite command status: broken", batch.StatusMessage);
    }

    [Theory]
    [InlineData(false, 2, 0)]
    [InlineData(true, 5, 1)]
    public void Sequence_goes_on_after_failure_only_if_asked_to(bool inclusive, int steps, int stepsOfSecond)
    {
        var second = new FakeCommand();
        var sequence = new CommandsSequence(inclusive, track: true);
        sequence.AddCommand(new FakeCommand(steps: 1, CommandStatus.Failure));
        sequence.AddCommand(second);

        Assert.Equal(steps, StepsUntilFinished(sequence));
        Assert.Equal(stepsOfSecond, second.Steps);
        Assert.Equal(CommandStatus.Failure, sequence.CurrentStatus);
        Assert.Equal("Composite command status: broken", sequence.StatusMessage);
    }

    [Fact]
    public void Sequence_hears_the_commands_of_its_batches()
    {
        var batch = new CommandsBatch();
        batch.AddCommand(new CreateScreenCommand(static () => null));
        var sequence = new CommandsSequence(inclusiveFailureCondition: false, track: false);
        sequence.AddCommand(batch);
        sequence.AddCommand(new DummyDebugCommand(1));
        // Null is refused with a logged error and adds no leaf, so the count below stays at 2.
        sequence.AddCommand(null);
        var heard = new List<CommandCode>();
        sequence.LeafCommandDoneEvent += heard.Add;

        StepsUntilFinished(sequence);

        Assert.Equal([CommandCode.CreateScreenCommand], heard);
        Assert.Equal("Seq[Batch[CreateScreenCommand]-DummyDebugCommandSeq]", sequence.GetTrackingName());
        Assert.Equal(2, sequence.LeafCommandsCount);
        Assert.Contains("Should not be null ", Assert.Single(_stage.Errors));
    }

    private int StepsUntilFinished(CommandBase command)
    {
        int steps = 0;
        // The cap turns a command that never ends into a wrong count instead of a hanging test.
        while (!command.IsFinished() && steps < 1000)
        {
            _stage.Step();
            command.Execute(_context);
            steps++;
        }

        return steps;
    }
}
