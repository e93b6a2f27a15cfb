using Tilewind.Core.Components;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Downloads a GIF and loops it on an image.</summary>
/// <remarks>
/// <see cref="Load"/> leads from any state through <see cref="State.Loading"/> to <see cref="State.Ready"/>, or to
/// <see cref="State.None"/> if it fails. From there, <see cref="Play"/> and <see cref="Pause"/> start and stop the loop.
/// </remarks>
public sealed class AsyncGif : QzvComponent
{
    [Authored]
    private UiImage _frameImage = null!;

    private List<DecodedFrame> _frames = [];
    private bool _shouldAutoPlay;
    private int _currentFrame;
    private double _currentDelayTime;
    private int _latestLoad;

    public enum State
    {
        None,
        Loading,
        Ready,
        Playing,
        Pause,
    }

    public State CurrentState { get; private set; }

    /// <summary>Drops the current GIF and shows the first frame of another.</summary>
    /// <param name="url">A web address.</param>
    /// <param name="autoPlay">True plays the GIF as soon as it is decoded.</param>
    /// <param name="keptSide">Larger frames are halved until they fit.</param>
    /// <param name="cancel">Stops the download.</param>
    /// <returns>False if the GIF can't be shown, or if the load was cancelled or replaced.</returns>
    public async Task<bool> Load(string? url, bool autoPlay, int keptSide, CancellationToken cancel)
    {
        Release();
        int load = _latestLoad;
        (CurrentState, _shouldAutoPlay) = (State.Loading, autoPlay);
        List<DecodedFrame>? frames = await AttachmentDownload.FetchFrames(url, keptSide, cancel);
        if (load != _latestLoad)
            return false;

        if (frames is null || cancel.IsCancellationRequested)
        {
            CurrentState = State.None;
            return false;
        }

        (_frames, CurrentState) = (frames, State.Ready);
        ShowFrame(0);
        if (_shouldAutoPlay)
            Play();

        return true;
    }

    /// <summary>A GIF that is still loading plays once it is ready.</summary>
    public void Play()
    {
        if (CurrentState == State.Loading)
            _shouldAutoPlay = true;
        else if (CurrentState is State.Ready or State.Pause)
            CurrentState = State.Playing;
    }

    /// <summary>A GIF that is still loading stops at its first frame.</summary>
    public void Pause()
    {
        if (CurrentState == State.Loading)
            _shouldAutoPlay = false;
        else if (CurrentState == State.Playing)
            CurrentState = State.Pause;
    }

    /// <summary>Gives up the decoded frames, and those of a load that is under way.</summary>
    public void Release()
    {
        _latestLoad++;
        _frames.ForEach(static frame => frame.Sprite.Page.IsReleased = true);
        (_frames, CurrentState) = ([], State.None);
    }

    internal static AsyncGif Build(SceneObject holder, UiImage frameImage) =>
        holder.Add<AsyncGif>(gif => gif._frameImage = frameImage);

    protected override void OnFrame()
    {
        if (CurrentState == State.Playing && FrameTime.Now > _currentDelayTime)
            ShowFrame((_currentFrame + 1) % _frames.Count);
    }

    private void ShowFrame(int index)
    {
        _currentFrame = index;
        _frameImage.Sprite = _frames[index].Sprite;
        _currentDelayTime = FrameTime.Now + _frames[index].Seconds;
    }
}
