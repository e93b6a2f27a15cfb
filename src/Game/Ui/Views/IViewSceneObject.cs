namespace Tilewind.Ui.Views;

/// <summary>A view that stands in the scene.</summary>
public interface IViewSceneObject
{
    SceneObject SceneObject { get; }
}
