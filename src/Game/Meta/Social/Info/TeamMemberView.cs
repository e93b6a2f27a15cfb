/*
 * Shows a member's place, avatar, name, helps, score and rank mark in one row. Build makes a row
 * to be used as a template, and Setup fills a copy of it. A tap hands the view itself to the
 * callback, so the receiver gets both the member, through TeamMemberInfo, and the row's position,
 * which the speech bubble needs.
 */
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Social.Info;

/// <summary>One row in the list of a team's members.</summary>
public sealed class TeamMemberView : QzvComponent
{
    [Authored]
    private SceneObject _ownBackground = null!;

    [Authored]
    private RankBadgePosition _place = null!;

    [Authored]
    private AsyncAvatar _avatar = null!;

    [Authored]
    private UiText _nameText = null!;

    [Authored]
    private LocalizedTextPro _helpsText = null!;

    [Authored]
    private UiText _scoreText = null!;

    [Authored]
    private SceneObject _ownerMark = null!;

    [Authored]
    private SceneObject _adminMark = null!;

    /// <summary>
    /// Starts as an empty info rather than null, so it can be read before Setup. The speech bubble
    /// takes the member's uid and leader flag from here.
    /// </summary>
    public TeamMemberInfo TeamMemberInfo { get; private set; } = new();

    /// <param name="place">Counted from 1.</param>
    public void Setup(TeamMemberInfo member, int place, bool isLocal, Action<TeamMemberView> onClick, bool introAnimation)
    {
        TeamMemberInfo = member;
        _ownBackground.SetActive(isLocal);
        _place.SetPosition(place, capPosition: false, limit: 0);
        _avatar.Setup(new AvatarInfo(member.Avatar, member.Country));
        _nameText.Text = member.Name ?? "";
        _helpsText.SetTextId("TEAM_MEMBER_HELPS", [member.Helps]);
        _scoreText.Text = $"{member.Scores}";
        _ownerMark.SetActive(member.IsOwner);
        // Both marks sit at the same place, so an owner who also counts as a leader shows the
        // owner mark alone.
        _adminMark.SetActive(member.IsLeader && !member.IsOwner);
        // The handler is set on each copy and captures that copy, so a tap reports the row that
        // was touched. Replacing it means that a second Setup doesn't make one tap call twice.
        SceneObject.Get<UiButton>().ReplaceOnClick(() => onClick(this));
        if (introAnimation)
            PlayIntroAnimation();
    }

    internal static TeamMemberView Build(UiBuilder ui, SceneObject parent)
    {
        SceneObject row = ui.RowTemplate(parent, "Member", 132);
        return row.Add<TeamMemberView>(view =>
        {
            view._ownBackground = ui.Piece(row, "Own", "row-own").SceneObject;
            view._place = RankBadgePosition.Build(ui, row, new(-372, 4));
            view._avatar = ui.PlayerAvatar(row, "Avatar", 96, new(-272, 4));
            view._nameText = ui.PlayerText(row, "Name", TextStyle.Name, 270, new(-72, 26));
            // The localized component is kept instead of the plain text, because Setup fills in
            // the number of helps through a text id with an argument.
            view._helpsText = ui.PlayerText(row, "Helps", TextStyle.Small, 270, new(-72, -20)).Localized();
            // The parent of the returned caption is kept, here and for the admin mark, so that
            // switching it off hides the whole mark and not just its words.
            view._ownerMark = ui.Tag(row, "Owner", "TEAM_OWNER", 164, new(152, 4)).Transform.Parent!.SceneObject;
            view._adminMark = ui.Plate(row, "Admin", "TEAM_ADMIN", 164, new(152, 4)).Transform.Parent!.SceneObject;
            ui.Icon(row, "Trophy", "trophy", 60, new(282, 6));
            view._scoreText = ui.Value(row, "Score", "", TextStyle.Amount with { Size = 42 }, new(96, 60), new(362, 4));
        });
    }

    /// <summary>Lets the row enter after those above it, as in all lists of the game.</summary>
    private void PlayIntroAnimation() => SceneObject.Add<RowEntrance>();
}
