namespace Tilewind.App;

/// <summary>Calls services that are no components in the engine's steps.</summary>
public interface IUpdateDispatcher
{
    event Action OnUpdate;

    /// <summary>Every fixed step of game time: none or several times a frame.</summary>
    event Action OnFixedUpdate;

    event Action OnLateUpdate;
}
