/*
 * Returns the block to its rest pose in Init, then lets Show play the unfolding clip that the
 * subclass names.
 */
namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A large blocker that unfolds when it appears.</summary>
public abstract class ShownBlockLayerRenderer : DelayedAppearLayerRenderer
{
    protected abstract string ShowTile { get; }

    public override void Init()
    {
        base.Init();
        SkeletalAnimator?.ClearClips();
        SkeletalAnimator?.ShowAtRest();
    }

    public override void Show() => SkeletalAnimator?.Play(ShowTile);
}
