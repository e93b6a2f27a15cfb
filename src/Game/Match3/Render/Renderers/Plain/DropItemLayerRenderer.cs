/*
 * Gives the drop item its own renderer type while taking its behaviour unchanged from the base
 * class.
 */
namespace Tilewind.Match3.Render.Renderers.Plain;

public sealed class DropItemLayerRenderer : TileLayerRendererBase;
