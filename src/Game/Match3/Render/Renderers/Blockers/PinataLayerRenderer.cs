/*
 * Loops a pinata's idle clip and plays its destroy clip. The callback of PlayDestroy runs once, at
 * the clip's end or when the layer is disabled before that, because both go through one
 * AwaitedEnd.
 */
using Engine.Clips;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class PinataLayerRenderer : TileLayerRendererBase
{
    [Authored]
    internal SkeletonView? _skeleton;

    [Authored]
    internal string _idleAnimName = "idle";

    [Authored]
    internal string _destroyAnimName = "destroy";

    private readonly AwaitedEnd _destroyEnd = new();

    public void PlayIdle() => _skeleton?.Play(_idleAnimName, loops: true);

    public void PlayDestroy(Action? onDone)
    {
        _destroyEnd.Begin(onDone);
        _skeleton.PlayToEnd(_destroyAnimName, _destroyEnd.Come);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _destroyEnd.Come();
    }
}
