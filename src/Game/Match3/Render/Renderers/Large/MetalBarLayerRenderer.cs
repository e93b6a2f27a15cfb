/*
 * Lets the angle of the bar's preview be authored, 180 by default.
 */
namespace Tilewind.Match3.Render.Renderers.Large;

public sealed class MetalBarLayerRenderer : BarLayerRenderer
{
    [Authored]
    internal int _helpPanelAngle = 180;

    protected override int PreviewAngle => _helpPanelAngle;
}
