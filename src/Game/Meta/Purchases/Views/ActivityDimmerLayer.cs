/*
 * Builds a hidden dimmer with a spinner, one step below the curtain's canvas order, and puts the
 * component on the canvas so that it stays outside the view it switches off.
 */
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Purchases.Views;

[TemplatePiece("MainScene", order: 320)]
internal static class ActivityDimmerLayer
{
    public static void Build(UiBuilder ui, SceneObject scene)
    {
        SceneObject canvas = ui.Canvas(scene, "ActivityDimmer", CanvasOrder.Curtain - 1);
        SceneObject view = ui.Object(canvas, "View");
        ui.Dimmer(view);
        ui.Icon(view, "Spinner", "pinwheel", 200).SceneObject.Add<TurningWheel>();
        view.SetActive(false);
        canvas.Add<ActivityDimmer>(dimmer => dimmer._view = view);
    }
}
