/*
 * Sends the typed name to SearchTeamHandler and lists the teams that come back. The search button
 * and submitting the field both end in SearchButtonHandler, which passes StartLoading and
 * UpdateTeams along as callbacks for the start and the result. Setup has to run before the first
 * search, since it supplies the handlers.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>Finds teams by their name.</summary>
public sealed class SearchTeamView : NoTeamBaseTabView
{
    [Authored]
    private UiInputField _searchInputField = null!;

    [Authored]
    private UiButton _searchClearButton = null!;

    [Authored]
    private UiButton _searchButton = null!;

    [Authored]
    private TeamListView _results = null!;

    /// <summary>Fills the list's place until the first search.</summary>
    [Authored]
    private SceneObject _invitation = null!;

    private MembershipHandlers _handlers = null!;

    internal static SearchTeamView Build(UiBuilder ui, SceneObject page) => page.Add<SearchTeamView>(view =>
    {
        view._searchInputField = ui.Field(page, "Query", "TEAM_NAME", new(540, 108), new(-178, 448));
        view._searchClearButton = ui.IconButton(page, "Clear", "close", 72, new(140, 448));
        view._searchButton = ui.Button(page, "Find", "TEAM_TAB_SEARCH", new(256, 108), new(320, 448));
        view._results = TeamListView.Build(ui, page, 1080, -168);
        view._invitation = ui.GuideNote(page, "Invitation", "TEAM_SEARCH_INVITATION", out _);
    });

    internal void Setup(MembershipHandlers handlers) => _handlers = handlers;

    protected override void InitWithContextInternal(IContext context)
    {
        _searchClearButton.ReplaceOnClick(SearchClearButtonHandler);
        _searchButton.ReplaceOnClick(SearchButtonHandler);
        _searchInputField.Submitted.Add(_ => SearchButtonHandler());
    }

    /// <summary>
    /// Empties only the field; the teams found before stay in the list.
    /// </summary>
    private void SearchClearButtonHandler() => _searchInputField.Text = "";

    private void SearchButtonHandler()
    {
        // Spaces around the name are dropped, so " owl " searches for "owl". A field with nothing
        // but spaces sends no request and gets the focus instead.
        if (_searchInputField.Text.Trim() is { Length: > 0 } query)
            _handlers.SearchTeamHandler(query, StartLoading, UpdateTeams);
        else
            _searchInputField.Focus();
    }

    private void StartLoading()
    {
        // Nothing here shows the invitation again, so after the first search its place belongs to
        // the list, even when the player leaves the tab and returns.
        _invitation.SetActive(false);
        _results.StartLoading();
    }

    private void UpdateTeams(List<TeamPublicInfo> teams) => _results.SetupTeams(teams, _handlers.ShowTeamInfoHandler);
}
