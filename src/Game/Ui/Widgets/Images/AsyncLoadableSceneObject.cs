/*
 * Holds at most one copy of a loaded template, together with the cache entry it came from. The
 * name comes either from the authored field when the context arrives or from a call to Load, and
 * both ways end in Load_Internal. The previous copy stays in place until the next template has
 * loaded, and losing the context destroys the copy and releases its name.
 */
using Tilewind.App.Contexts;
using Tilewind.Content;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Loads a template and puts a copy of it below itself.</summary>
public sealed class AsyncLoadableSceneObject : ContextedUiBehaviour
{
    /// <summary>Loaded by itself; without it, <see cref="Load"/> says what to load.</summary>
    [Authored]
    internal string? _nameToLoadOnInit;

    private Transform? _holderTransform;
    private GenericResourceProvider? _genericResourceProvider;
    private string? _loadedName;
    private SceneObject? _instantiatedGo;

    /// <summary>
    /// The name is set only after the copy is made, so during a load this still answers for the
    /// previous one.
    /// </summary>
    public bool IsLoadedName(string? name) => name == _loadedName;

    public void Load(string? name, Action<SceneObject>? callback = null)
    {
        if (string.IsNullOrWhiteSpace(name))
            return;

        if (!string.IsNullOrWhiteSpace(_nameToLoadOnInit))
            throw new InvalidOperationException($"Can't load {name}: {_nameToLoadOnInit} is specified as the name to load");

        LazyInit();
        Load_Internal(name, callback).Forget();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _holderTransform = Transform;
        _genericResourceProvider = context.Resolve<GenericResourceProvider>();
        if (!string.IsNullOrWhiteSpace(_nameToLoadOnInit))
            Load_Internal(_nameToLoadOnInit, null).Forget();
    }

    protected override void UnInitWithContextInternal(IContext? context)
    {
        // Has to come before the provider is cleared, or the cached name would not be given back.
        ReleaseLoaded();
        _genericResourceProvider = null;
    }

    private async Task Load_Internal(string name, Action<SceneObject>? callback)
    {
        // Kept in a local because the field may be null after the await, when the provider is
        // still needed to release the name.
        GenericResourceProvider provider =
            _genericResourceProvider ?? throw new InvalidOperationException($"Can't load {name}: there is no context yet");
        SceneObject template = await provider.CacheAndLoadAsync<SceneObject>(this, name, AssetLoadPriority.InQueue);

        // The object may have gone while its part was loading.
        if (_genericResourceProvider is null)
        {
            provider.ReleaseCached(name);
            return;
        }

        // Works on the old copy and the old name, so it must run before both are overwritten.
        ReleaseLoaded();
        _instantiatedGo = Templates.Copy(template, _holderTransform);
        _loadedName = name;
        callback?.Invoke(_instantiatedGo);
    }

    private void ReleaseLoaded()
    {
        _instantiatedGo.OrNull()?.DestroyNow();
        _instantiatedGo = null;
        if (!string.IsNullOrWhiteSpace(_loadedName))
            _genericResourceProvider?.ReleaseCached(_loadedName);

        _loadedName = null;
    }
}
