using Engine.Content;

namespace Tilewind.Content.Assets;

/// <summary>A picture that holds its atlas until nobody holds the picture.</summary>
public sealed class SpriteAssetInAtlas<T>(string name, T? asset, IAssetLoaded<Atlas> parentAtlas, int referenceCounter = 0)
    : BaseAssetLoaded<T>(name, asset, referenceCounter)
    where T : class
{
    private readonly IAssetLoaded<Atlas> _parentAtlas = parentAtlas;
    private bool _holdsAtlas = true;

    /// <summary>The picture may be asked for again before it is given up; then it needs its atlas again.</summary>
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
