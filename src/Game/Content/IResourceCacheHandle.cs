namespace Tilewind.Content;

/// <summary>The cache as those see it who load and empty it.</summary>
public partial interface IResourceCacheHandle : IResourceCache
{
    bool IsLoading();

    /// <summary>Loads everything noted that is not there yet. One reload at a time.</summary>
    Task ReloadAllAsync();

    void ReleaseCached(string name);

    /// <summary>Of the current or last reload, from 0 to 1.</summary>
    float Progress { get; }
}
