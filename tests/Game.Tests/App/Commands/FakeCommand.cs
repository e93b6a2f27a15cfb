/*
 * Counts its executions and takes on the given status in the chosen one, unless the base class has
 * ended it before. With steps 3, calls 1 and 2 leave it running and call 3 ends it.
 */
using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.Tests.App.Commands;

/// <summary>Ends in a given step.</summary>
internal sealed class FakeCommand(int steps = 1, CommandStatus end = CommandStatus.Success, float limitSeconds = 20) : CommandBase
{
    private readonly float _limitSeconds = limitSeconds;

    public int Steps { get; private set; }

    public override void Execute(IContext context)
    {
        Steps++;
        // Set before the base call, which may end the command by its time limit.
        MaxExecutionTimeInternal = _limitSeconds;
        base.Execute(context);
        if (Steps < steps || IsFinished())
            return;

        CurrentStatus = end;
        StatusMessage = "broken";
    }
}
