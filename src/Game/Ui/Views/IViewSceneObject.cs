namespace Tilewind.Ui.Views;

/// <summary>A view that has a scene object.</summary>
public interface IViewSceneObject
{
    SceneObject SceneObject { get; }
}
