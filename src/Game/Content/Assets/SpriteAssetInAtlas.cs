using Engine.Content;

namespace Tilewind.Content.Assets;

/// <summary>A picture that holds its atlas until nobody holds the picture.</summary>
public sealed class SpriteAssetInAtlas<T>(string name, T? asset, IAssetLoaded<Atlas> parentAtlas, int referenceCounter = 0)
    : BaseAssetLoaded<T>(name, asset, referenceCounter)
    where T : class
{
    private readonly IAssetLoaded<Atlas> _parentAtlas = parentAtlas;

    public override void Dispose()
    {
        base.Dispose();
        if (CanFree())
            _parentAtlas.Dispose();
    }

    public override IAssetLoaded<TOther> ConvertAsset<TOther>() =>
        new SpriteAssetInAtlas<TOther>(Name, Asset as TOther, _parentAtlas, ReferenceCounter);
}
