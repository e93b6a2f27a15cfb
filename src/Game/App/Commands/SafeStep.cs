using Tilewind.App.Contexts;

namespace Tilewind.App.Commands;

/// <summary>Steps commands on behalf of the runners and catches their exceptions.</summary>
internal static class SafeStep
{
    /// <summary>Steps a command. One that throws counts as failed, so that the queue continues.</summary>
    public static void Execute(CommandBase command, IContext context)
    {
        try
        {
            command.Execute(context);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, command);
            command.StatusMessage = failure.Message;
            command.CurrentStatus = CommandStatus.Failure;
        }
    }
}
