namespace Tilewind.Content;

/// <summary>One reference to a resource; the cache may give up a resource that nobody refers to.</summary>
public interface ICachedResource<out T>
{
    /// <summary>Null until it has been loaded.</summary>
    T? Get();

    /// <summary>The same reference, seen as another type.</summary>
    ICachedResource<TOther> Cast<TOther>()
        where TOther : class;

    void Release();
}
