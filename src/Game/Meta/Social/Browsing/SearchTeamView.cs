using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>Finds teams by their name.</summary>
public sealed class SearchTeamView : QzvComponent
{
    [Authored]
    private UiInputField _searchInputField = null!;

    [Authored]
    private UiButton _searchClearButton = null!;

    [Authored]
    private UiButton _searchButton = null!;

    [Authored]
    private TeamListView _results = null!;

    internal static SearchTeamView Build(UiBuilder ui, SceneObject page) => page.Add<SearchTeamView>(view =>
    {
        view._searchInputField = ui.Field(page, "Query", "TEAM_NAME", new(540, 108), new(-178, 448));
        view._searchClearButton = ui.IconButton(page, "Clear", "close", 72, new(140, 448));
        view._searchButton = ui.Button(page, "Find", "TEAM_TAB_SEARCH", new(256, 108), new(320, 448));
        view._results = TeamListView.Build(ui, page, 1080, -168);
    });

    internal void Setup(MembershipHandlers handlers)
    {
        _searchClearButton.ReplaceOnClick(() => _searchInputField.Text = "");
        _searchButton.ReplaceOnClick(() => Search(handlers));
        _searchInputField.Submitted.Clear();
        _searchInputField.Submitted.Add(_ => Search(handlers));
    }

    private void Search(MembershipHandlers handlers)
    {
        if (_searchInputField.Text.Trim() is { Length: > 0 } query)
            handlers.SearchTeams(query, _results.StartLoading, teams => _results.SetupTeams(teams, handlers.ShowTeamInfo));
        else
            _searchInputField.Focus();
    }
}
