namespace Tilewind.Content;

/// <summary>Refers to what came with the program, which never has to load.</summary>
public sealed class BuiltInResourceCache : IResourceCacheHandle
{
    public float Progress => 1;

    public ICachedResource<T> CacheResource<T>(object caller, string name)
        where T : class =>
        new BuiltInResource<T>(name);

    public ICachedResource<T> CacheAndLoadResourceAsync<T>(
        object caller,
        string name,
        Action<T?>? onLoaded,
        Action<Exception>? onFailed,
        bool persistent,
        AssetLoadPriority priority)
        where T : class
    {
        var resource = new BuiltInResource<T>(name);
        onLoaded?.Invoke(resource.Get());
        return resource;
    }

    public bool IsLoading() => false;

    public Task ReloadAllAsync() => Task.CompletedTask;

    public void ReleaseCached(string name)
    {
        // It stays open as long as the program runs.
    }
}
