/*
 * Names the clip that the base class plays when the pinata appears.
 */
namespace Tilewind.Match3.Render.Renderers.Large;

public sealed class GiantPinataLayerRenderer : ShownBlockLayerRenderer
{
    protected override string ShowTile => "Show";
}
