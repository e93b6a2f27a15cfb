/*
 * Builds the speaker to the left of the centre, with the blue bubble colours.
 */
using Tilewind.Meta.Episodes.Scenes;

namespace Tilewind.Meta.Narrative;

[Template("DialogPenguin")]
internal static class DialogPenguinTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        DialogModalTemplate.BuildSpeaker(ui, Character.Deduri, x: -260, SpeechBubbleColorPalette.Blue);
}
