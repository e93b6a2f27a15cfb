/*
 * Builds the black curtain and the transition layer first, because the screens manager is handed
 * both when it is added to the scene.
 */
using Tilewind.Ui.Transitions;
using Tilewind.Ui.Transitions.Covers;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Screens;

/// <summary>Builds the screens manager's objects and the default cover for transitions.</summary>
[TemplatePiece("MainScene", order: 100)]
internal static class ScreensLayer
{
    public static void Build(UiBuilder ui, SceneObject scene)
    {
        SceneObject cover = ui.Canvas(scene, "Curtain", CanvasOrder.Curtain);
        ui.Image(cover, "Cover", null).Color = Tint.Black;
        // The manager hides this at the end of a change if it is still shown then.
        AnimatorShowable curtain = cover.Add<AnimatorShowable>();

        TransitionManager transitions = TransitionLayer.Build(ui, scene);
        ui.Object(scene, "ScreensManager").Add<ScreensManager>(screens =>
            (screens._transitionManager, screens.Curtain) = (transitions, curtain));
    }
}
