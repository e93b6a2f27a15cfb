using Tilewind.Core.Components;
using Tilewind.Core.Pools;

namespace Tilewind.Meta.Social.Attachments;

/// <summary>Downloads a GIF and loops it on an image. It pauses while it is inactive.</summary>
public sealed class AsyncGif : QzvComponent
{
    [Authored]
    private UiImage _frameImage = null!;

    private List<DecodedFrame> _frames = [];
    private int _currentFrame;
    private double _currentDelayTime;

    /// <summary>Drops the current GIF and plays another. Returns false if that can't be shown, or was cancelled.</summary>
    /// <param name="keptSide">Larger frames are halved until they fit.</param>
    public async Task<bool> Load(string? url, int keptSide, CancellationToken cancel)
    {
        Release();
        List<DecodedFrame>? frames = await AttachmentDownload.FetchFrames(url, keptSide, cancel);
        if (frames is null || cancel.IsCancellationRequested)
            return false;

        _frames = frames;
        ShowFrame(0);
        return true;
    }

    /// <summary>Gives up the decoded frames.</summary>
    public void Release() => _frames = [];

    internal static AsyncGif Build(SceneObject holder, UiImage frameImage) =>
        holder.Add<AsyncGif>(gif => gif._frameImage = frameImage);

    protected override void OnFrame()
    {
        if (_frames.Count > 0 && FrameTime.Now > _currentDelayTime)
            ShowFrame((_currentFrame + 1) % _frames.Count);
    }

    private void ShowFrame(int index)
    {
        _currentFrame = index;
        _frameImage.Sprite = _frames[index].Sprite;
        _currentDelayTime = FrameTime.Now + _frames[index].Seconds;
    }
}
