/*
 * Builds one race's side button, using the same look uid for template name and content.
 */
using Tilewind.Meta.Races.Looks;

namespace Tilewind.Meta.Races.Buttons;

[Template(PinwheelRushLook.Uid + "_hud")]
internal static class PinwheelRushHudTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.RaceHudButton(PinwheelRushLook.Uid);
}
