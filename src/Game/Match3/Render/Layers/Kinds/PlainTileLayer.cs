namespace Tilewind.Match3.Render.Layers.Kinds;

/// <summary>The layer of a kind of tile that needs no settings of its own.</summary>
public sealed class PlainTileLayer(TileLayerState state) : TileLayerBase
{
    public override TileLayerState State { get; } = state;
}
