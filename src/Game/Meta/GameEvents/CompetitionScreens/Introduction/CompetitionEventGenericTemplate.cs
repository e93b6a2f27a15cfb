/*
 * Lays out the modal that introduces a competition and hands its parts to the presenter's fields.
 * The body holds a picture with the event's figure on top, two paragraphs below it and a recess at
 * the bottom. The recess contains two alternative holders, one for the qualification and one for
 * the leagues, built over the same area. Texts and sprites that depend on the event start empty
 * here.
 */
using System.Numerics;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Levels.Screens;
using Tilewind.Meta.Collection;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

[Template("CompetitionEventGenericModal")]
internal static class CompetitionEventGenericTemplate
{
    private const float BarWidth = 720;
    private const float FootHeight = 188;

    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<CompetitionEventGenericViewPresenter>("GE_LEAGUE_TITLE", new(960, 1420), (view, panel) =>
        {
            view._nameText = LookModals.TitleOf(panel);
            // Relies on the backdrop being the first child of the modal's root; an object put
            // before it would get the tap instead.
            view._backgroundButton = view.SceneObject.Transform.Children[0].SceneObject.Tappable();
            PanelFoot foot = ui.PanelWithFoot(panel, FootHeight, out SceneObject body);
            AddPicture(ui, view, body);
            view._descriptionText = ui.Paragraph(body, "Description", "", TextStyle.Heading, new(820, 110), new(0, 130));
            TextStyle details = TextStyle.Label with { Size = 34 };
            view._longText = ui.Paragraph(body, "Details", "", details, new(820, 130), new(0, 10)).Localized();

            SceneObject recess = ui.Recess(body, "Progress", new(832, 380), new(0, -260)).SceneObject;
            // Each call builds its holder and returns that holder's score icon, so the array keeps
            // the qualification icon first and the league icon second.
            view._scoreIcons = [AddQualification(ui, view, recess), AddLeagues(ui, view, recess)];
            // Shares its place with the collect button below, so the two overlap if both are
            // active.
            view._goButton = ui.MainButton(foot.SceneObject, "Play", "COMPETITION_PLAY", at: new(0, -566));
            view._collectButton = ui.MainButton(foot.SceneObject, "Collect", "DAILY_EVENT_CLAIM", at: new(0, -566));
            foot._parts = [view._goButton.SceneObject, view._collectButton.SceneObject];
            // The outline is the panel's own image and the background is that of the recess, so
            // both must exist by now. The gradient is added to the recess here.
            view._eventPaletteApplier = panel.Add<CompetitionEventGenericModalPaletteApplier>(applier =>
            {
                applier._titleTexts = [view._descriptionText];
                applier._frameOutlineImages = [panel.Get<UiImage>()];
                applier._frameBackgroundImages = [recess.Get<UiImage>()];
                applier._frameBackgroundGradients = [recess.Add<UiGradient>()];
            });
        });

    private static void AddPicture(UiBuilder ui, CompetitionEventGenericViewPresenter view, SceneObject body)
    {
        // The objects added below are children of this picture, so their positions count from its
        // centre.
        UiImage background = ui.EventPicture(body, "Picture", new(832, 400), new(0, 404));
        SceneObject picture = background.SceneObject;
        view._eventView = picture.Add<CompetitionEventView>(added =>
        {
            added._backgroundImage = background;
            added._composition = ui.Object(picture, "Figure", new(300, 322), new(-170, -26)).Add<GameEventReplaceableGo>();
        });
        view._eventIcon = ui.EventIcon(picture, "Icon", 290, new(130, 10));
        view._countdownText = ui.Countdown(picture, "TimeLeft", 250, new(130, -156));
        view._rewardInfoButton = ui.IconButton(picture, "Info", "info", 96, new(-356, 140));
        view._leagueRewardButton = ui.RoundButton(picture, "Prizes", "gift", 104, new(348, 132));

        // Has no size of its own and serves as an anchor, so the icon and title move and hide
        // together.
        SceneObject prize = view._topRewardHolder = ui.Object(picture, "TopReward", Vector2.Zero, new(336, -70));
        view._topRewardImage = ui.EventIcon(prize, "Icon", 120);
        view._topRewardTitle =
            ui.Label(prize, "Title", "", TextStyle.Tip with { Size = 28 }, new(150, 60), new(0, -84)).Localized();
        // Stays hidden until it is activated.
        prize.SetActive(false);
    }

    /// <summary>Returns the icon of the score.</summary>
    private static UiImage AddQualification(UiBuilder ui, CompetitionEventGenericViewPresenter view, SceneObject recess)
    {
        SceneObject holder = view._qualificationHolder = ui.Object(recess, "Qualification");
        // The bar is 680 wide, so its left end is at -340 from its centre, which is where the
        // score icon is placed.
        view._qualificationBar = ui.Bar(holder, "Bar", BarWidth - 40, new(20, 116), 72);
        SceneObject bar = view._qualificationBar.SceneObject;
        // The right-aligned score ends at x -6 and the left-aligned target starts at -4, so the
        // two meet near the middle of the bar however many digits they have.
        view._qualificationScore = ui.Value(
                bar, "Score", "", TextStyle.Counter, new(120, 64), new(-66, 1), TextAlignment.MiddleRight)
            .SceneObject.Add<AnimatableNumberText>();
        view._targetScoreText =
            ui.Value(bar, "Target", "", TextStyle.Counter, new(120, 64), new(56, 1), TextAlignment.MiddleLeft);
        view._fillEffect = ui.Burst(bar, "Filled", speed: 800);
        ui.Label(holder, "RewardTitle", "COMPETITION_ENTRY_REWARD", TextStyle.Name, new(760, 52), new(0, 32));
        view._qualificationReward = ui.Rewards(holder, "Reward", new(760, 170), new(0, -86), iconSize: 112);
        return ui.EventIcon(bar, "ScoreIcon", 112, new(-340, 2));
    }

    /// <summary>Returns the icon of the score.</summary>
    private static UiImage AddLeagues(UiBuilder ui, CompetitionEventGenericViewPresenter view, SceneObject recess)
    {
        // Each badge stands at the start of its third of the bar, and a cup at the end.
        const float width = 660;
        SceneObject holder = view._leagueHolder = ui.Object(recess, "Leagues");
        // Has the same size and place as the league bar and is added first, so it lies underneath
        // and shows where its fill reaches further.
        view._forecastBar = ui.Bar(holder, "Forecast", width, new(0, 86), 48);
        view._forecastBar._fillImage?.Alpha = 0.45f;
        view._leagueBar = ui.Bar(holder, "Bar", width, new(0, 86), 48);
        // The upper bar's own image would cover the forecast, so it is turned off and the fill is
        // left.
        view._leagueBar.SceneObject.Get<UiImage>()?.Enabled = false;
        // The position comes from the numeric value of the league: 0 gives x -330, 1 gives -110
        // and 2 gives 110, with the cup at 330. Changing those values or adding a league means
        // changing the division by 3 as well.
        view._leagueIcons =
        [
            .. Enum.GetValues<League>().Select(
                league => ui.EventIcon(holder, $"{league}", 136, new(((int)league * width / 3) - (width / 2), 86))),
        ];
        ui.Icon(holder, "Goal", "trophy", 116, new(width / 2, 90));
        view._leagueNameText = ui.Value(
            holder, "League", "", TeamLook.Title with { Size = 46 }, new(520, 64), new(-120, -34), TextAlignment.MiddleLeft);
        // The box is 130 wide around x 320 and so starts at 255, just right of the 72 wide score
        // icon, which ends at 248.
        view._leagueScore = ui.Value(
                holder, "Score", "", TextStyle.Amount with { Size = 46 }, new(130, 64), new(320, -34), TextAlignment.MiddleLeft)
            .SceneObject.Add<AnimatableNumberText>();
        view._bottomDescriptionText = ui.Paragraph(holder, "GoalText", "", TextStyle.Name, new(760, 100), new(0, -124));
        return ui.EventIcon(holder, "ScoreIcon", 72, new(212, -34));
    }
}
