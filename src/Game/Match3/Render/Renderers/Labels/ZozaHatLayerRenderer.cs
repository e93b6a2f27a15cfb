/*
 * Gives the hat layer a renderer type of its own, with all behaviour inherited.
 */
namespace Tilewind.Match3.Render.Renderers.Labels;

public sealed class ZozaHatLayerRenderer : TileLayerRendererBase;
