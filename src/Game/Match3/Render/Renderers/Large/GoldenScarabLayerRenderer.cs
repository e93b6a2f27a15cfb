using System.Globalization;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A beetle under layers of sand.</summary>
public sealed class GoldenScarabLayerRenderer : DelayedAppearLayerRenderer
{
    private const string HideLayer = "HideLayer";

    private readonly AwaitedEnd _destroyEnd = new();

    /// <summary>Seconds that the effects last and that the destroyed beetle stays.</summary>
    [field: Authored]
    public float DestroyDuration { get; internal set; } = 1;

    /// <summary>Shows the layers that the beetle begins with, one for each hit.</summary>
    public void ShowLayers(int count)
    {
        SkeletalAnimator?.SetSkin(count.ToString(CultureInfo.InvariantCulture));
        SkeletalAnimator?.ClearClips();
        SkeletalAnimator?.ShowAtRest();
    }

    public void PlayHit(int hp)
    {
        if (hp > 0)
            SkeletalAnimator?.Play($"{HideLayer}{hp}");
    }

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        PlayHit(1);
        InvokeWhileShown(DestroyDuration, _destroyEnd.Come);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _destroyEnd.Come();
    }
}
