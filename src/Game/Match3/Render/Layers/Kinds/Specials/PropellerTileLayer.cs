/*
 * Applies to tiles carrying the Propeller flag, without resizing their object.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Specials;

public sealed class PropellerTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Propeller;
}
