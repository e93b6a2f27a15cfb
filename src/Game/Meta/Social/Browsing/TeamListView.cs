/*
 * Shows a scrolling list of teams in one of three states: a spinner while loading, a placeholder
 * when there are no teams, or one row per team. StartLoading and SetupTeams both begin with
 * ClearView, so neither depends on what the other left behind, and a second call of SetupTeams
 * replaces the rows instead of adding to them.
 */
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>A list of teams, which can be loading or empty.</summary>
public sealed class TeamListView : QzvComponent
{
    [Authored]
    private UiScrollView _list = null!;

    [Authored]
    private TeamPublicInfoView _rowTemplate = null!;

    [Authored]
    private SceneObject _spinner = null!;

    [Authored]
    private SceneObject _placeholder = null!;

    public void StartLoading()
    {
        ClearView();
        _spinner.SetActive(true);
    }

    public void SetupTeams(List<TeamPublicInfo> teams, Action<TeamPublicInfo> onClick)
    {
        ClearView();
        // For an empty list the loop below adds no row, so the placeholder is all that shows.
        _placeholder.SetActive(teams.Count == 0);
        foreach (TeamPublicInfo team in teams)
            Templates.Copy(_rowTemplate, _list.Content, active: true).Setup(team, onClick);
    }

    internal static TeamListView Build(UiBuilder ui, SceneObject page, float height, float y) => page.Add<TeamListView>(view =>
    {
        view._list = ui.RecessedList(page, "Teams", height, y);
        view._rowTemplate = TeamPublicInfoView.Build(ui, page);
        view._spinner = ui.Spinner(page);
        view._placeholder = ui.GuideNote(page, "Empty", "TEAM_SEARCH_EMPTY", out _);
        view._placeholder.SetActive(false);
    });

    private void ClearView()
    {
        _list.ClearRows();
        _spinner.SetActive(false);
        _placeholder.SetActive(false);
    }
}
