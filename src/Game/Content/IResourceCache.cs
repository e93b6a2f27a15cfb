namespace Tilewind.Content;

/// <summary>Takes notes of what a screen needs, so that it can all be loaded together.</summary>
public interface IResourceCache
{
    /// <summary>Notes the resource; the next reload loads it.</summary>
    ICachedResource<T> CacheResource<T>(object caller, string name)
        where T : class;

    /// <summary>Notes the resource and loads it now.</summary>
    ICachedResource<T> CacheAndLoadResourceAsync<T>(
        object caller,
        string name,
        Action<T?>? onLoaded,
        Action<Exception>? onFailed,
        bool persistent,
        AssetLoadPriority priority)
        where T : class;
}
