namespace Tilewind.Backend.FormPost;

/// <summary>A command for the form-post service, carried by an <see cref="RpcServiceMessage"/>.</summary>
public abstract class RpcServiceCommandBase
{
    public abstract void Execute(IRPCService service);
}
