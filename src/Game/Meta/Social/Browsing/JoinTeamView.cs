/*
 * Passes suggested teams, the action for a tap and the loading state on to a TeamListView; it
 * fetches nothing itself, so BrowseTeamView decides when they change.
 */
using Tilewind.Meta.Social.Teams;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>The tab that lists suggested teams.</summary>
public sealed class JoinTeamView : NoTeamBaseTabView
{
    [Authored]
    private TeamListView _list = null!;

    public void StartLoading() => _list.StartLoading();

    public void SetupTeams(List<TeamPublicInfo> teams, Action<TeamPublicInfo> onClick) => _list.SetupTeams(teams, onClick);

    internal static JoinTeamView Build(UiBuilder ui, SceneObject page) =>
        page.Add<JoinTeamView>(view => view._list = TeamListView.Build(ui, page, height: 1220, y: -98));
}
