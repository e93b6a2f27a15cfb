using Engine.Clips;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.DiscoBalls;

public sealed class SdbRewardViewPresenter : ModalsViewPresenter, ISdbRewardViewPresenter
{
    [Authored]
    internal string _animationName = "idle";

    [Authored]
    internal SkeletonView _skeletonGraphic = null!;

    protected override void OnShow()
    {
        base.OnShow();
        _skeletonGraphic.Play(_animationName, loops: true);
    }
}
