/*
 * Builds the main sweepstakes modal: a column with the video, the ticket bar, the prizes and a
 * foot with buttons, plus an info button on the panel. The parts go into the fields of the view
 * presenter, which fills them later. No finished prize rows are made here; AddPrize builds one
 * inactive row, and the presenter copies it into the prizes container once per milestone.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Video;

namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

[Template("SweepstakesEventModal")]
internal static class SweepstakesEventTemplate
{
    /// <summary>
    /// Shared by the prizes container and the pattern row, so that the two agree in width.
    /// </summary>
    private static readonly Vector2 s_row = new(SweepstakesLook.Width, 136);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<SweepstakesGameEventViewPresenter>(
        "SWEEPSTAKES_NAME",
        SweepstakesLook.PanelSize,
        (view, panel) =>
        {
            SceneObject column = ui.Column(panel);
            AddVideo(ui, view, ui.Part(column, "Video", SweepstakesLook.BannerSize.Y));
            view._progressBar = ui.TicketBar(column);
            SceneObject prizes = ui.Object(column, "Prizes", s_row);
            prizes.Add<UiColumn>(static rows => rows.Spacing = 14);
            view._rewardsContainer = prizes.Transform;
            // The pattern row hangs on the panel and not in the container, so it takes no place
            // among the prizes.
            view._rewardItemPrefab = AddPrize(ui, panel);

            SceneObject foot = ui.Part(column, "Foot", 236);
            view._playButton = ui.MainButton(foot, "PlayButton", "GENERIC_PLAY_BUTTON", at: new(0, 30));
            view._termsButton = ui.TermsButton(foot, new(0, -94));
            view._infoButton = ui.InfoCorner(panel);
        },
        PanelKind.Hard,
        new(0, -40));

    private static void AddVideo(UiBuilder ui, SweepstakesGameEventViewPresenter view, SceneObject part)
    {
        SceneObject screen = ui.FramedPicture(part, "Screen", SweepstakesLook.Sky, SweepstakesLook.BannerSize).SceneObject;
        ui.Rays(screen, 900, new(0, -40));
        SkeletonView figure = ui.Object(screen, "Figure", SweepstakesLook.BannerSize).Add<SkeletonView>();
        // The player needs the figure as its output, so the figure is made first and assigned
        // while the component is being added.
        view._videoPlayer = screen.Add<ClipVideoPlayer>(player => player._figure = figure);
        // The presenter switches this object on in Refresh and off once the video is prepared.
        view._videoLoadingImage = ui.Icon(screen, "Loading", "pinwheel", 120).SceneObject.Add<TurningWheel>().SceneObject;
    }

    private static SweepstakesRewardItem AddPrize(UiBuilder ui, SceneObject panel)
    {
        SceneObject row = ui.Row(panel, "Prize", s_row).SceneObject;
        row.KeepSize(s_row.X, s_row.Y);
        // Keeps the pattern itself out of sight; the presenter activates each copy.
        row.SetActive(false);
        return row.Add<SweepstakesRewardItem>(item =>
        {
            // The picture and both texts are left blank here, as SweepstakesRewardItem.Setup
            // supplies them by place.
            item._image = ui.Icon(row, "Icon", "", 114, new(-322, 4));
            item._place = AddLine("Place", TextStyle.Label, 32);
            item._placeDescription = AddLine("Description", TextStyle.Amount with { Size = 46 }, -16);
        });

        LocalizedTextPro AddLine(string name, TextStyle style, float y) =>
            ui.Label(row, name, "", style, new(610, 60), new(84, y), TextAlignment.MiddleLeft)
                .SceneObject.Add<LocalizedTextPro>();
    }
}
