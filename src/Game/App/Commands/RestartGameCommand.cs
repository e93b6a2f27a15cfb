using Tilewind.App.Contexts;
using Tilewind.App.Crashes;

namespace Tilewind.App.Commands;

/// <summary>Restarts the game. The restart discards the command, so it never completes.</summary>
public sealed class RestartGameCommand : CommandBase
{
    public RestartGameCommand()
    {
        CommandCode = CommandCode.RestartCommand;
        MaxExecutionTimeInternal = 300;
    }

    protected override void CommandExecutionStart(IContext context)
    {
        CrashLoggerService.Log("Restart command execution");
        context.Resolve<IRestartable>().Restart(logout: false);
        FrameTime.Scale = 1;
    }
}
