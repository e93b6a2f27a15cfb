namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>A stone that may hold a scarab. What it holds shows once a single hit is left.</summary>
public sealed class GoldenScarabLayerRenderer : DelayedAppearLayerRenderer
{
    private const int HitsToOpen = 2;
    private const string FullSkin = "Full";

    private readonly AwaitedEnd _destroyEnd = new();

    /// <summary>Seconds that the effects last and that the destroyed stone stays.</summary>
    [field: Authored]
    public float DestroyDuration { get; internal set; } = 1;

    /// <summary>Shows the stone as it is, without an animation.</summary>
    /// <param name="hitsLeft">The hits that it still takes. A stone whose scarab was found has 0 left and stands empty.</param>
    /// <param name="isFull">Whether it holds a scarab. A closed stone does not show that.</param>
    public void ShowStone(int hitsLeft, bool isFull)
    {
        SkeletalAnimator?.SetSkin(hitsLeft switch
        {
            > HitsToOpen => "Banded",
            HitsToOpen => "Closed",
            _ => isFull ? FullSkin : "Empty",
        });
    }

    public void PlayHit() => SkeletalAnimator?.Play("Hit");

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        SkeletalAnimator?.Play("Destroy");
        InvokeWhileShown(DestroyDuration, _destroyEnd.Come);
    }

    /// <summary>Shows what the player looks for.</summary>
    public override void PlayPreview() => SkeletalAnimator?.SetSkin(FullSkin);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _destroyEnd.Come();
    }
}
