/*
 * Names the clip that the base class plays to unfold the bush.
 */
namespace Tilewind.Match3.Render.Renderers.Large;

public sealed class BushLayerRenderer : ShownBlockLayerRenderer
{
    protected override string ShowTile => "BushTile_Show";
}
