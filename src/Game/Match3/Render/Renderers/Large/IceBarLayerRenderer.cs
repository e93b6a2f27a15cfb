/*
 * Gives the ice bar its own component type, with all behaviour inherited.
 */
namespace Tilewind.Match3.Render.Renderers.Large;

public sealed class IceBarLayerRenderer : BarLayerRenderer;
