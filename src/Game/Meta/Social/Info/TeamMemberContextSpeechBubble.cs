/*
 * Offers promotion or demotion, a kick and a kick with a ban for the member whose row was passed
 * to ShowFor. The callbacks come from Setup and receive that row's member info, after which the
 * bubble hides. While shown, it moves to its row in every late frame, so it follows a scrolling
 * list. A transparent image behind the body serves as the close button.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.Teams;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Info;

/// <summary>Offers what the player may do with one member, beside that member's row.</summary>
public sealed class TeamMemberContextSpeechBubble : QzvComponent
{
    /// <summary>
    /// The body's height above the row's origin, measured in the row's own space.
    /// </summary>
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

    /// <summary>
    /// Keeps its value after Hide, which is why MemberUid also looks at whether the bubble is
    /// active.
    /// </summary>
    private TeamMemberView? _row;
    private Action<TeamMemberInfo>? _adminCallback;
    private Action<TeamMemberInfo, bool>? _kickCallback;

    /// <summary>Null while the bubble is hidden.</summary>
    public string? MemberUid => SceneObject.ActiveSelf ? _row?.TeamMemberInfo.Uid : null;

    /// <param name="kickCallback">Also receives whether the member is to be banned.</param>
    public void Setup(Action<TeamMemberInfo> adminCallback, Action<TeamMemberInfo, bool> kickCallback) =>
        (_adminCallback, _kickCallback) = (adminCallback, kickCallback);

    public void ShowFor(TeamMemberView row)
    {
        _row = row;
        // Promote and Demote share one place and one handler, so exactly one of them may be
        // active. IsLeader decides which.
        _promoteButton.SceneObject.SetActive(!row.TeamMemberInfo.IsLeader);
        _depromoteButton.SceneObject.SetActive(row.TeamMemberInfo.IsLeader);
        SceneObject.SetActive(true);
    }

    public void Hide() => SceneObject.SetActive(false);

    internal static TeamMemberContextSpeechBubble Build(UiBuilder ui, SceneObject panel)
    {
        UiImage outside = ui.Image(panel, "MemberBubble", null);
        outside.Color = Tint.Clear;
        outside.SceneObject.SetActive(false);
        return outside.SceneObject.Add<TeamMemberContextSpeechBubble>(bubble =>
        {
            bubble._closeButton = outside.SceneObject.Add<UiButton>();
            // The parent of what Tooltip returns is the body. It holds the buttons and is what
            // UpdatePosition moves, while the transparent image stays where it is.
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

    protected override void OnCreated()
    {
        base.OnCreated();
        _closeButton.ReplaceOnClick(Hide);
        _promoteButton.ReplaceOnClick(AdminButtonHandler);
        _depromoteButton.ReplaceOnClick(AdminButtonHandler);
        _kickButton.ReplaceOnClick(KickButtonHandler);
        _kickAndBanButton.ReplaceOnClick(KickAndBanButtonHandler);
    }

    protected override void OnLateFrame()
    {
        // A refresh of the list removes the row under an open bubble. Unless ShowFor has named a
        // new row by then, the bubble hides here instead of following a dead one.
        if (_row.IsAlive())
            UpdatePosition();
        else
            Hide();
    }

    private void UpdatePosition()
    {
        // Brings the layout up to date before the row's position is read. Otherwise the body could
        // land at the place the row had before the list was rebuilt.
        LayoutRunner.Current.Run();
        _anchor.Transform.Position = _row!.Transform.ToWorld(new Vector3(0, Rise, 0));
    }

    private void AdminButtonHandler()
    {
        // The callback runs before Hide, so even if it refreshes the list and thereby reopens the
        // bubble on the new row, the bubble ends hidden. Kick keeps the same order.
        _adminCallback?.Invoke(_row!.TeamMemberInfo);
        Hide();
    }

    private void KickButtonHandler() => Kick(banUser: false);

    private void KickAndBanButtonHandler() => Kick(banUser: true);

    private void Kick(bool banUser)
    {
        _kickCallback?.Invoke(_row!.TeamMemberInfo, banUser);
        Hide();
    }
}
