/*
 * Gives popups their root transform and reference resolution, and switches their canvas between
 * overlay and camera drawing.
 */
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Popups;

/// <summary>Owns the canvas that is drawn above all modals.</summary>
public sealed class PopupManager : QzvComponent
{
    [Authored]
    internal UiScaler _canvasScaler = null!;

    private UiCanvas _canvas = null!;

    public void SetCanvasToScreenSpaceOverlay() => _canvas.ShowOn(null);

    public void SetCanvasToScreenSpaceCamera(ViewCamera camera) => _canvas.ShowOn(camera);

    public Transform GetRootTransform() => Transform;

    public Vector2 GetCanvasScalerResolution() => _canvasScaler.Reference;

    /// <summary>
    /// Both canvas switches go through this field, so they can be called only after creation.
    /// </summary>
    protected override void OnCreated() => _canvas = SceneObject.GetOrAdd<UiCanvas>();
}
