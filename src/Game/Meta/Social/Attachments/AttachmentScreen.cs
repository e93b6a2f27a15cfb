/*
 * Opens one message's attachment in a sheet, using the frame for pictures and GIFs and the video
 * controls for videos. Setup resets both, sizes the frame by the claimed ratio and starts the one
 * that suits the type. The frame calls back when its ratio may have changed, and each such change
 * ends in ApplyAspectRatio, which works out size and position together. Setup leaves the
 * interactions strip alone; it is reached through its property.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Services.Settings;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Shows an attachment at full size, with its message's actions. Of videos it can play only clips.</summary>
public sealed class AttachmentScreen : TeamSheet
{
    private const float FrameY = 150;

    private static readonly Vector2 s_room = new(TeamLook.RecessWidth, 1060);

    [Authored]
    private AttachmentFrame _frame = null!;

    [Authored]
    private VideoControls _videoControls = null!;

    [Authored]
    private AttachmentMessageInteractions _interactions = null!;

    private float _aspectRatio = 1;
    private bool _inversed;
    private bool _isVideo;

    public AttachmentMessageInteractions Interactions => _interactions;

    /// <param name="aspectRatio">Width by height. It is kept within 0.1 to 10.</param>
    public void SetAspectRation(float aspectRatio)
    {
        // The lower bound also keeps ApplyAspectRatio from dividing by zero when the sides are
        // swapped.
        _aspectRatio = Math.Clamp(aspectRatio, AttachmentFrame.NarrowestRatio, AttachmentFrame.WidestRatio);
        ApplyAspectRatio();
    }

    /// <summary>Swaps the width and the height of the frame, until the next attachment is shown.</summary>
    public void SetInversedAspectRatio(bool inversed)
    {
        _inversed = inversed;
        ApplyAspectRatio();
    }

    public override void Hide()
    {
        // Stops the video and any download and gives up the decoded frames at each closing, not
        // just on destruction.
        _videoControls.Close();
        _frame.Clear();
        base.Hide();
    }

    internal static AttachmentScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<AttachmentScreen>(root, null, TeamLook.PanelSize, (screen, panel) =>
        {
            screen._frame = AttachmentFrame.Build(ui, panel, new(0, FrameY));
            screen._videoControls = VideoControls.Build(ui, panel, screen._frame.SceneObject, new(0, -340));
            screen._interactions = AttachmentMessageInteractions.Build(ui, panel, new(0, -560));
        });

    internal void Setup(ChatMessage message)
    {
        ChatMessageAttachmentType type = message.GetAttachmentType();
        if (type == ChatMessageAttachmentType.None)
        {
            QzvDebug.LogError(LogCat.Social, "Attempt to show attachment of message without attachments");
            Hide();
            return;
        }

        (_isVideo, _inversed) = (type == ChatMessageAttachmentType.Video, false);
        Show();
        _videoControls.Close();
        _frame.Clear();
        // Has to follow Clear: with the old sprite gone, RatioOf falls back on the size this
        // message claims.
        FitFrame();
        if (!_isVideo)
            _frame.Show(message, FitFrame, isPreview: false);
        else if (!_videoControls.TryPlay(message.Attachments![0].AssetUrl ?? "", Context!.Resolve<UserSettings>().SFXOn ? 1 : 0))
            _frame.ShowFailure();

        void FitFrame() => SetAspectRation(_frame.RatioOf(message));
    }

    private void ApplyAspectRatio()
    {
        float reserved = _isVideo ? VideoControls.Height : 0;
        var rect = (UiRect)_frame.Transform;
        // With ratio 0.5 and nothing reserved, the height of 1060 sets the limit and gives 530 by
        // 1060, provided the room is at least 530 wide.
        rect.SizeDelta = AttachmentFrame.Fit(_inversed ? 1 / _aspectRatio : _aspectRatio, s_room - new Vector2(0, reserved));
        // Moving up by half the reserved height keeps the room's top edge in place, at 150 + 530 =
        // 680, and leaves the gap below for the controls.
        rect.AnchoredPosition = new Vector2(0, FrameY + (reserved / 2));
    }
}
