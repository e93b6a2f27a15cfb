namespace Tilewind.App;

/// <summary>Told how far the login of the player is.</summary>
public interface IPlayerLoginDataReciever
{
    /// <summary>The login is under way, and the local player can be used.</summary>
    void OnLoginCompleted();

    /// <summary>The account server has answered: the services of the running game are made now.</summary>
    void ScenePreInstantiate();

    void OnProfileLoaded();
}
