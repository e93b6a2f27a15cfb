/*
 * Builds the plain race's modal from the shared frame and leaderboard, adding only a flag.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Races.Standings;

[Template("RaceEventCompetitionModal")]
internal static class RaceEventModalTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Modal<RaceEventModalViewPresenter>(
        "RACE_REGATTA_NAME", RaceModalLook.Size, (view, panel) =>
        {
            // Must precede GoalLeaderboard, which puts its rows into the loaded canvas assigned
            // here.
            SceneObject loaded = ui.RaceFrame(view, panel);
            view._flagGo = ui.Icon(loaded, "Flag", "race-flag", 88, new(376, RaceModalLook.HeaderHeight(panel) - 14)).SceneObject;
            // Three pictures give prizes to the first three of five rows.
            ui.GoalLeaderboard<RaceCompetitionPlayerView, RaceEventPrizeWidget>(view, panel, "chest", "gift", "coins");
        });
}
