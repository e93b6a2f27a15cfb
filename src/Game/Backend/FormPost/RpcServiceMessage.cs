using Tilewind.Core.Bus;

namespace Tilewind.Backend.FormPost;

/// <summary>Carries a command to the form-post service over the core bus.</summary>
public sealed class RpcServiceMessage(RpcServiceCommandBase? command) : IGameMessage
{
    public bool IsValid() => command is not null;

    public void Apply(IRPCService service) => command?.Execute(service);
}
