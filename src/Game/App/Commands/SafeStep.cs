using Tilewind.App.Contexts;

namespace Tilewind.App.Commands;

/// <summary>How runners step commands.</summary>
internal static class SafeStep
{
    /// <summary>A command that breaks has failed: the queue behind it must go on.</summary>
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
