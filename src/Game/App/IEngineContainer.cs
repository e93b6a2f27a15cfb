namespace Tilewind.App;

/// <summary>Gives services the root's object, to which they add components of their own.</summary>
public interface IEngineContainer
{
    SceneObject SceneObject { get; }
}
