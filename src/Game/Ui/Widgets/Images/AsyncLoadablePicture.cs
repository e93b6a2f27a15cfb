/*
 * Loads go through a request counter, so that only the newest one may touch the drawable. Show
 * gives up the previous sprite, remembers the new name, disables the drawable and starts
 * LoadAsync, which enables it again once the sprite has arrived. Subclasses say how a sprite is
 * put on the drawable and may add an indicator.
 */
using Tilewind.App.Contexts;
using Tilewind.Content;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Loads a sprite by name for the drawable on the same object, and holds it in the cache while it is shown.</summary>
public abstract class AsyncLoadablePicture<TDrawable> : ContextedUiBehaviour
    where TDrawable : Drawable
{
    private GenericResourceProvider? _genericResourceProvider;
    private string? _lastLoadedSpriteName;
    private int _latestRequest;

    /// <summary>Does nothing for the name that is already shown or loading.</summary>
    public void Show(string spriteName)
    {
        LazyInit();
        if (spriteName == _lastLoadedSpriteName || SceneObject.Get<TDrawable>() is not { } drawable)
            return;

        if (_genericResourceProvider is not { } provider)
        {
            EngineLog.Warning("Empty context, do nothing", this);
            return;
        }

        Release();
        _lastLoadedSpriteName = spriteName;
        drawable.Enabled = false;
        LoadAsync(provider, drawable, spriteName).Forget();
    }

    public void Hide()
    {
        Release();
        SetSprite(null);
        SceneObject.Get<TDrawable>()?.Enabled = false;
        ShowLoading(false);
    }

    /// <summary>Gives the sprite back to the cache and abandons a pending load.</summary>
    public void Release()
    {
        // Makes the number that a pending LoadAsync holds stale, so its sprite and its indicator
        // change are dropped.
        _latestRequest++;
        if (_lastLoadedSpriteName is not null)
            _genericResourceProvider?.ReleaseCached(_lastLoadedSpriteName);

        _lastLoadedSpriteName = null;
    }

    public abstract void SetSprite(Sprite? sprite);

    protected virtual void ShowLoading(bool isLoading)
    {
    }

    protected override void InitWithContextInternal(IContext context) =>
        _genericResourceProvider = context.Resolve<GenericResourceProvider>();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Release();
        SetSprite(null);
    }

    private async Task LoadAsync(GenericResourceProvider provider, TDrawable drawable, string spriteName)
    {
        // Must be read before the await. If one load holds 1 and another Show raises the counter
        // to 2, the first finds 1 != 2 and leaves the drawable alone.
        int request = _latestRequest;
        Task<Sprite> loading = provider.CacheAndLoadAsync<Sprite>(this, spriteName, AssetLoadPriority.InQueue);
        // A load that is complete at once shows no indicator.
        ShowLoading(!loading.IsCompleted);
        try
        {
            Sprite sprite = await loading;
            if (!drawable.IsAlive() || request != _latestRequest)
                return;

            SetSprite(sprite);
            drawable.Enabled = true;
        }
        finally
        {
            // Also reached when the load throws; a stale load must not hide the indicator of its
            // successor.
            if (request == _latestRequest)
                ShowLoading(false);
        }
    }
}
