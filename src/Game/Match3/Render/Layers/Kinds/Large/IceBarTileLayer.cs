namespace Tilewind.Match3.Render.Layers.Kinds.Large;

public sealed class IceBarTileLayer : TileLayerBase
{
    /// <summary>The longest bar, in cells.</summary>
    public const int MAX_LENGTH = 11;

    public override TileLayerState State => TileLayerState.IceBar;
}
