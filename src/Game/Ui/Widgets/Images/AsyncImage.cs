using Tilewind.App.Contexts;
using Tilewind.Content.Images;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Shows a picture by its URL, through the shared image cache.</summary>
/// <remarks>
/// The image listens to at most one load, so the latest request wins. A URL that failed is refused for a minute, by every
/// image.
/// </remarks>
public sealed class AsyncImage : ContextedUiBehaviour, IContentResultReciever
{
    public const string NULL_AVATAR_ERROR = "null or empty avatar url";
    public const string FAILED_DOWNLOAD_RELOAD_ERROR = "";

    private const double MIN_RELOAD_DELAY_FOR_FAILED_DOWNLOAD = 60;

    /// <summary>The frame time of the last failure of each URL.</summary>
    private static readonly ProcessValue<Dictionary<string, double>> s_failedLoadTimes =
        ProcessValue<Dictionary<string, double>>.MadeBy(static () => []);

    [Authored]
    internal SceneObject? loadingActivityPrefab;

    /// <summary>Null takes the image of the same object, or adds one.</summary>
    [Authored]
    internal UiImage? _image;

    [Authored]
    internal bool _disableImageWhileLoading = true;

    [Authored]
    internal bool _enableLoadingAnimation = true;

    [Authored]
    internal bool _unsubscribeFromDownloadTaskWhenDisabled;

    private readonly List<UiImage> _additionalReceiverImages = [];
    private SceneObject? _loadingActivityInstance;
    private ImageContentCacheSystem? _contentCacheSystem;
    private ContentTask? _task;
    private Action<Sprite?>? _spriteUpdatedCallback;
    private Action<string>? _errorHandler;
    private string? _currentUri;

    public UiImage Image => _image ??= SceneObject.GetOrAdd<UiImage>();

    private static Dictionary<string, double> FailedLoadTimes => s_failedLoadTimes.Value;

    /// <summary>Starts showing a picture. One that is in memory shows within this call.</summary>
    /// <param name="imageTag">Groups the picture in the cache, such as "Avatars" or "Attachments".</param>
    /// <param name="errorHandler">Gets the reason of a failure, which is empty for a URL that failed a moment ago.</param>
    /// <param name="loadedCallback">Gets the sprite each time one is set.</param>
    public void Load(string? url, string imageTag, Action<string>? errorHandler = null, Action<Sprite?>? loadedCallback = null)
    {
        _spriteUpdatedCallback = loadedCallback;
        if (string.IsNullOrEmpty(url))
        {
            errorHandler?.Invoke(NULL_AVATAR_ERROR);
            return;
        }

        Stop();
        _currentUri = url;
        if (FailedLoadTimes.TryGetValue(url, out double failed) && FrameTime.Now < failed + MIN_RELOAD_DELAY_FOR_FAILED_DOWNLOAD)
        {
            errorHandler?.Invoke(FAILED_DOWNLOAD_RELOAD_ERROR);
            return;
        }

        FailedLoadTimes.Remove(url);
        LazyInit();
        if (_contentCacheSystem is null)
            return;

        if (_contentCacheSystem.TryGetCachedSprite(url, imageTag, out Sprite? sprite, out _task))
        {
            ShowLoaded(sprite);
            return;
        }

        if (_disableImageWhileLoading)
            Image.Enabled = false;

        ShowIndicator();
        _errorHandler = errorHandler;
        _task!.AddErrorHandler(OnLoadFailed);
        _task.AddReceiver(this);
    }

    /// <summary>Abandons the pending load, if there is one.</summary>
    public void Stop()
    {
        if (_task is null)
            return;

        LeaveTask();
        _errorHandler = null;
        EndLoadingLook();
    }

    /// <summary>Shows a sprite that was obtained elsewhere.</summary>
    public void ReplaceSprite(Sprite? sprite)
    {
        Image.OrNull()?.Sprite = sprite;
        _spriteUpdatedCallback?.Invoke(sprite);
        foreach (UiImage mirror in _additionalReceiverImages)
            mirror.OrNull()?.Sprite = sprite;
    }

    /// <summary>Adds an image that mirrors the picture, beginning with the one that is shown now.</summary>
    public void AddImageToReceive(UiImage image)
    {
        if (Image.Sprite is { } sprite)
            image.Sprite = sprite;

        _additionalReceiverImages.Add(image);
    }

    public void ClearAdditionalImages() => _additionalReceiverImages.Clear();

    public void Hide()
    {
        Image.Sprite = null;
        Image.Enabled = false;
    }

    public void Unsubscribe()
    {
        _errorHandler = null;
        _spriteUpdatedCallback = null;
    }

    /// <summary>Lets the next <see cref="Load"/> of a URL that failed go ahead at once.</summary>
    public void ResetNextLoadCooldown(string url) => FailedLoadTimes.Remove(url);

    public void ReceiveResult(IContentResult? result)
    {
        _task?.RemoveErrorHandler(OnLoadFailed);
        _task = null;
        if (!Destroyed && Image.IsAlive() && result is ISpriteResult picture)
            ShowLoaded(picture.Sprite);
    }

    protected override void InitWithContextInternal(IContext context) =>
        _contentCacheSystem = context.Resolve<ImageContentCacheSystem>();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_unsubscribeFromDownloadTaskWhenDisabled)
            Stop();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
        LeaveTask();
        _image.OrNull()?.Sprite = null;
    }

    private void LeaveTask()
    {
        _task?.RemoveReceiver(this);
        _task?.RemoveErrorHandler(OnLoadFailed);
        _task = null;
    }

    private void ShowLoaded(Sprite? sprite)
    {
        if (sprite is not null && Image.SceneObject.Get<UiKeepRatio>() is { } fitter)
            fitter.Ratio = sprite.Source.Width / sprite.Source.Height;

        _additionalReceiverImages.RemoveAll(static mirror => !mirror.IsAlive());
        EndLoadingLook();
        ReplaceSprite(sprite);
    }

    private void OnLoadFailed(string error)
    {
        FailedLoadTimes[_currentUri!] = FrameTime.Now;
        LeaveTask();
        EndLoadingLook();
        _errorHandler?.Invoke(error);
    }

    private void ShowIndicator()
    {
        if (!_enableLoadingAnimation)
            return;

        _loadingActivityInstance ??= LoadingIndicator.Create(loadingActivityPrefab, Transform);
        _loadingActivityInstance.SetActiveSafe(true);
    }

    private void EndLoadingLook()
    {
        _loadingActivityInstance.SetActiveSafe(false);
        Image.OrNull()?.Enabled = true;
    }
}
