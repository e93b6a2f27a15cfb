/*
 * Moves a rocket and its shadow from one cell to another along a pair of paths. Launch chooses the
 * left or right pair and starts a follower on each path; a tween then copies the followers to the
 * visible transforms and scales them by the curves of the settings. When the rocket's path
 * completes, Land reports the hit, hides the images and starts the wait after which the effect
 * releases itself. OnRelease stops what still runs, and OnSpawn shows the images for the next
 * flight.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Settings;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Match3.Render.Effects.Flights;

/// <summary>A rocket in an arc to its cell, and its shadow in a flatter one.</summary>
public sealed class FireWorksFlightEffect : ActivePoolItem
{
    // Rotates the pictures, which point upwards, to the right, where paths begin.
    private static readonly Quaternion s_rocketAngle = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 270 * MathF.PI / 180);

    [Authored]
    internal Transform _rocket = null!;

    [Authored]
    internal Transform _shadow = null!;

    [Authored]
    internal BoneDrivenPathHolder _leftPath = null!;

    [Authored]
    internal BoneDrivenPathHolder _rightPath = null!;

    [Authored]
    internal BoneDrivenPathHolder _leftShadowPath = null!;

    [Authored]
    internal BoneDrivenPathHolder _rightShadowPath = null!;

    /// <summary>The images that are visible only during the flight.</summary>
    [Authored]
    internal List<Drawable> _imagesToEnableDisable = [];

    private Tween? _tweener;
    /// <summary>
    /// The wait from the landing to the release. OnRelease stops it, so that an earlier release is
    /// not followed by a second one.
    /// </summary>
    private Tween? _release;
    private Action? _callback;

    private BoneDrivenPathHolder[] Paths => [_leftPath, _rightPath, _leftShadowPath, _rightShadowPath];

    /// <summary>Whether the arc bends to the right; from the edges of the board it bends inwards.</summary>
    public static bool BendsRight(Vector2 source, Vector2 target, int boardWidth, float edge)
    {
        // A target in another column decides the bend alone: from X 2 to X 5 it is right.
        if (target.X != source.X)
            return target.X > source.X;

        // Decides for flights within one column. With a width of 9 and an edge of 0.5, X 0 bends
        // right, X 8 bends left because its distance of 0 from the last column is not above 0.5,
        // and X 4 bends right.
        return Math.Abs(source.X) <= edge || Math.Abs(source.X - (boardWidth - 1)) > edge;
    }

    /// <summary>Flies from one place of the board to another, both in cells.</summary>
    public void Launch(
        Vector2 source,
        Vector2 target,
        float duration,
        int boardWidth,
        IGridController gridController,
        FireWorksEffectSettings settings,
        Action reached)
    {
        _callback = reached;
        bool right = BendsRight(source, target, boardWidth, settings.FireWorksTargetPositionOffset);
        var start = new Vector3(gridController.ToDisplacedWorldPosition(source), 0);
        var end = new Vector3(gridController.ToDisplacedWorldPosition(target), 0);
        Transform.Position = start;

        // Only the rocket's path leads to Land; the shadow's path just finishes its follower, so
        // the hit is reported by one of the two.
        FollowingTransform rocketPath =
            TakeOff(right ? _rightPath : _leftPath, start, end, duration, follower => Land(follower, settings));
        FollowingTransform shadowPath =
            TakeOff(right ? _rightShadowPath : _leftShadowPath, start, end, duration, static follower => follower.Finish());
        _tweener = Tweens.Value(0, 1, duration, progress =>
        {
            Vector3 scale = new(
                settings.FireWorksFlightScaleCurveX.At(progress),
                settings.FireWorksFlightScaleCurveY.At(progress),
                settings.FireWorksFlightScaleCurveZ.At(progress));
            Copy(rocketPath.Transform, _rocket, scale);
            Copy(shadowPath.Transform, _shadow, scale);
        }).Late();
        // Places both pictures at once, so that they do not stand where the last flight left them
        // until the tween takes its first step.
        Copy(rocketPath.Transform, _rocket, Vector3.One);
        Copy(shadowPath.Transform, _shadow, Vector3.One);
    }

    public override void OnInstantiate()
    {
        foreach (BoneDrivenPathHolder path in Paths)
            path.SceneObject.SetActive(false);

        base.OnInstantiate();
    }

    public override void OnSpawn()
    {
        // The previous flight hid the images when it landed.
        ShowImages(areShown: true);
        base.OnSpawn();
    }

    public override void OnRelease()
    {
        _tweener?.Stop();
        _tweener = null;
        _release?.Stop();
        // Leaves a path that completes after the release with nothing to report.
        _callback = null;
        base.OnRelease();
    }

    private static FollowingTransform TakeOff(
        BoneDrivenPathHolder path, Vector3 start, Vector3 end, float duration, Action<FollowingTransform> completed)
    {
        path.SceneObject.SetActive(true);
        // The path needs its ends before a follower can be taken from its start position.
        path.SetPositions(start, end);
        FollowingTransform follower = path.GetFollowingTransformFromStartPosition();
        follower.Start(duration);
        path.Completed += () => completed(follower);
        return follower;
    }

    private static void Copy(Transform from, Transform to, Vector3 scale)
    {
        to.Position = from.Position;
        to.Rotation = from.Rotation * s_rocketAngle;
        to.LocalScale = scale;
    }

    private void Land(FollowingTransform follower, FireWorksEffectSettings settings)
    {
        follower.Finish();
        Action? callback = _callback;
        // Cleared before the call, so the hit is not reported twice if the callback leads back
        // here.
        _callback = null;
        callback?.Invoke();
        ShowImages(areShown: false);
        _release = Rx.Invoke(settings.ReleaseFireWorksRocketTargetFx, _ => SceneObject.Release());
        _tweener?.Stop();
    }

    private void ShowImages(bool areShown) => _imagesToEnableDisable.ForEach(image => image.Enabled = areShown);
}
