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

    private Action? _currentOnDestroyCallback;

    public void PlayIdle() => _skeleton?.Play(_idleAnimName, loops: true);

    public void PlayDestroy(Action? onDone)
    {
        _currentOnDestroyCallback = onDone;
        if (_skeleton?.Play(_destroyAnimName) is { } destroying)
            destroying.Completed = _ => EndDestroy();
        else
            EndDestroy();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EndDestroy();
    }

    private void EndDestroy()
    {
        Action? callback = _currentOnDestroyCallback;
        _currentOnDestroyCallback = null;
        callback?.Invoke();
    }
}
