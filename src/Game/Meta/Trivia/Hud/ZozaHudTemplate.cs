/*
 * Builds the challenge button and fills in the authored fields that ZozaHud draws with. The
 * progress ring has the same picture, size and centre as the track, so it covers the track as it
 * fills.
 */
using System.Numerics;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Trivia.Hud;

[Template("ZozaHud")]
internal static class ZozaHudTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.HudButton<ZozaHud>("challenge_trivia", "challenge-globe", build: (button, face) =>
        {
            face.AddFlightTarget(FlightPaths.TriviaScore);
            var centre = new Vector2(0, 5);
            ui.Icon(face, "Track", "challenge-ring", 112, centre).Color = LookColors.FrameEdge;
            button._progressImage = ui.Icon(face, "Progress", "challenge-ring", 112, centre);
            button._progressImage.Color = LookColors.Brass;
            // Uses the trigger name that StartHighlight sets; with another name the bump would not
            // answer it.
            button._progressAnimator = button._progressImage.SceneObject.AddBump(ZozaHud.ProgressHighlightTrigger);
            (button._progressImage.Mode, button._progressImage.Fill) = (ImageMode.Filled, ImageFill.Clockwise);
            button._enabledMark = ui.Icon(face, "Enabled", "quiz", 52, new(-50, 44)).SceneObject;
        });
}
