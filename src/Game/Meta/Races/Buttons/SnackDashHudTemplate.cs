/*
 * Registers the shared race button under the snack-dash uid plus "_hud".
 */
using Tilewind.Meta.Races.Looks;

namespace Tilewind.Meta.Races.Buttons;

[Template(SnackDashLook.Uid + "_hud")]
internal static class SnackDashHudTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.RaceHudButton(SnackDashLook.Uid);
}
