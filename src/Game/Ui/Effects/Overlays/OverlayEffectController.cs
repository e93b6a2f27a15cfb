/*
 * Times one pooled effect from Launch until it goes back to its pool. The countdown, a forced
 * release and disabling all end in ReturnToPool, which hands the object to the pool of its
 * PoolItem. OnRelease then hides it and tells whoever launched it.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;

namespace Tilewind.Ui.Effects.Overlays;

/// <summary>Returns an overlay effect to its pool when its time is over, on request, or when it is disabled.</summary>
public sealed class OverlayEffectController : QzvComponent, IPoolItem
{
    /// <summary>The seconds left; negative for an effect that stays.</summary>
    private float _timer = -1;
    private bool _watingForForceRelease;
    private Action<OverlayEffectController>? _releaseCallback;

    /// <summary>
    /// Resets the state left by an earlier use, since the same object is launched repeatedly.
    /// </summary>
    public void Launch(float releaseTime, Vector3 position, Action<OverlayEffectController>? releaseCallback)
    {
        _watingForForceRelease = false;
        _timer = releaseTime;
        Transform.Position = position;
        _releaseCallback = releaseCallback;
        if (SceneObject.Get<PoolItem>() is not null)
            return;

        QzvDebug.LogError(LogCat.General, "OverlayEffectController can't find pool item component on attached object");
        Enabled = false;
    }

    /// <summary>Releases the effect in the next frame.</summary>
    public void ForceRelease() => _watingForForceRelease = true;

    public void OnInstantiate() => SceneObject.SetActive(false);

    public void OnSpawn() => SceneObject.SetActive(true);

    public void OnRelease()
    {
        SceneObject.SetActive(false);
        // Cleared before the call, so one launch reports its release at most once.
        Action<OverlayEffectController>? callback = _releaseCallback;
        _releaseCallback = null;
        callback?.Invoke(this);
    }

    protected override void OnFrame()
    {
        // A negative time without a request leaves the effect alone. A time of 0.45 at 0.1 seconds
        // a frame reaches -0.05 in the fifth frame and releases it.
        if (_timer < 0 && !_watingForForceRelease)
            return;

        _timer -= FrameTime.Delta;
        if (_timer <= 0 || _watingForForceRelease)
            ReturnToPool();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        ReturnToPool();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _releaseCallback = null;
    }

    private void ReturnToPool()
    {
        _timer = 0;
        _watingForForceRelease = false;
        SceneObject.Get<PoolItem>()?.Pool?.Release(SceneObject);
    }
}
