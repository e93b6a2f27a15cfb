/*
 * Gives the safe its own type with the behaviour of DelayedAppearLayerRenderer.
 */
namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class SafeLayerRenderer : DelayedAppearLayerRenderer;
