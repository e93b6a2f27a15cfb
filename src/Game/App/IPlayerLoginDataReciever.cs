namespace Tilewind.App;

/// <summary>Told how far the login of the player is.</summary>
public interface IPlayerLoginDataReciever
{
    /// <summary>The login is under way, and the local player can be used.</summary>
    void OnLoginCompleted();

    /// <summary>The local login runs: the services of the running game are made now, whatever the backend has answered.</summary>
    void ScenePreInstantiate();

    void OnProfileLoaded();
}
