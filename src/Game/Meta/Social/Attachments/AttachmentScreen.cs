using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Backend.Chat;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Services.Settings;
using Tilewind.Ui.Look;
using Tilewind.Ui.Video;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Shows an attachment at full size, with its message's actions. Of videos it can play only clips.</summary>
public sealed class AttachmentScreen : TeamSheet
{
    private static readonly Vector2 s_room = new(TeamLook.RecessWidth, 1060);

    [Authored]
    private AttachmentFrame _frame = null!;

    [Authored]
    private ClipVideoPlayer _videoPlayer = null!;

    [Authored]
    private UiButton _playButton = null!;

    [Authored]
    private SceneObject _pausedMark = null!;

    [Authored]
    private MessageActionsDialog _actions = null!;

    public override void Hide()
    {
        if (_videoPlayer.SceneObject.ActiveSelf)
            AudioProxy.MuteMusic(false);

        _videoPlayer.Stop();
        _videoPlayer.SceneObject.SetActive(false);
        _frame.Clear();
        base.Hide();
    }

    internal static AttachmentScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<AttachmentScreen>(root, null, TeamLook.PanelSize, (screen, panel) =>
        {
            screen._frame = AttachmentFrame.Build(ui, panel, new(0, 150));
            screen._videoPlayer = LookVideos.AddPlayer(ui, screen._frame.SceneObject, new(600));
            SceneObject video = screen._videoPlayer.SceneObject;
            screen._playButton = video.Add<UiButton>();
            screen._pausedMark = ui.Icon(video, "Paused", "play", 160).SceneObject;
            video.SetActive(false);
            screen._actions = MessageActionsDialog.Build(ui, panel, new(0, -560));
        });

    internal void Setup(ChatMessage message, ChatHandlers handlers)
    {
        Show();
        _actions.Setup(message, handlers, Hide);
        FitFrame();
        if (message.GetAttachmentType() == ChatMessageAttachmentType.Video)
            PlayVideo(message.Attachments![0].AssetUrl ?? "");
        else
            _frame.Show(message, FitFrame, isPreview: false);

        void FitFrame() => ((UiRect)_frame.Transform).SizeDelta = AttachmentFrame.Fit(_frame.RatioOf(message), s_room);
    }

    private void PlayVideo(string address)
    {
        _frame.Clear();
        _videoPlayer.Url = address;
        _videoPlayer.SceneObject.SetActive(true);
        _videoPlayer.Prepare();
        if (!_videoPlayer.IsPrepared)
        {
            _videoPlayer.SceneObject.SetActive(false);
            _frame.ShowFailure();
            return;
        }

        AudioProxy.MuteMusic(true);
        _videoPlayer.Volume = Context!.Resolve<UserSettings>().SFXOn ? 1 : 0;
        _playButton.ReplaceOnClick(() => SetPaused(!_pausedMark.ActiveSelf));
        SetPaused(false);
    }

    private void SetPaused(bool isPaused)
    {
        _pausedMark.SetActive(isPaused);
        if (isPaused)
            _videoPlayer.Pause();
        else
            _videoPlayer.Play();
    }
}
