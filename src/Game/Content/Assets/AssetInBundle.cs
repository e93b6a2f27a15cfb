using Tilewind.Content.Bundles;

namespace Tilewind.Content.Assets;

/// <summary>An asset that holds its bundle for as long as it is held itself.</summary>
public sealed class AssetInBundle<T>(string name, T? asset, ILoadedBundle bundle, int referenceCounter = 0)
    : BaseAssetLoaded<T>(name, asset, referenceCounter)
    where T : class
{
    private readonly ILoadedBundle _bundle = bundle;

    public override void Retain()
    {
        base.Retain();
        _bundle.Retain(Name);
    }

    public override void Dispose()
    {
        base.Dispose();
        _bundle.Release(Name);
    }

    public override IAssetLoaded<TOther> ConvertAsset<TOther>() =>
        new AssetInBundle<TOther>(Name, Asset as TOther, _bundle, ReferenceCounter);
}
