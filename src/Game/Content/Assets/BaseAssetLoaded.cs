/*
 * Keeps an asset together with a count of its users: Retain adds one and Dispose takes one away.
 * Dispose does not clear the asset itself; that takes a call of Free, for which CanFree gives the
 * condition.
 */
using Tilewind.App.Logging;

namespace Tilewind.Content.Assets;

/// <summary>A reference-counted asset.</summary>
public abstract class BaseAssetLoaded<T> : IAssetLoaded<T>
    where T : class
{
    protected BaseAssetLoaded(string name, T? asset, int referenceCounter = 0)
    {
        Name = name;
        Asset = asset;
        ReferenceCounter = referenceCounter;
        // A missing asset is logged but still gives an object, whose IsLoaded is false.
        if (!asset.IsAlive())
            QzvDebug.LogError(LogCat.AssetBundle, $"[Base] Failed to load {name}");
    }

    public string Name { get; }

    public bool IsLoaded => Asset.IsAlive();

    protected T? Asset { get; private set; }

    protected int ReferenceCounter { get; private set; }

    public T? Get() => Asset;

    public int GetReferenceCounter() => ReferenceCounter;

    public virtual void Retain() => ReferenceCounter++;

    /// <summary>
    /// With the default count of 0, a new object can be freed until its first Retain.
    /// </summary>
    public bool CanFree() => ReferenceCounter < 1;

    public void Free() => Asset = null;

    public Type GetAssetType() => Asset?.GetType() ?? throw new InvalidOperationException($"{Name} has been freed");

    public abstract IAssetLoaded<TOther> ConvertAsset<TOther>()
        where TOther : class;

    public virtual void Dispose() => ReferenceCounter--;
}
