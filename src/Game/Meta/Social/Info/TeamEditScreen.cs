/*
 * Shows the team form filled with a team's present values and hands the edited content to a
 * callback on save. Build makes the form and the button, OnCreated connects the button, and Setup
 * brings the team and the callback for each use.
 */
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Info;

/// <summary>Lets the owner or an admin change the team.</summary>
public sealed class TeamEditScreen : TeamSheet
{
    [Authored]
    private TeamDataView _teamDataView = null!;

    [Authored]
    private UiButton _saveButton = null!;

    private Action<TeamCreationData, Transform>? _saveCallback;

    internal static TeamEditScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<TeamEditScreen>(root, "TEAM_EDIT", new(984, 1360), (screen, panel) =>
        {
            screen._teamDataView = TeamDataView.Build(ui, ui.Object(panel, "Form", new(984, 1200), new(0, 50)));
            screen._saveButton = ui.MainButton(panel, "Save", "TEAM_SAVE", at: new(0, -530));
        });

    /// <param name="saveCallback">Receives the form's content and the save button.</param>
    internal void Setup(TeamPublicInfo team, MembershipHandlers handlers, Action<TeamCreationData, Transform> saveCallback)
    {
        // Replaces the callback of an earlier Setup, so a reused screen reports to its latest
        // caller.
        _saveCallback = saveCallback;
        _teamDataView.SetFields(team, handlers);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _saveButton.ReplaceOnClick(SaveButtonHandler);
    }

    /// <summary>
    /// Without valid data from the form the tap ends here. The method doesn't hide the screen in
    /// either case.
    /// </summary>
    private void SaveButtonHandler()
    {
        if (_teamDataView.TryValidate() is { } data)
            _saveCallback?.Invoke(data, _saveButton.Transform);
    }
}
