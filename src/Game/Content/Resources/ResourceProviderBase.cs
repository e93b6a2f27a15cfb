/*
 * Turns the callback-style loads of a shared resource cache into tasks, and keeps a pack of
 * preloaded objects beside them. InitializeByContext has to run first, because it resolves the
 * handle that loading, releasing and disposal all use. A load hands two callbacks to that handle,
 * and Deliver or the failure callback settles the task. GetPreloaded and GetAllPreloaded look only
 * in the pack and start no load. DisposeResources sets a flag that Deliver reads when a result
 * arrives.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;

namespace Tilewind.Content.Resources;

/// <summary>Preloads a set of resources, loads others on demand, and releases all of them.</summary>
public abstract class ResourceProviderBase(bool persistent = false) : IContextInitializable, IContextReleasable
{
    private readonly bool _persistent = persistent;
    private bool _disposed;
    private IResourceCacheHandle _resourceCacheHandle = null!;

    protected PreloadPack<object> PreloadedResourcePack { get; } = new();

    public virtual void InitializeByContext(IContext context)
    {
        // The handle is set before the hook runs, so an override of the hook can already load
        // through it.
        _resourceCacheHandle = context.Resolve<IResourceCacheHandle>();
        OnInitializeByContext(context);
    }

    public virtual void ReleaseByContext(IContext context) => OnReleaseByContext(context);

    /// <summary>
    /// Loads a resource, and fails if it does not exist. The caller releases it with <see cref="ReleaseCached(string)"/>.
    /// </summary>
    public virtual Task<T> CacheAndLoadAsync<T>(object caller, string name, AssetLoadPriority priority)
        where T : class
    {
        var loading = new TaskCompletionSource<T>();
        _resourceCacheHandle.CacheAndLoadResourceAsync<T>(
            caller,
            name,
            resource => Deliver(loading, name, resource),
            failure => loading.TrySetException(failure),
            _persistent,
            priority);
        return loading.Task;
    }

    public virtual void ReleaseCached(string name) => _resourceCacheHandle.ReleaseCached(name);

    public virtual void ReleaseCached(IReadOnlyList<string> names) => _resourceCacheHandle.ReleaseCached(names);

    /// <summary>Registers the resources to preload. The cache's next reload loads them.</summary>
    public abstract void CacheResources(IResourceCache resourceCache);

    /// <summary>Returns the preloaded resource of that name, or null.</summary>
    public T? GetPreloaded<T>(string name)
        where T : class
    {
        try
        {
            // A missing name and a stored null both fail this pattern and give null, and Contains
            // only picks the log text. A resource of another class fails the cast instead, which
            // surfaces as a ResourceProviderException.
            if (PreloadedResourcePack.GetResource(name) is { } resource)
                return (T)resource;

            CrashLoggerService.Log(PreloadedResourcePack.Contains(name)
                ? $"ResourceProvider: key value is null: {name}"
                : $"ResourceProvider: res key not found: {name}");
            return null;
        }
        catch (Exception failure)
        {
            throw new ResourceProviderException($"ResourceProviderException when loading {name}: {failure.Message}");
        }
    }

    public IEnumerable<T> GetAllPreloaded<T>()
        where T : class
    {
        foreach (object? resource in PreloadedResourcePack.GetAllResources())
        {
            // The pattern passes over nulls as well as resources of other classes.
            if (resource is T wanted)
                yield return wanted;
        }
    }

    /// <summary>Releases the preloaded resources and cancels running loads.</summary>
    public void DisposeResources()
    {
        OnDisposeResources();
        PreloadedResourcePack.DisposeResources();
        // A pending load is not interrupted here; its task becomes cancelled only once its result
        // reaches Deliver.
        _disposed = true;
        _resourceCacheHandle.UnloadDead();
    }

    protected virtual void OnInitializeByContext(IContext context)
    {
    }

    protected virtual void OnReleaseByContext(IContext context)
    {
    }

    protected virtual void OnDisposeResources()
    {
    }

    private void Deliver<T>(TaskCompletionSource<T> loading, string name, T? resource)
        where T : class
    {
        // This test comes first, so after disposal even a missing resource ends as a cancellation
        // and not as FileNotFoundException.
        if (_disposed)
            loading.TrySetCanceled();
        else if (resource is null)
            loading.TrySetException(new FileNotFoundException($"There is no {typeof(T).Name} of the name {name}"));
        else
            loading.TrySetResult(resource);
    }
}
