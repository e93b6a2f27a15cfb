/*
 * Assembles the side button for any race whose uid is passed in. RaceHudButton gives the generic
 * button builder a callback that creates the parts and stores them in the fields of RaceEventHud.
 * AddSpeechBubble runs last in that callback and attaches the cheer bubble to the same button.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Races.Buttons;

/// <summary>Builds the side button of a race.</summary>
internal static class RaceHudLook
{
    private const float BubbleSeconds = 0.25f;

    public static SceneObject RaceHudButton(this UiBuilder ui, string raceUid) => ui.HudButton<RaceEventHud>(
        "race", "race-flag", GenericHudComponent.OpenLocUid, (button, face) =>
        {
            SceneObject icon = face.Transform.Find("Icon")!.SceneObject;
            // Disables the image alone, because its object still serves as the flight target and
            // as the parent of the event picture.
            icon.Get<UiImage>()!.Enabled = false;
            icon.AddFlightTarget(FlightPaths.RaceScore);
            button._raceEventUid = raceUid;
            button._impactAnimName = "Impact";
            button._eventPictureRenderer = ui.EventPicture(icon, "Picture");
            // Searches before the place and multiplier are added, so neither can supply the image
            // found.
            button._ribbonImages = [face.GetInChildren<UiImage>(includeInactive: true)!];
            button._finishedColor = Tint.Parse("C8D4D4");

            button._placeHolder = ui.Icon(face, "Place", "race-place-other", 54, new(-46, 52)).SceneObject;
            button._placeNumber = ui.Value(button._placeHolder, "Number", "", TextStyle.Amount with { Size = 36 }, new(48));
            button._rankUpdateFX = ui.Sparkles(button._placeHolder, 60).SceneObject;
            button._scoreMultiplierHolder =
                ui.Value(face, "Doubled", "x2", TextStyle.Gold with { Size = 44 }, new(80, 56), new(44, -16)).SceneObject;
            AddSpeechBubble(ui, button);
        });

    private static void AddSpeechBubble(UiBuilder ui, RaceEventHud button)
    {
        var size = new Vector2(200, 108);
        UiImage bubble = ui.Piece(button.SceneObject, "Cheer", "tooltip", size, scale: 0.6f);
        bubble.CatchesPointer = false;
        // Zero scale keeps the bubble invisible until its scale is raised.
        bubble.Transform.LocalScale = Vector3.Zero;
        // The text area is 176 by 96, that is 200 by 108 less 24 by 12.
        UiText text = ui.Paragraph(bubble.SceneObject, "Text", "", TextStyle.Plate, size - new Vector2(24, 12));
        button._speechBubbleLocalizedText = text.SceneObject.GetOrAdd<LocalizedTextPro>();
        button._speechBubbleScaleUpAnimator = bubble.SceneObject.Add<ScaleUpAnimator>(static animator =>
            animator._forthDuration = animator._backDuration = BubbleSeconds);
    }
}
