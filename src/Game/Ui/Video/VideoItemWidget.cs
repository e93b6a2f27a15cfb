using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Components;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Video;

/// <summary>An entry of a video list. It plays inline, or as a thumbnail only announces that it was chosen.</summary>
/// <remarks>
/// An item starts paused and muted. The game's music is muted while an inline item plays, and comes back when it pauses, fails
/// or is disabled.
/// </remarks>
public sealed class VideoItemWidget : QzvComponent
{
    private const float ControlsShowSeconds = 0.1f;

    [Authored]
    internal IVideoPlayer _videoPlayer = null!;

    /// <summary>Covers the video while it loads.</summary>
    [Authored]
    internal UiImage _overlay = null!;

    [Authored]
    internal UiImage _thumbnailImage = null!;

    [Authored]
    internal SceneObject _loadingIndicator = null!;

    [Authored]
    internal UiGroup _controls = null!;

    [Authored]
    internal UiButton _controlsButton = null!;

    [Authored]
    internal UiButton _playButton = null!;

    [Authored]
    internal UiImage _playImage = null!;

    [Authored]
    internal UiImage _pauseImage = null!;

    /// <summary>Lies outside the controls so that it can blink while they are hidden; otherwise it fades with them.</summary>
    [Authored]
    internal UiGroup _soundGroup = null!;

    [Authored]
    internal UiButton _soundButton = null!;

    [Authored]
    internal UiImage _muteImage = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal float _controlsAlpha = 1;

    [Authored]
    internal float _controlsHideDelay = 1;

    [Authored]
    internal float _controlsHideDuration = 0.4f;

    /// <summary>Half a period of the blinking mute symbol, in seconds.</summary>
    [Authored]
    internal float _muteBlinkDuration = 0.6f;

    /// <summary>The share of the item's height that must be in the viewport for <see cref="IsVisible"/>.</summary>
    [Authored]
    internal float _autoplayHeightRatio = 0.5f;

    [Authored]
    internal bool _isThumbnail;

    [Authored]
    internal float _videoSoundVolume = 1;

    private VideoState _state = VideoState.Paused;
    private bool _isPrepared;
    private bool _isMuted;
    private bool _mutesMusic;
    private Tween? _controlsTween;
    private Tween? _soundBlinkTween;
    private UiRect? _viewPort;

    public event Action<VideoItemWidget>? OnVideoPlayed;

    public enum VideoState
    {
        Playing = 0,
        Paused = 1,
        Stopped = 2,
    }

    /// <summary>A shade over the item that the hosting screen may fade.</summary>
    [Authored]
    public UiGroup? Scrim { get; internal set; }

    public string URL { get; private set; } = "";

    public bool IsVisible => GetVisibleHeightRatio() > _autoplayHeightRatio;

    /// <param name="title">A text id.</param>
    /// <param name="thumbnail">The picture of a thumbnail item; without it the first frame of the video shows.</param>
    public void Setup(string title, string url, Sprite? thumbnail, UiRect? viewPort)
    {
        _videoPlayer.Url = URL = url;
        _viewPort = viewPort;
        _title.SetTextId(title);
        _thumbnailImage.Sprite = thumbnail;
        _isPrepared = _thumbnailImage.Enabled = _isThumbnail && thumbnail is not null;
        ShowSymbols();
        ShowLoading(!_isPrepared);

        _playButton.ReplaceOnClick(VideoClicked);
        _controlsButton.ReplaceOnClick(VideoClicked);
        _soundButton.ReplaceOnClick(ToggleSound);
        Unsubscribe();
        _videoPlayer.Prepared += OnPrepared;
        _videoPlayer.Failed += OnFailed;
        if (!_isPrepared)
            _videoPlayer.Prepare();
    }

    public void VideoClicked()
    {
        if (_isThumbnail)
            InvokePlayPauseState();
        else
            TogglePlayPausedState(silent: false);
    }

    /// <summary>Announces a paused item as chosen.</summary>
    public void InvokePlayPauseState()
    {
        if (_state == VideoState.Paused)
            OnVideoPlayed?.Invoke(this);
    }

    /// <param name="silent">Does not raise <see cref="OnVideoPlayed"/>.</param>
    public void TogglePlayPausedState(bool silent)
    {
        if (_state == VideoState.Paused)
            PlayVideo(silent);
        else if (_state == VideoState.Playing)
            PauseVideo();
    }

    /// <inheritdoc cref="TogglePlayPausedState"/>
    public void PlayVideo(bool silent)
    {
        Enter(VideoState.Playing);
        ShowLoading(!_videoPlayer.IsPrepared);
        if (!silent)
            OnVideoPlayed?.Invoke(this);

        _videoPlayer.Play();
    }

    public void PauseVideo()
    {
        _videoPlayer.Pause();
        Enter(VideoState.Paused);
    }

    public void StopVideo()
    {
        _videoPlayer.Stop();
        _thumbnailImage.Enabled = _isPrepared = false;
        ShowLoading(true);
        Enter(VideoState.Stopped);
    }

    public void MuteVideo() => SetMuted(true);

    public void UnmuteVideo() => SetMuted(false);

    public void ShowLoading(bool show)
    {
        _overlay.Enabled = show;
        _loadingIndicator.SetActive(show);
    }

    /// <summary>Fades the controls in, or out after a delay. Those of a thumbnail item never fade out.</summary>
    public void FadeControls(bool show, Action? onComplete = null)
    {
        if (!show && _isThumbnail)
            return;

        _controlsTween?.Stop();
        (float alpha, float seconds) = show ? (_controlsAlpha, ControlsShowSeconds) : (0, _controlsHideDuration);
        _controlsTween = Tweens.Change(() => _controls.Alpha, value => _controls.Alpha = value, alpha, seconds, this)
            .After(show ? 0 : _controlsHideDelay)
            .WithEase(Ease.InSine)
            .WhenDone(onComplete);
    }

    /// <summary>Shows the controls of a playing video for a moment.</summary>
    public void ShowControlsWhilePlaying()
    {
        if (_state != VideoState.Paused)
            FadeControls(show: true, () => FadeControls(show: false));
    }

    public void StartBlinkMuteIcon() => _soundBlinkTween ??= Tweens
        .Value(1, 0, _muteBlinkDuration, alpha => _soundGroup.Alpha = alpha, this)
        .WithEase(Ease.Linear)
        .Repeat(-1, LoopKind.BackAndForth);

    public void StopBlinkMuteIcon()
    {
        _soundBlinkTween?.Stop();
        _soundBlinkTween = null;
    }

    /// <summary>Returns the share of the item's height that lies within the viewport.</summary>
    public float GetVisibleHeightRatio()
    {
        if (!_viewPort.IsAlive())
            return 0;

        Rect item = ((UiRect)Transform).BoundsIn(_viewPort);
        return Math.Max(0, Math.Min(item.YMax, _viewPort.Rect.YMax) - Math.Max(item.Y, _viewPort.Rect.Y)) / item.Height;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        MuteVideo();
        if (!_isPrepared && URL.Length > 0)
            _videoPlayer.Prepare();
    }

    protected override void OnLateFrame()
    {
        if (_soundBlinkTween is null)
            _soundGroup.Alpha = _controls.Alpha;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        UnmuteVideo();
        PauseVideo();
        _controlsTween?.Finish();
        _isPrepared = _thumbnailImage.Enabled;
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        _state = VideoState.Stopped;
        OnVideoPlayed = null;
    }

    private void Unsubscribe()
    {
        _videoPlayer.Prepared -= OnPrepared;
        _videoPlayer.Failed -= OnFailed;
    }

    private void Enter(VideoState state)
    {
        _state = state;
        bool isPlaying = state == VideoState.Playing;
        ShowSymbols();
        FadeControls(show: !isPlaying);
        SetMuted(_isMuted);

        // An item that never muted the music must not bring it back under another video.
        if (_mutesMusic != (isPlaying && !_isThumbnail))
            AudioProxy.MuteMusic(_mutesMusic = !_mutesMusic);
    }

    private void ShowSymbols()
    {
        _pauseImage.Enabled = !_isThumbnail && _state == VideoState.Playing;
        _playImage.Enabled = !_pauseImage.Enabled;
    }

    private void SetMuted(bool isMuted)
    {
        _muteImage.Enabled = _isMuted = isMuted;
        _videoPlayer.Volume = isMuted ? 0 : _videoSoundVolume;
        if (isMuted && _state == VideoState.Playing)
            StartBlinkMuteIcon();
        else
            StopBlinkMuteIcon();
    }

    private void ToggleSound()
    {
        SetMuted(!_isMuted);
        ShowControlsWhilePlaying();
    }

    private void OnPrepared()
    {
        _isPrepared = true;
        ShowLoading(false);
    }

    private void OnFailed(string reason)
    {
        ShowLoading(false);
        if (_state == VideoState.Playing)
            PauseVideo();
    }
}
