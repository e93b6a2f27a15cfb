/*
 * Builds a canvas with a lives and a coins counter that both start hidden. Hide switches a counter
 * off and leaves a TemporaryCounter on the canvas that knows its kind and its object.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Meta.Hud;

/// <summary>The counters that show above modals.</summary>
[TemplatePiece("MainScene", order: 210)]
internal static class TopBarLayer
{
    public static void Build(UiBuilder ui, SceneObject scene)
    {
        SceneObject canvas = ui.Canvas(scene, "TopBar", CanvasOrder.TopBar);
        Hide(canvas, TopBarController.Widgets.Lives, TopBarCounters.AddLives(ui, canvas));
        Hide(canvas, TopBarController.Widgets.Coins, TopBarCounters.AddCoins(ui, canvas, new(0, 562), hasPlus: true));
    }

    private static void Hide(SceneObject canvas, TopBarController.Widgets widget, SceneObject counter)
    {
        // The component goes on the canvas, so switching the counter off does not switch it off
        // too.
        counter.SetActive(false);
        canvas.Add<TemporaryCounter>(added => (added._widget, added._bodyHolder) = (widget, counter));
    }
}
