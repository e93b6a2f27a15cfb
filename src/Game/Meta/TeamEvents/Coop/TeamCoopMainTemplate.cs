/*
 * Builds the co-op's modal and fills the presenter's fields with the parts. Build lays out the
 * header, the picture with its track and chests, the small progress bar, the member list and the
 * foot buttons. Chests and upright bars are made from the same steps and share ChestHeight, so
 * their indexes and positions agree with the milestone index that the presenter uses.
 */
using System.Numerics;
using Tilewind.Levels.Screens;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.TeamEvents.Lists;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.TeamEvents.Coop;

[Template("TeamCoopEventMainModal")]
internal static class TeamCoopMainTemplate
{
    /// <summary>
    /// The chests stand on this line, and the bars 88 to the right of it.
    /// </summary>
    private const float TrackX = -366;
    /// <summary>
    /// The lower end of the first bar; the first chest is one StepHeight above it.
    /// </summary>
    private const float TrackFoot = -256;

    /// <summary>The height from one chest to the next.</summary>
    private const float StepHeight = 152;

    private static readonly Vector2 s_sceneSize = new(896, 540);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<TeamCoopMainPresenter>(
        "TEAM_EVENT_ROADTRIP_NAME",
        TeamEventLook.PanelSize,
        (view, panel) =>
        {
            view._headerText = LookModals.TitleOf(panel);
            AddHeader(ui, view, panel);
            AddScene(ui, view, panel);

            view._smallProgressBar = ui.Bar(panel, "Progress", 820, new(30, 76), height: 66);
            // The counter is added to the text that the bar already holds, found even if it is
            // inactive, and writes the score with its maximum after a slash.
            view._smallAnimatableNumberText = view._smallProgressBar.SceneObject.GetInChildren<UiText>(includeInactive: true)!
                .SceneObject.Add<AnimatableNumberText>(static number => number._slashMaxFormat = true);
            view._smallEventIcon = ui.EventIcon(panel, "Icon", 96, new(-392, 78));

            // The recess reports the height left for the list, which the scroll view needs next.
            SceneObject recess = ui.ListRecess(panel, top: 22, out float height);
            view._scrollView =
                TeamEventLeaderboardScrollView.Build<TeamCoopEventLeaderboardStandardItemView>(ui, recess, "Members", height);
            // Both buttons are placed at the foot, and the presenter keeps just one of them
            // active.
            view._continueButton = ui.FootButton(panel, "Continue", "TEAM_COOP_BUTTON_CONTINUE");
            view._claimButton = ui.FootButton(panel, "Claim", "CLAIMREWARD_CLAIM_BUTTON");
        },
        at: TeamEventLook.PanelPlace);

    private static void AddHeader(UiBuilder ui, TeamCoopMainPresenter view, SceneObject panel)
    {
        const float y = TeamEventLook.HeaderHeight;
        view._infoButton = ui.IconButton(panel, "Info", "info", 88, new(-392, y));
        view._clockCountdownText = ui.Countdown(panel, "Time", at: new(-204, y));
        // Rich text is off, so tags in a team name are not interpreted, and a name that is too
        // long ends in an ellipsis.
        view._teamNameText =
            ui.Value(panel, "TeamName", "", TextStyle.Name, new(390, 60), new(136, y), TextAlignment.MiddleRight);
        (view._teamNameText.IsRich, view._teamNameText.Overflow) = (false, TextOverflow.Ellipsis);
        // It overlaps the team name's place, so the presenter shows one or the other.
        view._nudgeButton = ui.Button(panel, "Nudge", "TEAM_COOP_NUDGE", new(340, 88), new(156, y), ButtonKind.Secondary, "horn");
        view._teamLogoView = TeamLogoView.BuildButton(ui, panel, "Team", 92, new(390, y));
    }

    private static void AddScene(UiBuilder ui, TeamCoopMainPresenter view, SceneObject panel)
    {
        view._carBackgroundImage = ui.EventPicture(panel, "Scene", s_sceneSize, new Vector2(0, 400));
        // The road, track, chests and result text are children of the picture, so their positions
        // are relative to it.
        SceneObject scene = view._carBackgroundImage.SceneObject;
        view._carAnimationView = ui.Object(scene, "Road").Add<CarAnimationView>();

        // One step per milestone, from 0; the arrays below keep this order, which is how an index
        // finds its chest and bar.
        IEnumerable<int> steps = Enumerable.Range(0, TeamCoopEvent.MilestoneCount);
        SceneObject track = ui.Object(scene, "Track");
        view._verticalProgressBar = track.Add<TeamCoopVerticalProgressBar>(
            added => added._milestoneProgressBars = [.. steps.Select(step => AddUprightBar(ui, track, step))]);
        // The chest gets its number from 1, while its place in the array stays counted from 0.
        view._milestoneChestViews =
            [.. steps.Select(step => MilestoneChestView.Build(ui, scene, step + 1, new(TrackX, ChestHeight(step))))];

        // The text below is a child of this plate, so switching the plate off hides both until the
        // event is finalized.
        view._finalizedTextGroupGo = ui.Piece(scene, "Result", "tooltip", new(680, 116), new(84, -196), scale: 0.7f).SceneObject;
        view._finalizedText =
            ui.Paragraph(view._finalizedTextGroupGo, "Text", "", TextStyle.Plate with { Size = 34 }, new(630, 96));
    }

    /// <summary>The bars run beside the chests, and each ends at the height of its own.</summary>
    private static ProgressBar AddUprightBar(UiBuilder ui, SceneObject track, int step)
    {
        // The middle lies half a step below the chest. For step 0 that is -104 - 76 = -180, so the
        // bar reaches from -256 to -104.
        var middle = new Vector2(TrackX + 88, ChestHeight(step) - (StepHeight / 2));
        ProgressBar bar = ui.Bar(track, $"Step{step + 1}", StepHeight, middle, height: 38);
        // The bar is built lying down with StepHeight as its length; the quarter turn makes that
        // its height and the 38 its width.
        bar.Transform.LocalAngle = 90;
        return bar;
    }

    /// <summary>
    /// Steps 0, 1 and 2 give -104, 48 and 200.
    /// </summary>
    private static float ChestHeight(int step) => TrackFoot + ((step + 1) * StepHeight);
}
