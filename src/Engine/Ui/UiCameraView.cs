using Engine.Drawing;
using Engine.Scene;

namespace Engine.Ui;

/// <summary>Draws a figure of the world as a camera sees it, at this graphic's place in the interface's drawing order.</summary>
/// <remarks>
/// Cameras draw below the whole interface; this lets a figure lie between two parts of it. The view fills the screen,
/// whatever the graphic's rectangle is. Disable the camera and the figure, or the scene draws them as well.
/// </remarks>
public sealed class UiCameraView : UiGraphic
{
    private ViewCamera? _camera;
    private Drawable? _figure;

    public void Show(ViewCamera camera, Drawable figure) => (_camera, _figure) = (camera, figure);

    protected internal override void Draw(IPainter painter, float alpha)
    {
        if (_camera.OrNull() is not { } camera || _figure.OrNull() is not { } figure)
            return;

        painter.Use(camera.WorldToView);
        figure.Draw(painter, alpha * Alpha);
        painter.Use(DrawList.CameraOf(Transform)?.WorldToView ?? DrawList.ScreenToView());
    }
}
