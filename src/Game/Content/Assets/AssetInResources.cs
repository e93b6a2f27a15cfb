namespace Tilewind.Content.Assets;

/// <summary>An asset that came with the program and needs no bundle.</summary>
public sealed class AssetInResources<T>(string name, T? asset, int referenceCounter = 0)
    : BaseAssetLoaded<T>(name, asset, referenceCounter)
    where T : class
{
    public override IAssetLoaded<TOther> ConvertAsset<TOther>() =>
        new AssetInResources<TOther>(Name, Asset as TOther, ReferenceCounter);
}
