namespace Tilewind.Content;

/// <summary>Collects the resources that a screen needs, so that they can be loaded together.</summary>
public interface IResourceCache
{
    /// <summary>Registers the resource for the next reload.</summary>
    ICachedResource<T> CacheResource<T>(object caller, string name)
        where T : class;

    /// <summary>Registers the resource and starts loading it now.</summary>
    ICachedResource<T> CacheAndLoadResourceAsync<T>(
        object caller,
        string name,
        Action<T?>? onLoaded,
        Action<Exception>? onFailed,
        bool persistent,
        AssetLoadPriority priority)
        where T : class;
}
