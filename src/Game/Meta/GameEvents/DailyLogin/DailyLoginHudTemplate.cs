/*
 * Builds the login calendar's side button under the template name given below.
 */
using Tilewind.Meta.Hud;

namespace Tilewind.Meta.GameEvents.DailyLogin;

[Template("DailyLoginHud")]
internal static class DailyLoginHudTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.HudButton<DailyLoginHud>("daily_login", "login-calendar");
}
