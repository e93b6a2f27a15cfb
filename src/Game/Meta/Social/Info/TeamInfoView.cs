/*
 * Fills a sheet with one team's facts, its member list and the buttons that fit the player's
 * standing. ShowTeamInfo is the way in: it keeps the team and the handlers in fields, which the
 * button handlers read when tapped, and then rebuilds the rows. A tap on a row goes through
 * CanManage to the speech bubble, whose choices come back as calls on the same handlers. Another
 * ShowTeamInfo while the sheet is shown counts as a refresh, which keeps the scroll position and
 * the open bubble.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Backend.Chat;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Meta.Social.Logos;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Info;

/// <summary>Shows one team with its members, and what the player can do about it.</summary>
public sealed class TeamInfoView : TeamSheet
{
    /// <summary>
    /// The name's Y above a description, and without one, where it drops by 52 into the free space.
    /// </summary>
    private const float NameHeight = 676;
    private const float NameHeightAlone = 624;

    /// <summary>
    /// Indexed by the number of the team's activity, so the order must follow that enum, and a
    /// value above 2 would throw.
    /// </summary>
    private static readonly Tint[] s_teamActivityTextColor = [Tint.Parse("D02C3C"), Tint.Parse("B86A10"), Tint.Parse("2E8F22")];

    [Authored]
    private TeamLogoView _teamLogoView = null!;

    [Authored]
    private UiText _nameText = null!;

    [Authored]
    private UiText _descriptionText = null!;

    [Authored]
    private UiText _membersText = null!;

    [Authored]
    private UiText _scoreText = null!;

    [Authored]
    private UiText _requiredLevelText = null!;

    [Authored]
    private UiText _ownerText = null!;

    [Authored]
    private UiText _teamActivityText = null!;

    [Authored]
    private UiText _teamTypeText = null!;

    [Authored]
    private UiButton _joinButton = null!;

    [Authored]
    private UiButton _leaveButton = null!;

    [Authored]
    private UiButton _editButton = null!;

    [Authored]
    private UiButton _resignButton = null!;

    [Authored]
    private UiScrollView _memberList = null!;

    [Authored]
    private TeamMemberView _rowTemplate = null!;

    [Authored]
    private TeamMemberContextSpeechBubble _bubble = null!;

    private IChatManager _chatManager = null!;
    private MembershipHandlers _handlers = null!;
    private TeamPublicInfo _teamPublicInfo = new();
    private bool _hasRequiredLevel;

    /// <summary>The player's entry in the shown team; null for another team.</summary>
    private TeamMemberData? _player;

    /// <summary>
    /// Whether the player closed the sheet is read before base.Hide runs, as it concerns the state
    /// in which hiding began. The handler comes last and is skipped when the sheet wasn't shown or
    /// wasn't closing.
    /// </summary>
    public override void Hide()
    {
        bool wasClosedByPlayer = IsShown && IsClosing;
        _bubble.Hide();
        base.Hide();
        if (wasClosedByPlayer)
            _handlers.CloseTeamInfoHandler();
    }

    internal static TeamInfoView Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<TeamInfoView>(root, null, TeamLook.PanelSize, (view, panel) =>
        {
            view._teamLogoView = TeamLogoView.Build(ui, panel, 170, new(-350, 620));
            view._nameText = ui.PlayerText(panel, "Name", TeamLook.Title, 640, new(80, NameHeight));
            view._descriptionText = ui.PlayerText(panel, "Description", TextStyle.Label, 660, new(90, 580));
            (view._descriptionText.Rect.SizeDelta, view._descriptionText.Wraps) = (new Vector2(660, 100), true);
            view._membersText = Fact("TEAM_MEMBERS", -1, 0);
            view._scoreText = Fact("TEAM_SCORE", 0, 0);
            view._requiredLevelText = Fact("TEAM_REQUIRED_LEVEL", 1, 0);
            view._ownerText = Fact("TEAM_OWNER", -1, 1);
            view._teamActivityText = Fact("TEAM_ACTIVITY", 0, 1);
            view._teamTypeText = Fact("TEAM_TYPE", 1, 1);
            view._memberList = ui.RecessedList(panel, "Members", 830, -141);
            view._rowTemplate = TeamMemberView.Build(ui, panel);
            // The row centres the buttons with gaps of 20. An owner with other members gets the
            // fullest set, Edit, Resign and Leave: 3 * 280 + 2 * 20 = 880 wide.
            SceneObject buttons = ui.Object(panel, "Buttons", new(TeamLook.RecessWidth, 130), new(0, -644));
            buttons.Add<UiRow>(static row => (row.Spacing, row.Alignment) = (20, Alignment.MiddleCenter));
            view._joinButton = Choice("Join", "TEAM_JOIN", 460, ButtonKind.Primary);
            view._editButton = Choice("Edit", "TEAM_EDIT", 280, ButtonKind.Secondary);
            view._resignButton = Choice("Resign", "RESIGN_CONFIRM", 280, ButtonKind.Secondary);
            view._leaveButton = Choice("Leave", "TEAMS_LEAVE_CONFIRM", 280, ButtonKind.Danger);
            view._bubble = TeamMemberContextSpeechBubble.Build(ui, panel);

            // Places a caption with its value 44 below it in a grid of three columns, -1 to 1. The
            // owner, at column -1 and row 1, has the caption at (-296, 366) and the value at
            // (-296, 322).
            UiText Fact(string captionId, int column, int row)
            {
                var at = new Vector2(column * 296, 478 - (row * 112));
                ui.Label(panel, "Caption", captionId, TextStyle.Small, new(280, 42), at);
                UiText value = ui.PlayerText(panel, captionId, TextStyle.Heading, 280, at - new Vector2(0, 44));
                value.Alignment = TextAlignment.MiddleCenter;
                return value;
            }

            UiButton Choice(string name, string textId, float width, ButtonKind kind)
            {
                UiButton button = ui.Button(buttons, name, textId, new(width, 120), kind: kind);
                button.SceneObject.KeepSize(width, 120);
                return button;
            }
        });

    internal void ShowTeamInfo(TeamPublicInfo team, bool isMember, bool hasRequiredLevel, MembershipHandlers handlers)
    {
        // Must be read before Show, or every call would look like a refresh and the rows would
        // lose their entrance.
        bool wasShown = IsShown;
        Show();
        LazyInit();
        (_teamPublicInfo, _hasRequiredLevel, _handlers) = (team, hasRequiredLevel, handlers);
        _teamLogoView.Setup(team.Thumbnail);
        (_nameText.Text, _descriptionText.Text) = (team.Name, team.Description);
        // A description of nothing but spaces counts as none. The height is set on each call,
        // because the same sheet shows teams with and without a description.
        float nameHeight = string.IsNullOrWhiteSpace(team.Description) ? NameHeightAlone : NameHeight;
        _nameText.Rect.AnchoredPosition = _nameText.Rect.AnchoredPosition with { Y = nameHeight };
        _membersText.Text = $"{team.MembersNumber}/{team.MembersLimit}";
        _scoreText.Text = $"{team.Scores}";
        _requiredLevelText.Text = $"{team.RequiredLevel}";
        _ownerText.Text = team.Members.Find(static member => member.IsOwner)?.Name ?? "";
        _teamActivityText.Localized().SetTextId(team.GetActivityTextId());
        _teamActivityText.Color = s_teamActivityTextColor[(int)team.Activity];
        _teamTypeText.Localized().SetTextId(team.GetTeamTypeTextId());

        // Stays null when the player isn't in the list, which hides Edit and Resign and lets
        // CanManage refuse every member. Join and Leave follow the caller's isMember instead.
        _player = team.Members.Find(member => _chatManager.IsLocalUser(member.Uid));
        ((UiImage)_joinButton.Face!).Sprite = LookPictures.Find(hasRequiredLevel ? "button-primary" : "button-disabled");
        // Below the required level the button only looks disabled. It still takes the tap, which
        // JoinButtonHandler answers with the level prompt.
        _joinButton.SceneObject.SetActive(!isMember);
        _leaveButton.SceneObject.SetActive(isMember);
        _editButton.SceneObject.SetActive(_player is { IsAdmin: true } or { IsOwner: true });
        // An owner who is the team's sole member can't resign, only leave.
        _resignButton.SceneObject.SetActive(_player is { IsOwner: true } && team.MembersNumber > 1);
        ShowMembers(isRefresh: wasShown);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _joinButton.ReplaceOnClick(JoinButtonHandler);
        _leaveButton.ReplaceOnClick(LeaveButtonHandler);
        _editButton.ReplaceOnClick(EditButtonHandler);
        _resignButton.ReplaceOnClick(ResignButtonHandler);
        // The lambdas read _handlers at the time of the tap, so this single setup follows the
        // handlers of the latest ShowTeamInfo. Passing the methods directly would bind them to
        // whatever the field holds at creation.
        _bubble.Setup(member => _handlers.AdminHandler(member), (member, banUser) => _handlers.KickHandler(member, banUser));
    }

    protected override void InitWithContextInternal(IContext context) => _chatManager = context.Resolve<IChatManager>();

    protected override void Close()
    {
        Context!.Resolve<IVibrationsWrapper>().PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
        base.Close();
    }

    /// <summary>
    /// Whether the player may manage a member. Admins manage plain members and the owner manages all; the owner and the player
    /// themselves are exempt.
    /// </summary>
    private static bool CanManage(TeamMemberData? player, TeamMemberInfo member) =>
        player is not null
            && player.Uid != member.Uid && !member.IsOwner && (player.IsOwner || (player.IsAdmin && !member.IsLeader));

    /// <summary>
    /// Tests the level stored by the last ShowTeamInfo. Both branches pass the button's transform
    /// along with the team or its required level.
    /// </summary>
    private void JoinButtonHandler()
    {
        if (_hasRequiredLevel)
            _handlers.JoinTeamButtonHandler(_teamPublicInfo, _joinButton.Transform);
        else
            _handlers.ShowLevelPromptOverlayDialog(_joinButton.Transform, _teamPublicInfo.RequiredLevel);
    }

    private void LeaveButtonHandler() => _handlers.LeaveTeamButtonHandler(_teamPublicInfo);

    private void EditButtonHandler() => _handlers.EditTeamButtonHandler(_teamPublicInfo);

    private void ResignButtonHandler() => _handlers.ResignButtonHandler(_teamPublicInfo);

    /// <summary>
    /// Hiding first means that a tap on a member the player can't manage closes a bubble left open
    /// on another row. An admin who taps a fellow admin, the owner or their own row thus ends with
    /// no bubble.
    /// </summary>
    private void MemberClickedHandler(TeamMemberView row)
    {
        _bubble.Hide();
        if (CanManage(_player, row.TeamMemberInfo))
            _bubble.ShowFor(row);
    }

    /// <summary>A refresh keeps the scroll position, and the bubble on its member.</summary>
    private void ShowMembers(bool isRefresh)
    {
        (string? selectedUid, Vector2 scrolled) = (_bubble.MemberUid, _memberList.Content!.AnchoredPosition);
        // The selected uid and the scroll position are taken before this call, since the old rows
        // and the content's state don't outlast the rebuild.
        _memberList.ClearRows();
        if (isRefresh)
            _memberList.Content.AnchoredPosition = scrolled;

        int place = 0;
        // The sort is stable, so members with equal trophies keep the order of the team's list and
        // still get places of their own: trophies of 500, 300 and 300 give places 1, 2 and 3.
        foreach (TeamMemberData member in _teamPublicInfo.Members.OrderByDescending(static member => member.Trophies))
        {
            TeamMemberView row = Templates.Copy(_rowTemplate, _memberList.Content, active: true);
            // _player was found in this same list, so the comparison marks the player's own row.
            // The entrance is left out on a refresh, or the whole list would enter again after
            // each change.
            row.Setup(TeamMemberInfo.Of(member), ++place, member == _player, MemberClickedHandler, introAnimation: !isRefresh);
            // Going through the click handler checks the rights against the new data, so the
            // bubble reopens only if the member can still be managed. If the member has left, no
            // row matches, and the bubble hides itself once its old row is gone.
            if (selectedUid is not null && member.Uid == selectedUid)
                MemberClickedHandler(row);
        }
    }
}
