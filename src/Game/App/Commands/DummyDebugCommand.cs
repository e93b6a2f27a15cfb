using Tilewind.App.Contexts;
using Tilewind.Core.Routines;

namespace Tilewind.App.Commands;

/// <summary>Succeeds after some seconds, to try out what waits for commands.</summary>
public sealed class DummyDebugCommand(float time) : CommandBase
{
    private readonly float _time = time;

    protected override void CommandExecutionStart(IContext context) =>
        Rx.Invoke(_time, _ => CurrentStatus = CommandStatus.Success);
}
