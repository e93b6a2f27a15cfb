/*
 * Applies to tiles carrying the Penguin flag, drawn 1.5 tiles large.
 */
namespace Tilewind.Match3.Render.Layers.Kinds.Creatures;

public sealed class PenguinTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.Penguin;

    protected override float Size => 1.5f;
}
