/*
 * Builds the leaderboard modal and hands its parts to the fields of LeaderboardViewPresenter,
 * which later fills them with scores. Build runs three steps on the panel: the list with its
 * placeholders, the podium banner, then the tabs with their badges. The list, the banner and the
 * sub tabs share the same space through fixed coordinates, so moving one of them means checking
 * the other two.
 */
using System.Numerics;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Meta.Leaderboards.Views;

[Template("LeaderboardModal")]
internal static class LeaderboardModalTemplate
{
    private const float RowHeight = 140;
    private const float ListWidth = 880;
    private const float ListHeight = 1160;
    private const float ListY = -140;
    private const float BannerHeight = 440;

    /// <summary>How much of the list the weekly banner takes.</summary>
    private const float BannerOverlap = 338;

    /// <summary>The middle of the top of each step of the podium, from the first place.</summary>
    private static readonly Vector2[] s_steps = [new(0, -30), new(-286, -66), new(286, -78)];

    public static SceneObject Build(UiBuilder ui) => ui.Modal<LeaderboardViewPresenter>(
        "HUD_RANKS",
        TeamLook.PanelSize,
        (view, panel) =>
        {
            AddList(ui, view, panel);
            AddBanner(ui, view, panel);
            AddTabs(ui, view, panel);
        },
        at: TeamLook.PanelPlace);

    private static void AddTabs(UiBuilder ui, LeaderboardViewPresenter view, SceneObject panel)
    {
        // Tabs 284 wide stand 300 apart, which leaves 16 between them; the sub tabs, 300 wide at
        // -158 and 158, keep the same gap.
        var tab = new Vector2(284, 104);
        (view._weeklyTab, view._weeklyNotifier) = AddTab(ui, panel, "Weekly", "LEADERBOARD_WEEKLY", tab, new(-300, 618));
        (view._playersTab, view._playersNotifier) = AddTab(ui, panel, "Players", "LEADERBOARD_PLAYERS", tab, new(0, 618));
        (view._teamsTab, view._teamsNotifier) = AddTab(ui, panel, "Teams", "LEADERBOARD_TEAMS", tab, new(300, 618));

        var subTab = new Vector2(300, 84);
        // Both sub tabs hang from one holder, so the presenter can hide them together when the
        // weekly board takes their space for the banner.
        SceneObject row = view._subTabsHolder = ui.Object(panel, "SubTabs", new(ListWidth, subTab.Y), new(0, 506));
        (view._worldTab, view._worldNotifier) = AddTab(ui, row, "World", "LEADERBOARD_WORLD", subTab, new(-158, 0));
        (view._countryTab, view._countryNotifier) = AddTab(ui, row, "Country", "LEADERBOARD_COUNTRY", subTab, new(158, 0));
    }

    private static (TabButton, NotifierWidget) AddTab(
        UiBuilder ui, SceneObject parent, string name, string textId, Vector2 size, Vector2 at)
    {
        var tab = TabButton.Build(ui, parent, name + "Tab", textId, size, at);
        // The dot sits just inside the top right corner: half the tab's size less a margin, so a
        // tab of 284 by 104 gets it at (126, 42) from its centre.
        return (tab, ui.Notifier(tab.SceneObject, at: (size / 2) - new Vector2(16, 10), size: 44, isDot: true));
    }

    private static void AddList(UiBuilder ui, LeaderboardViewPresenter view, SceneObject panel)
    {
        SceneObject recess = ui.Recess(panel, "Standings", new(TeamLook.RecessWidth, ListHeight + 16), new(0, ListY)).SceneObject;
        LoopScroll list = view._loopScrollList = ui.LoopList(recess, "List", new(ListWidth, ListHeight), new(0, -ListHeight / 2));
        ((UiRect)list.Transform).Pivot = new Vector2(0.5f, 0);
        ((UiRect)list.Transform).AnchoredPosition = new Vector2(0, -ListHeight / 2);
        // With the pivot on the bottom edge, a change of height moves only the top. The weekly
        // height is 1160 - 338 = 822, which lowers the top from 440 to 102 on the panel, just
        // under the banner's lower edge at 328 - 220 = 108.
        view._scrollSizeDeltaWithSubTabs = new Vector2(ListWidth, ListHeight);
        view._scrollSizeDeltaWithoutSubTabs = new Vector2(ListWidth, ListHeight - BannerOverlap);
        view._loopScrollListAnimator = list.SceneObject.Get<LoopScrollAnimaionController>()!;
        view._playerItemTemplate = ui.ListRow<RankUiItem>(list, "PlayerRow", RowHeight, (row, card) => row.BuildRow(ui, card));
        view._teamItemTemplate = ui.ListRow<TeamLeaderboardItem>(list, "TeamRow", RowHeight, (row, card) => row.Build(ui, card));
        // Uses the player template, so it has to come after the templates are built; the presenter
        // swaps in the team template when a team board is shown.
        view._loopScrollSnapItem = ui.PinnedRow(list, view._playerItemTemplate);
        view._floatingTextAnchor = recess.Transform;

        view._spinner = ui.Spinner(recess);
        view._emptyHint = AddPlaceholder(ui, recess, "Empty", "trophy", "LEADERBOARD_EMPTY");
        SceneObject offline = AddPlaceholder(ui, recess, "NoConnection", "mate", "OFFLINE_CONNECTION_PROBLEM");
        view._noConnectionView = recess.Add<NoConnectionView>(placeholder => placeholder._rootHolder = [offline]);
    }

    private static SceneObject AddPlaceholder(UiBuilder ui, SceneObject recess, string name, string picture, string textId)
    {
        SceneObject placeholder = ui.Object(recess, name, Vector2.Zero, new(0, -120));
        ui.Icon(placeholder, "Picture", picture, 280, new(0, 110));
        ui.Paragraph(placeholder, "Text", textId, TextStyle.Lead, new(700, 140), new(0, -130));
        // Starts hidden, since the presenter decides on each refresh which placeholder applies.
        placeholder.SetActive(false);
        return placeholder;
    }

    private static void AddBanner(UiBuilder ui, LeaderboardViewPresenter view, SceneObject panel)
    {
        var size = new Vector2(TeamLook.RecessWidth + 8, BannerHeight);
        SceneObject banner = ui.Image(panel, "Podium", LookPictures.Find("weekly-podium"), size, new(0, 328)).SceneObject;
        view._weeklyTop3Banner = banner;
        // The presenter gives score i to item i, so the steps must stay in order of place, and
        // their number must match the presenter's BannerPlaces.
        view._topBanners = [.. s_steps.Select((at, index) => RankUiItem.BuildOnPodium(ui, banner, $"Place{index + 1}", at))];
        view._weeklyCountdownText = ui.Countdown(banner, "TimeLeft", 250, new(-300, 166));
        // Stays hidden until SetupTimerView knows whether the week is still running.
        view._weeklyCountdownText.SceneObject.SetActive(false);
        WeeklyLeaderboardMultiplierSticker.Build(ui, banner, new(368, 160));
    }
}
