namespace Tilewind.Match3.Render.Renderers;

/// <summary>Draws a layer that has no animations of its own.</summary>
public sealed class PlainLayerRenderer : TileLayerRendererBase;
