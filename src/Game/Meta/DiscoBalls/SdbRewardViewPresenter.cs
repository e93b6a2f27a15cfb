using Engine.Clips;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.DiscoBalls;

public sealed class SdbRewardViewPresenter : ModalsViewPresenter, ISdbRewardViewPresenter
{
    [Authored]
    internal string _animationName = "idle";

    [Authored]
    internal SkeletonView _skeletonGraphic = null!;

    /// <summary>The mark at which a clip asks for its sound. This prize appears in silence.</summary>
    public void PlayCustomAnimationSound()
    {
    }

    protected override void OnShow()
    {
        base.OnShow();
        _skeletonGraphic.Play(_animationName, loops: true);
    }
}
