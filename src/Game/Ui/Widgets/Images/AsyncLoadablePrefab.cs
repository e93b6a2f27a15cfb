using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Loads a template by name and shows a copy of it behind its other children. The latest request wins.</summary>
public sealed class AsyncLoadablePrefab : ContextedUiBehaviour
{
    /// <summary>Where the loading indicator goes; null for this object.</summary>
    [Authored]
    internal UiRect? _indicatorHolder;

    private GenericResourceProvider? _genericResourceProvider;
    private SceneObject? _loadingIndicator;
    private SceneObject? _image;
    private string? _lastLoadedSpriteName;
    private int _latestRequest;

    /// <summary>Replaces the present copy, also by one of the same template.</summary>
    /// <param name="callback">Gets the new copy before it is activated.</param>
    public void Show(string? spriteName, Action<SceneObject>? callback = null)
    {
        LazyInit();
        if (string.IsNullOrEmpty(spriteName))
        {
            QzvDebug.LogError(LogCat.Resources, "Trying to load image with empty name");
            _image.SetActiveSafe(false);
            return;
        }

        Clear();
        if (_genericResourceProvider is not { } provider)
        {
            EngineLog.Warning("Empty context, do nothing", this);
            return;
        }

        _loadingIndicator.SetActiveSafe(true);
        _lastLoadedSpriteName = spriteName;
        LoadAsync(provider, spriteName, callback).Forget();
    }

    /// <summary>Deactivates the copy and keeps it.</summary>
    public void Hide()
    {
        _image.SetActiveSafe(false);
        _loadingIndicator.SetActiveSafe(false);
        Release();
    }

    /// <summary>Destroys the copy.</summary>
    public void Clear()
    {
        Hide();
        _image.OrNull()?.Destroy();
        _image = null;
    }

    /// <summary>Gives the template back to the cache and abandons a pending load.</summary>
    public void Release()
    {
        _latestRequest++;
        if (_lastLoadedSpriteName is not null)
            _genericResourceProvider?.ReleaseCached(_lastLoadedSpriteName);

        _lastLoadedSpriteName = null;
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _genericResourceProvider = context.Resolve<GenericResourceProvider>();
        _loadingIndicator = LoadingIndicator.Create(context, _indicatorHolder ?? Transform);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Clear();
        _loadingIndicator.OrNull()?.Destroy();
    }

    private async Task LoadAsync(GenericResourceProvider provider, string name, Action<SceneObject>? callback)
    {
        int request = _latestRequest;
        try
        {
            SceneObject template = await provider.CacheAndLoadAsync<SceneObject>(this, name, AssetLoadPriority.InQueue);
            if (Destroyed || request != _latestRequest)
                return;

            SceneObject copy = _image = Templates.Copy(template, Transform, active: false);
            callback?.Invoke(copy);
            copy.SetActive(true);
            copy.Transform.MoveToBack();
        }
        finally
        {
            if (request == _latestRequest)
                _loadingIndicator.SetActiveSafe(false);
        }
    }
}
