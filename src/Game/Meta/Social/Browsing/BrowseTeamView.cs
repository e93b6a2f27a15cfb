using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>What a player without a team sees: suggestions, the search and the form for founding. It keeps its tab.</summary>
public sealed class BrowseTeamView : QzvComponent
{
    [Authored]
    private TabButton[] _tabButtons = null!;

    [Authored]
    private SceneObject[] _pages = null!;

    [Authored]
    private TeamListView _joinTeamView = null!;

    [Authored]
    private SearchTeamView _searchTeamView = null!;

    [Authored]
    private CreateTeamView _createTeamView = null!;

    private MembershipHandlers _handlers = null!;
    private List<TeamPublicInfo> _teams = [];
    private NoTeamTabs _currentTab;

    public enum NoTeamTabs
    {
        Join = 0,
        Search = 1,
        Create = 2,
    }

    public void Show()
    {
        SceneObject.SetActive(true);
        SelectTab(_currentTab, force: true);
    }

    public void Hide()
    {
        if (SceneObject.ActiveSelf && ConnectivityStatusManager.ConnectivityReachable)
            _handlers.PrefetchTeams();

        SceneObject.SetActive(false);
    }

    public void RemoveTeamFromCachedList(string? teamUid) => _teams.RemoveAll(team => team.Id == teamUid);

    public void SelectTab(NoTeamTabs tab, bool force)
    {
        if (!force && tab == _currentTab)
            return;

        _currentTab = tab;
        for (int i = 0; i < _pages.Length; i++)
        {
            _pages[i].SetActive(i == (int)tab);
            _tabButtons[i].Select(i == (int)tab);
        }

        if (tab == NoTeamTabs.Create)
            _createTeamView.Setup(_handlers);
        else if (tab == NoTeamTabs.Search)
            _searchTeamView.Setup(_handlers);
        else if (_teams.Count > 0)
            ListTeams(_teams);
        else
            _handlers.BrowseTeams(_joinTeamView.StartLoading, ListTeams);
    }

    internal static BrowseTeamView Build(UiBuilder ui, SceneObject panel)
    {
        SceneObject root = ui.Object(panel, "Browse");
        root.SetActive(false);
        ui.Ribbon(root, "TEAMS_TITLE");
        return root.Add<BrowseTeamView>(view =>
        {
            view._tabButtons =
                [Tab("JoinTab", "TEAM_JOIN", -1), Tab("SearchTab", "TEAM_TAB_SEARCH", 0), Tab("CreateTab", "TEAM_CREATE", 1)];
            view._pages = [ui.Object(root, "JoinPage"), ui.Object(root, "SearchPage"), ui.Object(root, "CreatePage")];
            view._joinTeamView = TeamListView.Build(ui, view._pages[0], 1220, -98);
            view._searchTeamView = SearchTeamView.Build(ui, view._pages[1]);
            view._createTeamView = CreateTeamView.Build(ui, view._pages[2]);
        });

        TabButton Tab(string name, string textId, int place) =>
            TabButton.Build(ui, root, name, textId, new(284, 104), new(place * 304, 596));
    }

    /// <param name="suggestions">The service's list, which it keeps up to date.</param>
    internal void Setup(MembershipHandlers handlers, List<TeamPublicInfo> suggestions)
    {
        (_handlers, _teams) = (handlers, suggestions);
        foreach (NoTeamTabs tab in Enum.GetValues<NoTeamTabs>())
            _tabButtons[(int)tab].ReplaceOnClick(() => SelectTab(tab, force: false));
    }

    private void ListTeams(List<TeamPublicInfo> teams) => _joinTeamView.SetupTeams(teams, _handlers.ShowTeamInfo);
}
