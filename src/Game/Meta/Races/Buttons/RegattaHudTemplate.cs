/*
 * Registers the shared race button under the regatta uid plus "_hud".
 */
using Tilewind.Meta.Races.Looks;

namespace Tilewind.Meta.Races.Buttons;

[Template(RegattaLook.Uid + "_hud")]
internal static class RegattaHudTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.RaceHudButton(RegattaLook.Uid);
}
