/*
 * Keeps a pooled shadow under a flying transform while the shadow itself slides away by a given
 * distance. The root copies the followed position and the child _propellerShadow carries the
 * offset, so the two movements add up. OnInstantiate must have stored the resting pose before a
 * launch, because OnRelease puts that pose back for the next use.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Effects.Flights;

/// <summary>The shadow of something that flies over the board: the higher it is, the farther away the shadow lies.</summary>
public sealed class PropellerFlightShadowEffect : ActivePoolItem
{
    [Authored]
    internal UiRect _scaleContainer = null!;

    [Authored]
    internal Transform _propellerShadow = null!;

    private Vector3 _initialPosition;
    private Vector3 _initialScale;
    private Transform? _followTransform;
    private Tween? _tweener;

    public void LaunchFollowTransform(Transform followed, float duration, Vector3 scale, Vector3 shadowDistance, Curve? scaleEase)
    {
        // Multiplies the current scale, so without the reset in OnRelease a reused shadow would
        // grow or shrink with each launch.
        _scaleContainer.LocalScale *= scale;
        _followTransform = followed;
        // Places the shadow at once, before the tween reports its first change.
        Follow();
        _tweener = _propellerShadow.LocalMoveBy(shadowDistance, duration)
            .WithEase(scaleEase ?? Curve.Smooth)
            .Late()
            .WhenChanged(Follow)
            .WhenDone(() => SceneObject.Release());
    }

    public override void OnRelease()
    {
        if (Destroyed)
            return;

        _tweener?.Stop();
        _tweener = null;
        _scaleContainer.LocalScale = _initialScale;
        Transform.LocalPosition = _initialPosition;
        _propellerShadow.LocalPosition = Vector3.Zero;
        _followTransform = null;
        base.OnRelease();
    }

    public override void OnInstantiate()
    {
        _initialPosition = Transform.LocalPosition;
        _initialScale = _scaleContainer.LocalScale;
        base.OnInstantiate();
    }

    private void Follow()
    {
        // Once the followed transform is gone, the shadow stays at its last place while the tween
        // runs on to the release.
        if (_followTransform.IsAlive())
            Transform.Position = _followTransform.Position;
    }
}
