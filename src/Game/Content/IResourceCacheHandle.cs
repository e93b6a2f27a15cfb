namespace Tilewind.Content;

/// <summary>The operations that load and empty the resource cache.</summary>
public interface IResourceCacheHandle : IResourceCache
{
    bool IsLoading();

    /// <summary>Loads all registered resources that are missing. Only one reload runs at a time.</summary>
    Task ReloadAllAsync();

    /// <summary>Releases one reference. A resource without references is unloaded.</summary>
    void ReleaseCached(string? name);

    void ReleaseCached(IReadOnlyList<string?> names);

    /// <summary>Unloads everything that is not referenced.</summary>
    void UnloadDead();

    /// <summary>The progress of the current or last reload, from 0 to 1.</summary>
    float Progress { get; }
}
