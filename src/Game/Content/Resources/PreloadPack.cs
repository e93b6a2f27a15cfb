namespace Tilewind.Content.Resources;

/// <summary>A group of resources that are registered together and looked up by key once loaded.</summary>
public sealed class PreloadPack<T>
    where T : class
{
    private readonly Dictionary<string, ICachedResource<T>> _resources = [];

    public void AddResourceToPreload<TResource>(object caller, string key, IResourceCache resourceCache)
        where TResource : class =>
        AddResourceToPreloadWithKey<TResource>(caller, key, key, resourceCache);

    public void AddResourceToPreloadWithKey<TResource>(object caller, string key, string name, IResourceCache resourceCache)
        where TResource : class =>
        _resources[key] = resourceCache.CacheResource<TResource>(caller, name).Cast<T>();

    public bool Contains(string key) => _resources.ContainsKey(key);

    /// <summary>Returns the resource, or null if the key is unknown or it has not loaded yet.</summary>
    public T? GetResource(string key) => _resources.GetValueOrDefault(key)?.Get();

    public List<T?> GetAllResources() => [.. _resources.Values.Select(static resource => resource.Get())];

    public void DisposeResources()
    {
        foreach (ICachedResource<T> resource in _resources.Values)
            resource.Release();

        _resources.Clear();
    }
}
