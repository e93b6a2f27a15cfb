using Engine.Clips;

namespace Tilewind.Match3.Render.Renderers.Creatures;

/// <summary>A creature whose figure stays out of sight until it appears.</summary>
public abstract class HiddenFigureLayerRenderer : DelayedAppearLayerRenderer
{
    [Authored]
    internal SkeletonView? _skeleton;

    public override void Show() => _skeleton?.SceneObject.SetActive(true);

    public override void Hide() => _skeleton?.SceneObject.SetActive(false);
}
