using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>
/// The view for a player without a team: suggestions, the search and the form for a new team. It keeps its tab.
/// </summary>
public sealed class BrowseTeamView : QzvComponent
{
    [Authored]
    private TabButton[] _tabButtons = null!;

    [Authored]
    private JoinTeamView _joinTeamView = null!;

    [Authored]
    private SearchTeamView _searchTeamView = null!;

    [Authored]
    private CreateTeamView _createTeamView = null!;

    private MembershipHandlers _handlers = null!;
    private List<TeamPublicInfo> _teams = [];

    /// <summary>False while the shown suggestions stay as they are, so that they don't change between two tabs.</summary>
    private bool _refreshJoinTeamView = true;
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
        _refreshJoinTeamView = true;
        SelectTab(_currentTab, force: true);
    }

    /// <summary>Also fetches fresh suggestions for the next time.</summary>
    public void Hide()
    {
        if (SceneObject.ActiveSelf && ConnectivityStatusManager.ConnectivityReachable)
            _handlers.PrefetchTeams(RefreshTeamsList);
        SceneObject.SetActive(false);
    }

    /// <summary>Fetches the suggestions that the player is waiting for, once the backend can be asked.</summary>
    public void OnConnectionChanged()
    {
        if (_currentTab == NoTeamTabs.Join && _teams.Count == 0 && _handlers.CanAskBackend)
            FetchAndSetupTeams();
    }

    public void RemoveTeamFromCachedList(string? teamUid) => _teams.RemoveAll(team => team.Id == teamUid);

    public void SelectTab(NoTeamTabs tab, bool force)
    {
        if (!force && tab == _currentTab)
            return;

        NoTeamBaseTabView[] views = [_joinTeamView, _searchTeamView, _createTeamView];
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)tab, (uint)views.Length, nameof(tab));
        _currentTab = tab;
        foreach ((int index, NoTeamBaseTabView view) in views.Index())
        {
            view.Hide();
            _tabButtons[index].Select(index == (int)tab);
        }

        views[(int)tab].Show();
        if (tab != NoTeamTabs.Join || !_refreshJoinTeamView)
            return;

        if (_teams.Count > 0)
            SetupTeamsView();
        else if (_handlers.CanAskBackend)
            FetchAndSetupTeams();
        else
            _joinTeamView.StartLoading();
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
            view._joinTeamView = JoinTeamView.Build(ui, ui.Object(root, "JoinPage"));
            view._searchTeamView = SearchTeamView.Build(ui, ui.Object(root, "SearchPage"));
            view._createTeamView = CreateTeamView.Build(ui, ui.Object(root, "CreatePage"));
        });

        TabButton Tab(string name, string textId, int place) =>
            TabButton.Build(ui, root, name, textId, new(284, 104), new(place * 304, 596));
    }

    internal void Setup(MembershipHandlers handlers, List<TeamPublicInfo> suggestions)
    {
        _handlers = handlers;
        _searchTeamView.Setup(handlers);
        _createTeamView.Setup(handlers);
        RefreshTeamsList(suggestions);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (NoTeamTabs tab in Enum.GetValues<NoTeamTabs>())
            _tabButtons[(int)tab].ReplaceOnClick(() => SelectTab(tab, force: false));
    }

    /// <summary>An empty list, which is also what a failed fetch gives, keeps the suggestions as they are.</summary>
    private void RefreshTeamsList(List<TeamPublicInfo> teams)
    {
        if (teams.Count > 0)
            _teams = [.. teams];
    }

    /// <summary>The fetched list then stays as it is while the player switches tabs.</summary>
    private void FetchAndSetupTeams() => _handlers.BrowseTeamsHandler(
        onStart: () =>
        {
            _refreshJoinTeamView = false;
            _joinTeamView.StartLoading();
        },
        onResult: teams =>
        {
            _refreshJoinTeamView = teams.Count == 0;
            RefreshTeamsList(teams);
            SetupTeamsView();
        });

    private void SetupTeamsView() => _joinTeamView.SetupTeams(_teams, _handlers.ShowTeamInfoHandler);
}
