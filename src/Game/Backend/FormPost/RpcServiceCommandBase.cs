namespace Tilewind.Backend.FormPost;

/// <summary>Something for the form-post service to do, carried by an <see cref="RpcServiceMessage"/>.</summary>
public abstract class RpcServiceCommandBase
{
    public abstract void Execute(IRPCService service);
}
