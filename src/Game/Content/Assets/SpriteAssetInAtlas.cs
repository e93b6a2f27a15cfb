using Engine.Content;

namespace Tilewind.Content.Assets;

/// <summary>A sprite that retains its atlas while the sprite itself is referenced.</summary>
public sealed class SpriteAssetInAtlas<T>(string name, T? asset, IAssetLoaded<Atlas> parentAtlas, int referenceCounter = 0)
    : BaseAssetLoaded<T>(name, asset, referenceCounter)
    where T : class
{
    private readonly IAssetLoaded<Atlas> _parentAtlas = parentAtlas;
    private bool _holdsAtlas = true;

    /// <summary>Retains the sprite, and its atlas again if the sprite had been released but not yet freed.</summary>
    public override void Retain()
    {
        base.Retain();
        if (_holdsAtlas)
            return;

        _holdsAtlas = true;
        _parentAtlas.Retain();
    }

    public override void Dispose()
    {
        base.Dispose();
        if (!CanFree() || !_holdsAtlas)
            return;

        _holdsAtlas = false;
        _parentAtlas.Dispose();
    }

    public override IAssetLoaded<TOther> ConvertAsset<TOther>() =>
        new SpriteAssetInAtlas<TOther>(Name, Asset as TOther, _parentAtlas, ReferenceCounter);
}
