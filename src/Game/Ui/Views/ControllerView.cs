using Tilewind.Ui.Modals;

namespace Tilewind.Ui.Views;

/// <summary>A controller with the view that it has, or will have.</summary>
public sealed class ControllerView(IController controller, int viewType) : IDestroyable
{
    private int _viewFrame = -1;

    public IController Controller { get; } = controller;

    /// <summary>The number of the screen or modal that the controller serves now.</summary>
    public int ViewType { get; set; } = viewType;

    public IViewPresenter? View { get; private set; }

    public SceneObject? ViewSceneObject { get; private set; }

    /// <summary>True in the frame in which the view was set. Building a view and filling it take too long for one frame.</summary>
    public bool IsNew => _viewFrame == FrameTime.Frame;

    /// <summary>True when the last attempt to load the view failed, so callers should not wait for it.</summary>
    public bool HasNoView { get; set; }

    public void SetView(SceneObject sceneObject, IViewPresenter? view)
    {
        _viewFrame = FrameTime.Frame;
        ViewSceneObject = sceneObject;
        View = view;
    }

    /// <summary>The view's object stays in the scene; others may show it too.</summary>
    public void Destroy()
    {
        Controller.Destroy();
        View?.DisposeResources();
        View?.DisposeContext();
        View = null;
        ViewSceneObject = null;
    }

    public bool IsReady() => ViewSceneObject.IsAlive();

    public bool IsPrefabNameEquals(string? prefabName) => ViewSceneObject.IsAlive() && ViewSceneObject.Name == prefabName;
}
