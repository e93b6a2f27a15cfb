namespace Tilewind.Match3.Render.Layers.Views;

/// <summary>A layer that shows its template as it is.</summary>
public sealed class StillLayerView(ITileLayer layer) : TileLayerViewBase(layer);
