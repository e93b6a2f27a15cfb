/*
 * Supplies the idle clip that the shared creature logic returns to.
 */
namespace Tilewind.Match3.Render.Renderers.Creatures;

public sealed class BirdLayerRenderer : CreatureLayerRenderer
{
    [Authored]
    internal string _idleAnimName = "idle";

    protected override string IdleAnimation => _idleAnimName;
}
