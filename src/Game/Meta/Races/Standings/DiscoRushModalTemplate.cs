/*
 * Builds the rush modal in code and fills the authored fields that its presenter and leaderboard
 * rely on. The frame comes first, because the banner and the rows are placed in the object it
 * returns. The rows are then given their score capsules and prizes and handed to the leaderboard.
 */
using Tilewind.Meta.Races.Looks;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Races.Standings;

[Template("DiscoRushCompetitionModal")]
internal static class DiscoRushModalTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Modal<DiscoRushModalViewPresenter>(
        "RACE_RUSH_NAME", RaceModalLook.TallSize, (view, panel) =>
        {
            // The dimmer becomes a button that the presenter wires to its close handler. The
            // lookup needs a child of exactly this name.
            view._secondCloseButton = view.Transform.Find("Dimmer")!.SceneObject.Add<UiButton>();
            SceneObject loaded = ui.RaceFrame(view, panel);
            AddBanner(ui, view, ui.RaceBanner(loaded));

            DiscoRushPlayerView[] rows = ui.RacerRows<DiscoRushPlayerView>(panel, loaded, nameAt: new(-73, 4), nameWidth: 260);
            // Each row writes its counting score into this capsule, so it must exist before the
            // first refresh.
            foreach (DiscoRushPlayerView row in rows)
                row._progressText = ui.Capsule(row.SceneObject, "Score", "color_bomb", width: 216, at: new(176, 4));

            view._discoRushLeaderboardView = loaded.Add<DiscoRushLeaderboardView>(board =>
            {
                board._discoRushPlayerView = rows;
                // Prizes are made in row order, which keeps both arrays matched by place.
                board._discoRushPrizeWidgets = [.. rows.Select(row => ui.RacePrize<DiscoRushPrizeWidget>(row, "chest"))];
            });
        });

    private static void AddBanner(UiBuilder ui, DiscoRushModalViewPresenter view, SceneObject banner)
    {
        view._eventPictureRenderer = ui.EventPicture(banner, "Picture", RaceModalLook.BannerSize);
        TextStyle style = TextStyle.HardRibbon with { Size = 68 };
        UiText rank = ui.Label(banner, "Rank", "", style, new(380, 90), new(140, 34));
        // The label starts empty; the presenter writes the place into it on refresh.
        view._rankNumberText = [rank.SceneObject.GetOrAdd<LocalizedTextPro>()];
        // The three state labels share one position, so they rely on the presenter to activate the
        // one that fits the race.
        view._regularBannerHolder = AddState("Running", "RACE_RUSH_RUNNING", style);
        view._winBannerHolder = AddState("Won", "RACE_RUSH_WON", TextStyle.Gold);
        view._looseBannerHolder = AddState("Over", "RACE_RUSH_OVER", style);

        // The size given here wins over that of the look: the ribbon style of 68 is drawn at 46.
        SceneObject AddState(string name, string textId, TextStyle look) =>
            ui.Label(banner, name, textId, look with { Size = 46 }, new(380, 64), new(140, -44)).SceneObject;
    }
}
