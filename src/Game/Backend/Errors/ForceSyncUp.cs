using Tilewind.Backend.Rpc;

namespace Tilewind.Backend.Errors;

/// <summary>The demand to reload the configuration and log in again.</summary>
public sealed class ForceSyncUp(IRpcCommand command) : ServerErrorCommand
{
    /// <summary>The command whose reply carried the demand.</summary>
    public IRpcCommand Command { get; } = command;

    public override void Execute(IServerErrorHandler handler) => handler.HandleForceSyncUp();
}
