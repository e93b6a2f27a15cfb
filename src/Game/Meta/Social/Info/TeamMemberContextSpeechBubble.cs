using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Info;

/// <summary>Offers what the player may do with one member, beside that member's row.</summary>
public sealed class TeamMemberContextSpeechBubble : QzvComponent
{
    private const float Rise = 136;

    [Authored]
    private UiButton _closeButton = null!;

    [Authored]
    private UiButton _promoteButton = null!;

    [Authored]
    private UiButton _depromoteButton = null!;

    [Authored]
    private UiButton _kickButton = null!;

    [Authored]
    private UiButton _kickAndBanButton = null!;

    [Authored]
    private SceneObject _anchor = null!;

    private TeamMemberView? _row;

    /// <summary>Null while the bubble is hidden.</summary>
    public string? MemberUid => SceneObject.ActiveSelf ? _row?.TeamMemberInfo.Uid : null;

    public void Hide() => SceneObject.SetActive(false);

    internal static TeamMemberContextSpeechBubble Build(UiBuilder ui, SceneObject panel)
    {
        UiImage outside = ui.Image(panel, "MemberBubble", null);
        outside.Color = Tint.Clear;
        outside.SceneObject.SetActive(false);
        return outside.SceneObject.Add<TeamMemberContextSpeechBubble>(bubble =>
        {
            bubble._closeButton = outside.SceneObject.Add<UiButton>();
            SceneObject body =
                ui.Tooltip(outside.SceneObject, "Body", "", new(860, 150), tailAt: -272).Transform.Parent!.SceneObject;
            bubble._anchor = body;
            bubble._promoteButton = ui.Button(body, "Promote", "ADMIN_DIALOG1_TITLE", new(264, 96), new(-276, 2));
            bubble._depromoteButton =
                ui.Button(body, "Demote", "ADMIN_DIALOG2_TITLE", new(264, 96), new(-276, 2), ButtonKind.Secondary);
            bubble._kickButton = ui.Button(body, "Kick", "KICK_DIALOG1_TITLE", new(264, 96), new(0, 2), ButtonKind.Danger);
            bubble._kickAndBanButton =
                ui.Button(body, "Ban", "KICK_BAN_DIALOG1_TITLE", new(264, 96), new(276, 2), ButtonKind.Danger);
        });
    }

    internal void ShowFor(TeamMemberView row, MembershipHandlers handlers)
    {
        _row = row;
        TeamMemberInfo member = row.TeamMemberInfo;
        _promoteButton.SceneObject.SetActive(!member.IsLeader);
        _depromoteButton.SceneObject.SetActive(member.IsLeader);
        _closeButton.ReplaceOnClick(Hide);
        Offer(_promoteButton, () => handlers.ToggleAdmin(member));
        Offer(_depromoteButton, () => handlers.ToggleAdmin(member));
        Offer(_kickButton, () => handlers.Kick(member, banUser: false));
        Offer(_kickAndBanButton, () => handlers.Kick(member, banUser: true));
        SceneObject.SetActive(true);
    }

    protected override void OnLateFrame()
    {
        LayoutRunner.Current.Run();
        if (_row.IsAlive())
            _anchor.Transform.Position = _row!.Transform.ToWorld(new Vector3(0, Rise, 0));
        else
            Hide();
    }

    private void Offer(UiButton button, Action action) => button.ReplaceOnClick(() =>
    {
        action();
        Hide();
    });
}
