/*
 * Builds the battle modal in code and assigns the parts to the presenter's fields as they are
 * made. Build lays out the header, tabs, lists and foot buttons, and calls AddBanners for the
 * running and the result banner. Several parts are made in pairs for the same place, and the
 * presenter's ShowLayout and ShowList decide which one is visible.
 */
using System.Numerics;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.TeamEvents.Lists;
using Tilewind.Meta.TeamEvents.Screens;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.TeamEvents.Battle;

[Template("TeamVsTeamEventMainModal")]
internal static class TeamVsTeamMainTemplate
{
    private static readonly Vector2 s_bannerSize = new(896, 320);
    /// <summary>
    /// Shared by both banners, so the result replaces the running picture without moving anything
    /// else.
    /// </summary>
    private static readonly Vector2 s_bannerPlace = new(0, 506);
    private static readonly Vector2 s_tabSize = new(436, 104);

    public static SceneObject Build(UiBuilder ui) => ui.Modal<TeamVsTeamMainPresenter>(
        "TEAM_EVENT_TUGOFWAR_NAME",
        TeamEventLook.PanelSize,
        (view, panel) =>
        {
            view._headerText = LookModals.TitleOf(panel);
            view._infoButton = ui.IconButton(panel, "Info", "info", 88, new(-392, TeamEventLook.HeaderHeight));
            view._clockCountdownText = ui.Countdown(panel, "Time", at: new(0, TeamEventLook.HeaderHeight));
            view._gameIcon = ui.EventIcon(panel, "Icon", 84, new(392, TeamEventLook.HeaderHeight));
            AddBanners(ui, view, panel);

            // The tab centres lie 456 apart and each tab is 436 wide, which leaves a gap of 20; a
            // wider tab needs larger offsets.
            view._battleTab = TabButton.Build(ui, panel, "BattleTab", "TEAMVSTEAM_TAB_BATTLE", s_tabSize, new(-228, 276));
            view._myTeamTab = TabButton.Build(ui, panel, "MyTeamTab", "TEAMVSTEAM_TAB_MY_TEAM", s_tabSize, new(228, 276));
            // Both lists fill this one recess and take the height it reports, so a change of top
            // resizes them together.
            SceneObject recess = ui.ListRecess(panel, top: 208, out float height);
            view._teamScrollView =
                TeamEventLeaderboardScrollView.Build<TeamVsTeamEventTeamLeaderboardStandardItemView>(ui, recess, "Teams", height);
            view._scrollView = TeamEventLeaderboardScrollView.Build<TeamVsTeamEventPlayerLeaderboardStandardItemView>(
                ui, recess, "Members", height);

            view._continueButton = ui.FootButton(panel, "Continue", "TEAM_COOP_BUTTON_CONTINUE");
            // The label is only a start value: SetupStates sets the claim or the continue text
            // through _finalButtonState, which is why the label is kept along with the button.
            LookButton claim = ui.FootButton(panel, "Claim", "CLAIMREWARD_CLAIM_BUTTON");
            (view._multiUseButton, view._finalButtonState) = (claim, claim.Label!.Localized());
        },
        at: TeamEventLook.PanelPlace);

    private static void AddBanners(UiBuilder ui, TeamVsTeamMainPresenter view, SceneObject panel)
    {
        SceneObject running = view._normalState = ui.Object(panel, "Running", s_bannerSize, s_bannerPlace);
        view._defaultStateImage = EventArt.EventPicture(ui, running, "Background", s_bannerSize);
        view._eventPictureRenderer = EventLook.EventPicture(ui, running, "Picture");

        SceneObject result = view._finishedState = ui.Object(panel, "Result", s_bannerSize, s_bannerPlace);
        view._finishedStateImage = EventArt.EventPicture(ui, result, "Background", s_bannerSize);
        ui.Label(result, "PlaceTitle", "TEAMVSTEAM_YOUR_PLACE", TextStyle.Tip, new(320, 64), new(-276, 84));
        // Stays empty until SetupStates writes the rank, such as "#2".
        view._rank = ui.Value(result, "Place", "", TextStyle.Gold with { Size = 128 }, new(320, 150), new(-276, -24));
        view._rewardInfo =
            ui.Rewards(result, "Prize", new(280, 240), new(280, 10), iconSize: 160, style: TextStyle.Gold with { Size = 60 });
        // Lies almost exactly over the prize, with centres at 284 and 280 and the same width of
        // 280, so the two must not be active together.
        view._noRewardState =
            ui.Paragraph(result, "NoPrize", "TEAMVSTEAM_NO_REWARD", TextStyle.Tip, new(280, 220), new(284, 10)).SceneObject;
    }
}
