using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers;

/// <summary>One kind of layer that tiles are drawn in. All tiles of a level share it.</summary>
public interface ITileLayer
{
    /// <summary>The layer's flag.</summary>
    TileLayerState State { get; }

    /// <summary>The sorting order among the layers of a tile; lower ones are drawn further back.</summary>
    int CurrentOrder { get; }

    /// <summary>Whether a tile in this state shows the layer.</summary>
    bool IsRenderer(TileLayerState layerState);

    /// <summary>Turns and sizes the object that draws the layer of a tile.</summary>
    void ConfigurateRenderer(Tile tile, UiRect rendererTransform);
}
