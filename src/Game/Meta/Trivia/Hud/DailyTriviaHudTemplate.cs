/*
 * Builds the daily question's side button, with DailyTriviaHud as its component.
 */
using Tilewind.Meta.Hud;

namespace Tilewind.Meta.Trivia.Hud;

[Template("DailyTriviaHud")]
internal static class DailyTriviaHudTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.HudButton<DailyTriviaHud>("daily_trivia", "quiz", "DAILY_TRIVIA_HUD");
}
