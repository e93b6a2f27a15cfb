/*
 * Puts a canvas into the scene and adds a TransitionManager whose holders are separate children of
 * that canvas.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Transitions.Covers;

/// <summary>The part of the main scene that covers changes of the screen.</summary>
internal static class TransitionLayer
{
    /// <summary>
    /// Ids, not wording; the manager gets them as they stand.
    /// </summary>
    private static readonly string[] s_tips =
        ["TIP_LINE", "TIP_BOMB", "TIP_PROPELLER", "TIP_COLOR_BOMB", "TIP_COMBINE", "TIP_STARS"];

    public static TransitionManager Build(UiBuilder ui, SceneObject scene)
    {
        SceneObject canvas = ui.Canvas(scene, "Transitions", CanvasOrder.Transitions);
        return canvas.Add<TransitionManager>(manager =>
        {
            manager._transitionsHolder = Holder("Covers");
            manager._loadingBarHolder = Holder("Indicator");
            manager._progressBarHolder = Holder("Progress");
            // The heights come from LoadingLook to suit its picture: at -711 and -816, the tips
            // sit 105 below the bar.
            manager._progressBarHolder.AnchoredPosition = new(0, LoadingLook.BarHeight);
            manager._tipsTextHolder = Holder("Tips");
            manager._tipsTextHolder.AnchoredPosition = new(0, LoadingLook.TipHeight);
            manager._tipsIds = s_tips;
        });

        UiRect Holder(string name) => (UiRect)ui.Object(canvas, name).Transform;
    }
}
