namespace Tilewind.Meta.GameEvents;

/// <summary>A picture that shows the running timed event.</summary>
public interface IGameEventIcon
{
    /// <summary>Whether the event has a picture.</summary>
    bool HasSprite { get; }

    SceneObject SceneObject { get; }

    void Refresh();
}
