/*
 * Makes a looping clip player behave like a video that plays once, and keeps the buttons, the time
 * line and the two texts in step with it. TryPlay prepares and starts the clip, OnLateFrame shows
 * its position in each frame and pauses it at the end, and Close stops it and turns the music on
 * again. Play and PauseAt share _hasEnded with OnLateFrame, because the player itself is held
 * slightly before the end and can't tell that it was reached.
 */
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Video;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Plays a video once, with a play or pause button, a time line, and the elapsed and total time.</summary>
/// <remarks>Dragging the time line leaves the video paused. Playing a video that has ended starts it again.</remarks>
public sealed class VideoControls : QzvComponent
{
    public const float Height = 120;

    /// <summary>A clip loops, so its very end would show its first frame.</summary>
    private const float EndMarginSeconds = 0.01f;

    [Authored]
    private ClipVideoPlayer _videoPlayer = null!;

    [Authored]
    private UiButton _playVideoButton = null!;

    [Authored]
    private UiButton _pauseVideoButton = null!;

    [Authored]
    private UiSlider _timeProgressSlider = null!;

    [Authored]
    private ProgressBar _timeBar = null!;

    [Authored]
    private UiText _progressTimeText = null!;

    [Authored]
    private UiText _durationText = null!;

    /// <summary>
    /// PauseAt sets this when the share reaches 1, and clears it when the time line is dragged
    /// back; Play clears it too. While it is true, the full duration is shown instead of the
    /// player's position.
    /// </summary>
    private bool _hasEnded;

    /// <summary>Starts the video and mutes the music. Returns false, and stays hidden, for one that can't be played.</summary>
    public bool TryPlay(string address, float volume)
    {
        _videoPlayer.SceneObject.SetActive(true);
        (_videoPlayer.Url, _videoPlayer.Volume) = (address, volume);
        // The player is active and has its address before it is prepared, and the duration is read
        // only after that. A duration of 0 or less counts as a video that can't be played.
        _videoPlayer.Prepare();
        if (_videoPlayer.DurationSeconds <= 0)
        {
            Close();
            return false;
        }

        SceneObject.SetActive(true);
        AudioProxy.MuteMusic(true);
        _hasEnded = false;
        Play();
        return true;
    }

    /// <summary>
    /// Visible controls are the sign that TryPlay muted the music. Closing twice, or after a failed
    /// TryPlay on hidden controls, therefore leaves the music setting alone.
    /// </summary>
    public void Close()
    {
        if (SceneObject.ActiveSelf)
            AudioProxy.MuteMusic(false);

        _videoPlayer.Stop();
        _videoPlayer.SceneObject.SetActive(false);
        SceneObject.SetActive(false);
    }

    /// <param name="frame">Shows the video.</param>
    internal static VideoControls Build(UiBuilder ui, SceneObject panel, SceneObject frame, Vector2 at)
    {
        SceneObject root = ui.Object(panel, "VideoControls", new(TeamLook.RecessWidth, Height), at);
        root.SetActive(false);
        return root.Add<VideoControls>(controls =>
        {
            controls._videoPlayer = LookVideos.AddPlayer(ui, frame, new(720));
            controls._videoPlayer.SceneObject.SetActive(false);
            // Both buttons lie at the same place, so Play and Pause have to show one and hide the
            // other.
            controls._playVideoButton = ui.RoundButton(root, "Play", "step-right", 100, new(-396, 0));
            controls._pauseVideoButton = ui.RoundButton(root, "Pause", "video-pause", 100, new(-396, 0));
            controls._progressTimeText = ui.Value(root, "Elapsed", "", TextStyle.Label, new(116, 56), new(-276, 0));
            controls._durationText = ui.Value(root, "Duration", "", TextStyle.Label, new(116, 56), new(390, 0));
            UiImage track = ui.Image(root, "TimeLine", null, new(480, 100), new(57, 0));
            track.Color = Tint.Clear;
            controls._timeBar = ui.Bar(track.SceneObject, "Bar", 520, height: 40);
            var handle = (UiRect)ui.Object(track.SceneObject, "Handle", Vector2.Zero).Transform;
            ui.Icon(handle.SceneObject, "Icon", "pinwheel", 68).CatchesPointer = false;
            controls._timeProgressSlider = track.SceneObject.Add<UiSlider>(slider => slider.Handle = handle);
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _playVideoButton.ReplaceOnClick(Play);
        _pauseVideoButton.ReplaceOnClick(Pause);
        _timeProgressSlider.Changed.Add(PauseAt);
    }

    protected override void OnLateFrame()
    {
        float duration = _videoPlayer.DurationSeconds;
        // PauseAt(1) seeks a 10 second clip to 9.99, which is below its duration, so this doesn't
        // hold again in the next frame.
        if (_videoPlayer.ElapsedSeconds >= duration)
            PauseAt(1);

        // Without the flag, a 10 second video that has ended would stand at 9.99, which the cut to
        // whole seconds below would show as 9.
        float elapsed = _hasEnded ? duration : _videoPlayer.ElapsedSeconds;
        float share = duration > 0 ? Math.Clamp(elapsed / duration, 0, 1) : 0;
        _progressTimeText.Text = ((int)elapsed).SecondsToMS();
        _durationText.Text = ((int)duration).SecondsToMS();
        // A change of the slider leads to PauseAt, so the position has to be set quietly;
        // otherwise the display itself would pause the video.
        _timeProgressSlider.SetQuietly(share);
        _timeBar.SetProgress(share);
    }

    private void Play()
    {
        // Only an ended video is rewound; a paused one goes on from where it stands.
        if (_hasEnded)
            _videoPlayer.Seek(0);

        _hasEnded = false;
        _videoPlayer.Play();
        ShowPlayButton(false);
        ShowPauseButton(true);
    }

    private void Pause()
    {
        _videoPlayer.Pause();
        ShowPlayButton(true);
        ShowPauseButton(false);
    }

    /// <param name="share">From 0 at the start to 1 at the end.</param>
    private void PauseAt(float share)
    {
        // Also runs while the player drags the time line. In a 10 second video, a share of 0.5
        // seeks to 4.995 and a share of 1 to 9.99, so no share reaches the point where the clip
        // would loop.
        Pause();
        _hasEnded = share >= 1;
        _videoPlayer.Seek(share * (_videoPlayer.DurationSeconds - EndMarginSeconds));
    }

    private void ShowPlayButton(bool show) => _playVideoButton.SceneObject.SetActive(show);

    private void ShowPauseButton(bool show) => _pauseVideoButton.SceneObject.SetActive(show);
}
