/*
 * Adds the popup canvas to the main scene and hands its scaler to the PopupManager placed on the
 * same object.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Popups;

[TemplatePiece("MainScene", order: 300)]
internal static class PopupLayer
{
    public static void Build(UiBuilder ui, SceneObject scene)
    {
        SceneObject canvas = ui.Canvas(scene, "PopupManager", CanvasOrder.Popups);
        canvas.Add<PopupManager>(popups => popups._canvasScaler = canvas.Get<UiScaler>()!);
    }
}
