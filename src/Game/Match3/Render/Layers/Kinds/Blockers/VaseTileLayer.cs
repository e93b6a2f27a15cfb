/*
 * Applies to tiles carrying the Vase flag, which also suppresses MoneyBagTileLayer; drawn 1.5
 * tiles large.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class VaseTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Vase;

    protected override float Size => 1.5f;
}
