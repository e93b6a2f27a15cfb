using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;

namespace Tilewind.Ui.Effects;

/// <summary>Gives a pooled object back to its pool after a time.</summary>
public sealed class AutoReleaseEffect : QzvComponent
{
    private const float NoTimer = -1;

    private PoolItem? _poolItem;
    private float _timer = NoTimer;
    private Action? _releaseAction;

    /// <summary>Starts the timer, in seconds; with less than 0 it never runs out.</summary>
    public void SetTime(float time)
    {
        _poolItem ??= SceneObject.Get<PoolItem>();
        if (_poolItem is null)
        {
            QzvDebug.LogError(LogCat.General, "AutoRelease can't find pool item component on attached object");
            Enabled = false;
            return;
        }

        _timer = time;
    }

    /// <summary>Sets an action that runs when the time is up. It doesn't run if the object is released earlier.</summary>
    public void SetCallback(Action? releaseCallback) => _releaseAction = releaseCallback;

    protected override void OnFrame()
    {
        if (_timer < 0)
            return;

        _timer -= FrameTime.Delta;
        if (_timer > 0)
            return;

        Action? released = _releaseAction;
        SceneObject.Release();
        released?.Invoke();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _timer = NoTimer;
        _releaseAction = null;
        if (_poolItem is null)
            return;

        _poolItem = null;
        SceneObject.Release();
    }

    protected override void OnDestroyed() => _releaseAction = null;
}
