namespace Tilewind.Backend.FormPost;

/// <summary>Gives the form-post service the session id for its payload.</summary>
public sealed class RpcServiceSessionCommand(string sessionId) : RpcServiceCommandBase
{
    public override void Execute(IRPCService service) => service.SetSession(sessionId);
}
