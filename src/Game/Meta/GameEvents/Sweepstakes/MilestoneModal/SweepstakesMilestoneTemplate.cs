/*
 * Builds the milestone modal's scene objects and assigns them to the presenter's internal fields.
 * One column takes the carousel, the ticket bar, the winners' strip and the buttons in that order,
 * while the info button goes on the panel and the video frame on the view's own object. SetTitles
 * then fills the text id arrays that the presenter reads by banner index. Values that depend on
 * the player or the event are left to the presenter's Refresh.
 */
using System.Numerics;
using Tilewind.Meta.GameEvents.Collecting;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Carousels;

namespace Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;

[Template("SweepstakesMilestoneModal")]
internal static class SweepstakesMilestoneTemplate
{
    /// <summary>
    /// One size serves the strip's height, the video template and its fixed layout size. It is
    /// 16:9, like the 928 by 522 player in AddVideoFrame.
    /// </summary>
    private static readonly Vector2 s_thumbnail = new(480, 270);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<SweepstakesMilestoneViewPresenter>(
        "SWEEPSTAKES_NAME",
        SweepstakesLook.PanelSize,
        (view, panel) =>
        {
            SceneObject column = ui.Column(panel);
            AddCarousel(ui, view, column);
            view._progressBar = ui.TicketBar(column);
            // The button sits on the bar's "Recess" child, so that name must match what TicketBar
            // builds; a failed lookup would throw here.
            view._progressBarButton = view._progressBar.Transform.Find("Recess")!.SceneObject.Add<UiButton>();
            AddWinners(ui, view, column);
            AddButtons(ui, view, column);
            view._infoButton = ui.InfoCorner(panel);
            // Parented to the view's own object and not to the column, so the frame takes no room
            // in the column's layout.
            view._mainVideoFrame = AddVideoFrame(ui, view.SceneObject);
            SetTitles(view);
        },
        PanelKind.Hard);

    private static void AddCarousel(UiBuilder ui, SweepstakesMilestoneViewPresenter view, SceneObject column)
    {
        const float dotsHeight = LookCarousels.DotsHeight;
        Vector2 size = SweepstakesLook.BannerSize;
        SceneObject part = ui.Part(column, "Banners", size.Y + dotsHeight - 12);
        // The dots' centre lies 28 below the pages' lower edge: for a banner 400 high, the pages
        // shifted up by 18 end at -182, and the dots sit at -210.
        SceneObject dots = ui.Object(part, "Dots", size with { Y = dotsHeight }, new(0, -(size.Y / 2) - 10));
        dots.Add<UiRow>(static row => row.Alignment = Alignment.MiddleCenter);
        view._paginationView = dots.Add<PaginationView>();
        view._paginationPrefab = ui.PageDot(part);
        view._horizontalCarousel = ui.TurningPages(ui.Window(part, "Pages", size, new(0, 18)));
        view._horizontalCarousel._paginationView = view._paginationView;
        view._horizontalCarousel._autoScrollDueTime = 4;
    }

    private static void AddWinners(UiBuilder ui, SweepstakesMilestoneViewPresenter view, SceneObject column)
    {
        SceneObject part = ui.Part(column, "Winners", s_thumbnail.Y);
        part.Add<Touchable>();
        part.Add<UiClip>();
        var row = (UiRect)ui.Object(part, "Videos", s_thumbnail).Transform;
        // Anchored and pivoted at the left middle, the row starts at the strip's left edge and
        // grows to the right. Three videos make it 3 * 480 + 2 * 16 = 1472 wide.
        row.AnchorMin = row.AnchorMax = row.Pivot = new Vector2(0, 0.5f);
        row.SceneObject.Add<UiRow>(static videos => videos.Spacing = 16);
        row.SceneObject.Add<UiFitContent>(static fit => fit.Width = FitMode.Preferred);
        part.Add<UiScrollView>(scroll => (scroll.Content, scroll.Vertical) = (row, false));
        // The presenter casts this row's parent to UiRect and uses it as the viewport, so the row
        // has to stay a direct child of the clipped part.
        view._previousWinnersContainer = row;
        view._videoItemPrefab = ui.VideoItem(part, "Video", s_thumbnail, isThumbnail: true);
        view._videoItemPrefab.SceneObject.KeepSize(s_thumbnail.X, s_thumbnail.Y);
        // Only a template: the presenter copies it for each video and makes the copies active.
        view._videoItemPrefab.SceneObject.SetActive(false);
    }

    /// <summary>
    /// The play and sign-up parts both stand in the column, but Refresh leaves just one of them
    /// active. The note is a child of the sign-up part and so disappears with it.
    /// </summary>
    private static void AddButtons(UiBuilder ui, SweepstakesMilestoneViewPresenter view, SceneObject column)
    {
        view._playButtonRoot = ui.Part(column, "Play", 176);
        view._playButton = ui.MainButton(view._playButtonRoot, "PlayButton", "KEEP_PLAYING", 600);
        SceneObject signUp = view._signupButtonRoot = ui.Part(column, "SignUp", 196);
        view._signupButton =
            ui.Button(signUp, "SignUpButton", "SWEEPSTAKES_SIGN_UP", new(500, 132), new(0, 24), ButtonKind.Secondary, "mail");
        ui.Label(signUp, "Note", "SWEEPSTAKES_SIGN_UP_OPTIONAL", TextStyle.Label, new(SweepstakesLook.Width, 48), new(0, -80));
        view._termsButton = ui.TermsButton(ui.Part(column, "Terms", 44));
    }

    private static WinnerVideoFrame AddVideoFrame(UiBuilder ui, SceneObject modal)
    {
        SceneObject cover = ui.Object(modal, "WinnerVideo");
        // Starts hidden. WinnerVideoFrame sits on this cover, so switching its object on or off
        // takes the scrim and the frame along.
        cover.SetActive(false);
        SceneObject scrim = ui.Dimmer(cover).SceneObject;
        SceneObject frame = ui.Panel(cover, "Frame", new(1020, 630), kind: PanelKind.Hard).SceneObject;
        return cover.Add<WinnerVideoFrame>(video =>
        {
            (video._frame, video._scrim) = (frame.Transform, scrim.Add<UiGroup>());
            video._webViewController = ui.WebVideo(frame, "Video", new(928, 522));
            // A press on the dimmed surround closes the video just as the close button does.
            video._closeButtons = [scrim.Add<UiButton>(), ui.CloseButton(frame)];
        });
    }

    private static void SetTitles(SweepstakesMilestoneViewPresenter view)
    {
        // Prize n lands at index n in the title arrays, as the overview text takes index 0. With
        // three milestones, each array would hold four ids.
        string[] prizes =
            [.. Enumerable.Range(1, SweepstakesArtTemplates.Milestones).Select(SweepstakesArtTemplates.PrizeTextOf)];
        view._participantTitleIds = ["SWEEPSTAKES_OVERVIEW_REACHED", .. prizes];
        view._noneParticipantTitleIds = ["SWEEPSTAKES_OVERVIEW_AHEAD", .. prizes];
        // Two entries are enough: index 0 is the overview, and IdAt gives the last entry to every
        // later banner.
        view._participantSubTitleIds = ["SWEEPSTAKES_INFO_PRIZES", "SWEEPSTAKES_PRIZE_REACHED"];
        view._noneParticipantSubTitleIds = ["SWEEPSTAKES_INFO_WIN", "SWEEPSTAKES_PRIZE_AHEAD"];
    }
}
