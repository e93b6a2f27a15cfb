namespace Tilewind.Backend.Errors;

/// <summary>Carries out what the game server demands by an error code.</summary>
public interface IServerErrorHandler
{
    void HandleForceSyncUp();
}
