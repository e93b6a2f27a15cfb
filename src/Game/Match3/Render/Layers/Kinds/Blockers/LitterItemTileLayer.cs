/*
 * Applies to tiles carrying the Litter flag, drawn two tiles large.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class LitterItemTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Litter;

    protected override float Size => 2;
}
