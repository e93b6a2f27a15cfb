using Tilewind.Core.Bus;

namespace Tilewind.Backend.Errors;

/// <summary>Carries a demand of the game server over the core bus.</summary>
public sealed class ServerErrorMessage(ServerErrorCommand? command) : IGameMessage
{
    public bool IsValid() => command is not null;

    public void Apply(IServerErrorHandler handler) => command?.Execute(handler);
}
