namespace Tilewind.Backend.Errors;

/// <summary>A demand of the game server, carried by a <see cref="ServerErrorMessage"/>.</summary>
public abstract class ServerErrorCommand
{
    public abstract void Execute(IServerErrorHandler handler);
}
