namespace Tilewind.Content;

/// <summary>Counts who holds an asset.</summary>
public interface IAssetReleaseable : IDisposable
{
    int GetReferenceCounter();

    /// <summary>One more holder, who disposes once.</summary>
    void Retain();

    bool CanFree();

    /// <summary>Lets go of the asset itself.</summary>
    void Free();

    Type GetAssetType();

    /// <summary>The same asset seen as another type, with a count of its own from here on.</summary>
    IAssetLoaded<TOther> ConvertAsset<TOther>()
        where TOther : class;
}
