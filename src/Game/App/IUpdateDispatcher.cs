namespace Tilewind.App;

/// <summary>Raises the engine's update steps for services that are not components.</summary>
public interface IUpdateDispatcher
{
    event Action OnUpdate;

    /// <summary>Raised at every fixed step of game time, which may be zero or several times in a frame.</summary>
    event Action OnFixedUpdate;

    event Action OnLateUpdate;
}
