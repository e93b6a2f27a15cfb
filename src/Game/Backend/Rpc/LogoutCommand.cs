using Tilewind.Formats.Messages.Rpc.Accounts;

namespace Tilewind.Backend.Rpc;

/// <summary>Ends the session when the game restarts.</summary>
public sealed class LogoutCommand : RpcCommand<Logout>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.SessionId = (string?)arguments[0];
}
