/*
 * Lets a particle effect trail a moving transform for a fixed time. Init attaches the follower,
 * starts the particles and plans the end, when both are stopped and the target is let go. The pool
 * callbacks toggle the scene object.
 */
using Engine.Motion;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects.Waves;

/// <summary>Leaves that the wind draws behind a tile that it moves.</summary>
public sealed class WindEffect : QzvComponent, IPoolItem
{
    private const float BlowingSeconds = 1.5f;

    [Authored]
    internal TransformFollower _follower = null!;

    [Authored]
    internal ParticleEffect _particleSystem = null!;

    private Tween? _end;

    public void Init(Transform target)
    {
        _follower.FollowThis(target, updatePosition: true);
        _particleSystem.Play();
        _end = Rx.Invoke(BlowingSeconds, _ =>
        {
            _particleSystem.Stop();
            _follower.FollowThis(null, updatePosition: true);
        });
    }

    public void OnInstantiate() => SceneObject.SetActive(false);

    public void OnSpawn() => SceneObject.SetActive(true);

    public void OnRelease()
    {
        // Without this, the planned end could still fire after release and cut short the next use.
        _end?.Stop();
        SceneObject.SetActive(false);
    }
}
