namespace Tilewind.App;

/// <summary>Receives the progress of the player's login.</summary>
public interface IPlayerLoginDataReciever
{
    /// <summary>The login is under way, and the local player can be used.</summary>
    void OnLoginCompleted();

    /// <summary>The local login runs: the services of the running game are made now, whatever the backend has answered.</summary>
    void ScenePreInstantiate();

    void OnProfileLoaded();
}
