/*
 * Builds the speaker to the right of the centre, with the red bubble colours.
 */
using Tilewind.Meta.Episodes.Scenes;

namespace Tilewind.Meta.Narrative;

[Template("DialogTortoise")]
internal static class DialogTortoiseTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        DialogModalTemplate.BuildSpeaker(ui, Character.Zazaz, x: 260, SpeechBubbleColorPalette.Red);
}
