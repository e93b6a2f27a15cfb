using Engine.Clips;
using Engine.Motion;

namespace Tilewind.Ui.Effects;

/// <summary>Fades a group of figures together.</summary>
public sealed class SkeletonGroupAlphaTweener(IEnumerable<SkeletonView> skeletons)
{
    private readonly List<SkeletonView> _skeletons = [.. skeletons];

    /// <summary>Replaces a running fade.</summary>
    public void TweenAlphaTo(float alpha, float seconds)
    {
        this.StopTweens();
        foreach (SkeletonView skeleton in _skeletons)
            skeleton.FadeTo(alpha, seconds).OwnedBy(this);
    }
}
