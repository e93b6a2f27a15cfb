namespace Tilewind.Content;

/// <summary>The cache as those see it who load and empty it.</summary>
public interface IResourceCacheHandle : IResourceCache
{
    bool IsLoading();

    /// <summary>Loads everything noted that is not there yet. One reload at a time.</summary>
    Task ReloadAllAsync();

    /// <summary>Gives back one reference; what nobody refers to is unloaded.</summary>
    void ReleaseCached(string? name);

    void ReleaseCached(IReadOnlyList<string?> names);

    /// <summary>Unloads everything that nobody refers to.</summary>
    void UnloadDead();

    /// <summary>Of the current or last reload, from 0 to 1.</summary>
    float Progress { get; }
}
