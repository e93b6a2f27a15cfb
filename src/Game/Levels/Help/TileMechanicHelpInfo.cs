using Tilewind.Match3.Render.Layers;

namespace Tilewind.Levels.Help;

/// <summary>Explains a kind of tile.</summary>
public sealed class TileMechanicHelpInfo : MechanicHelpInfo
{
    /// <summary>The number of the bit in <see cref="TileLayerState"/>.</summary>
    public int TileLayerStateIndex { get; set; }

    public TileLayerState LayerState => TileLayerStateExtensions.GetTileLayerFromInt(TileLayerStateIndex);
}
