namespace Tilewind.Content;

/// <summary>A reference to a cached resource. The cache may unload resources without references.</summary>
public interface ICachedResource<out T>
{
    /// <summary>Returns the resource, or null until it has loaded.</summary>
    T? Get();

    /// <summary>Returns this reference as another type.</summary>
    ICachedResource<TOther> Cast<TOther>()
        where TOther : class;

    void Release();
}
