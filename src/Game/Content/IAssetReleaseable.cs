namespace Tilewind.Content;

/// <summary>A reference-counted asset.</summary>
public interface IAssetReleaseable : IDisposable
{
    int GetReferenceCounter();

    /// <summary>Adds a reference, which the caller must dispose once.</summary>
    void Retain();

    bool CanFree();

    /// <summary>Frees the asset itself.</summary>
    void Free();

    Type GetAssetType();

    /// <summary>Returns the same asset as another type, with a separate reference count.</summary>
    IAssetLoaded<TOther> ConvertAsset<TOther>()
        where TOther : class;
}
