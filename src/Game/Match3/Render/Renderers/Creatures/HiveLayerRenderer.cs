/*
 * Behaves entirely as the shared container logic, with no additions.
 */
namespace Tilewind.Match3.Render.Renderers.Creatures;

public sealed class HiveLayerRenderer : EmptyingLayerRenderer;
