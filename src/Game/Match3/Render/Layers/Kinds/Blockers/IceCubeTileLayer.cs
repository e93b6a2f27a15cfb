/*
 * Applies to tiles carrying the IceCube flag, drawn 1.5 tiles large.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class IceCubeTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.IceCube;

    protected override float Size => 1.5f;
}
