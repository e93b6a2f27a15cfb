/*
 * Builds the daily tasks button with the shared HUD button builder.
 */
using Tilewind.Meta.Hud;

namespace Tilewind.Meta.DailyTasks;

[Template("DailyTasksHud")]
internal static class DailyTasksHudTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.HudButton<DailyTaskHud>("daily_tasks", "daily-tasks");
}
