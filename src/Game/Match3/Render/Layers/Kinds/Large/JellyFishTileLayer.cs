/*
 * Applies to tiles carrying the JellyFish flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class JellyFishTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.JellyFish;
}
