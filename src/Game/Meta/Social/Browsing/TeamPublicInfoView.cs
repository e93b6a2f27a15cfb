/*
 * Fills one row with a team's name, member count, activity and logo, and hands the team to a
 * callback when the row is clicked. Build lays out the row and sets the fields, which Setup then
 * fills.
 */
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>One team in a list of teams.</summary>
public sealed class TeamPublicInfoView : QzvComponent
{
    [Authored]
    private UiText _teamNameText = null!;

    [Authored]
    private UiText _teamMembersText = null!;

    [Authored]
    private LocalizedTextPro _activityText = null!;

    [Authored]
    private TeamLogoView _teamLogoView = null!;

    public void Setup(TeamPublicInfo team, Action<TeamPublicInfo> onClick)
    {
        SceneObject.Name = team.Name;
        // Replaces the handler instead of adding one, so a row that is set up twice reports only
        // the latest team.
        SceneObject.Get<UiButton>().ReplaceOnClick(() => onClick(team));
        _teamNameText.Text = team.Name;
        // 12 members with a limit of 50 read "12/50".
        _teamMembersText.Text = $"{team.MembersNumber}/{team.MembersLimit}";
        _activityText.SetTextId(team.GetActivityTextId());
        _teamLogoView.Setup(team.Thumbnail);
    }

    internal static TeamPublicInfoView Build(UiBuilder ui, SceneObject parent)
    {
        SceneObject row = ui.RowTemplate(parent, "TeamRow", 144);
        ui.Icon(row, "MembersIcon", "team", 68, new(232, 6));
        // The view sits on the row itself, where Setup looks for a UiButton, so the row template
        // has to bring one.
        return row.Add<TeamPublicInfoView>(view =>
        {
            view._teamLogoView = TeamLogoView.Build(ui, row, 108, new(-346, 4));
            view._teamNameText = ui.PlayerText(row, "Name", TeamLook.Title with { Size = 44 }, 460, new(-44, 28));
            view._activityText = ui.PlayerText(row, "Activity", TextStyle.Small, 460, new(-44, -24)).Localized();
            view._teamMembersText = ui.Value(row, "Members", "", TextStyle.Amount with { Size = 40 }, new(130, 60), new(338, 4));
        });
    }
}
