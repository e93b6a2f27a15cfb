/*
 * Gives a pooled burst the look of the tile it destroys: the shards take the tile's sprite and the
 * images a colour. Both stay until set again, so each use needs both calls.
 */
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.Effects.Art;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Effects.Simple;

/// <summary>A tile bursts under a lightning bolt.</summary>
public sealed class BoltTileDestroyEffect : ActivePoolItem
{
    [Authored]
    internal List<Drawable> _images = [];

    [Authored]
    internal List<PictureShards> _pieces = [];

    /// <summary>Seconds that the destruction takes.</summary>
    [Authored]
    internal float destroyTime;

    public void SetExplosionPieceMaterial(TileViewData tile) => _pieces.ForEach(pieces => pieces.Picture = tile.Sprite);

    public void SetColor(Tint color) => _images.ForEach(image => image.Color = color);
}
