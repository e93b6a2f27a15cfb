namespace Tilewind.App;

/// <summary>Exposes the root scene object, so that services can add components to it.</summary>
public interface IEngineContainer
{
    SceneObject SceneObject { get; }
}
