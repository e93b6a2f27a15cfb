/*
 * Plays the vase's clip for the hits that are left and its breaking at the end. PlayDestroy hands
 * the caller's callback to _destroyEnd, which is completed by the end of the clip or by the object
 * being disabled.
 */
using Engine.Clips;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class VaseLayerRenderer : TileLayerRendererBase
{
    [Authored]
    internal SkeletonView? _skeleton;

    // By the hits that are left.
    [Authored]
    internal string _idleAnimLayer3 = "Idle";

    [Authored]
    internal string _idleAnimLayer2 = "Match";

    [Authored]
    internal string _idleAnimLayer1 = "Match2";

    [Authored]
    internal string _destroyAnim = "Destroy";

    [Authored]
    internal bool _idleLooping;

    private readonly AwaitedEnd _destroyEnd = new();

    /// <summary>Whether a hit also shakes what stands in the vase.</summary>
    [field: Authored]
    public bool AllowShakeOnHit { get; internal set; }

    public void ResetView(int layer)
    {
        // Layers above 3 look like 3, and 1 or less falls to the last clip.
        string clip = layer switch
        {
            >= 3 => _idleAnimLayer3,
            2 => _idleAnimLayer2,
            _ => _idleAnimLayer1,
        };
        _skeleton?.Play(clip, _idleLooping);
    }

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        _skeleton.PlayToEnd(_destroyAnim, _destroyEnd.Come);
    }

    public override void PlayTapFeedback(ITileLayerView? layerView)
    {
        base.PlayTapFeedback(layerView);
        if (_skeleton?.Playing is { } playing)
            _skeleton.Play(playing.Name);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A vase switched off in mid-clip would otherwise leave the caller of PlayDestroy waiting.
        _destroyEnd.Come();
    }
}
