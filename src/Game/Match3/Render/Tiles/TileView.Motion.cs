/*
 * Moves, scales and fades the tile's object, either step by step from its motion controller or
 * through tweens. UpdatePositionDependentProperties copies the current position to the object and
 * its layers, and drives the fade that ActivateFadeIn has prepared. The tween methods return their
 * tween so that the caller can chain or end it, while SpawnFromPosition and FadeInAppear run on
 * their own. ShowPartly is shared by both kinds of fade and ties scale and opacity to one progress
 * value.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Playback;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Match3.Render.Tiles;

// Position, scale and rotation tweens.
public sealed partial class TileView
{
    /// <summary>
    /// The heights between which a falling tile grows; Off when no such fade is under way.
    /// </summary>
    private FadeInControlPair _fadeInControlPair = FadeInControlPair.Off;

    /// <summary>Whether the tile has just come in and grows as it falls.</summary>
    public bool FadeInModeActive =>
        _fadeInControlPair.FadeInEndY > 0 && TileMotionController.Mode == TileTransformMode.FreeFall;

    public void UpdatePositionDependentProperties()
    {
        // In zero gravity something else moves the object, such as the fall in TileRevealer, and
        // writing the position here would pull it back.
        if (TileMotionController.Mode == TileTransformMode.ZeroGravity || _gridController is null)
            return;

        Transform.LocalPosition = LocalPosition;
        SetGlow(false);
        foreach (ITileLayerView view in _viewsList)
            view.OnCoordsChanged(TileMotionController.Position);

        if (FadeInModeActive)
            FadeIn();
    }

    public void ResetScale() => Transform.LocalScale = Vector3.One;

    public void ActivateFadeIn(float startY, float endY)
    {
        // The end has to be above 0 for FadeInModeActive to become true; until FadeIn runs, the
        // tile stays at scale and alpha 0.
        _fadeInControlPair = new FadeInControlPair(startY, endY);
        ShowPartly(0);
    }

    /// <summary>Keeps the tile unseen for <paramref name="delay"/> seconds, and then lets it grow and become opaque.</summary>
    public Tween FadeInAfter(float delay, float duration)
    {
        // Hides the tile at once, since the tween shows its first value only after the delay.
        ShowPartly(0);
        return Tweens.Value(0, 1, duration, ShowPartly, Transform).After(delay);
    }

    public Tween TweenLocalPosition(
        Coords from,
        Coords to,
        float duration,
        List<Vector3>? path,
        Curve? curve,
        Action? callback)
    {
        UpdatePositionDependentProperties();
        Tween tween;
        // A path with points takes precedence over the two cells and starts from where the tile is
        // now. Without one, the tile is first set to the starting cell.
        if (path is { Count: > 0 })
        {
            tween = Transform.LocalMoveAlong(path, duration);
        }
        else
        {
            Transform.LocalPosition = new Vector3(_gridController!.ToLocalPosition(from), 0);
            tween = Transform.LocalMoveTo(new Vector3(_gridController.ToLocalPosition(to), 0), duration);
        }

        // A given curve replaces the default easing.
        _ = curve is null ? tween.WithEase(Ease.InOutCubic) : tween.WithEase(curve);
        return tween.WhenStopped(() => Call(callback));
    }

    public Tween TweenAddRotation(float degrees, float duration) =>
        Transform.TurnBy(degrees, duration).WithEase(Ease.InOutCubic);

    public Tween ShrinkScaleTo(float duration, float targetScale, Curve curve) =>
        Transform.ScaleTo(targetScale, duration).WithEase(curve);

    public void SpawnFromPosition(Vector3 endPosition, float duration, FollowingTransform? pathToFollow, float trailLifeTime)
    {
        void Follow()
        {
            // Skips the step if there is no path or its object is gone, which leaves the tile
            // where it was.
            if (pathToFollow?.Transform.OrNull() is { } point)
                Transform.Position = point.Position;
        }

        pathToFollow?.Start(duration);
        // Moves the tile to the beginning of the path before the trail is created, so the trail
        // does not start in the target cell.
        Follow();
        _fxRenderer!.SpawnBoosterTrail(Transform, trailLifeTime);
        // The tween's value is not used; it only calls Follow during the flight. At the end the
        // tile is set to endPosition, so it arrives exactly even if the path stopped elsewhere.
        Tweens.Value(0, 1, duration, _ => Follow(), Transform).WhenDone(() =>
        {
            pathToFollow?.Finish();
            Transform.LocalPosition = endPosition;
        });
    }

    public void FadeInAppear(float startScale, float duration, float alphaFadeTime, Curve scaleCurve)
    {
        // Alpha and scale are set before OnSpawn, so the view does not flash up at full size. They
        // then run as separate tweens, because their durations differ.
        SetAlpha(0);
        Transform.LocalScale = new Vector3(startScale);
        OnSpawn();
        Tweens.Value(0, 1, alphaFadeTime, SetAlpha, Transform).WithEase(Ease.OutCubic);
        Transform.ScaleTo(1, duration)
            .WithEase(scaleCurve)
            .WhenStarted(MoveLayersOnTop)
            .WhenDone(() =>
            {
                // Undoes the MoveLayersOnTop from the start of the growth, during which the
                // booster is drawn above its neighbours.
                MoveLayersToBottom();
                _fxRenderer!.SpawnBoostRevealExplosion(Coords);
                _vibrations?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
            });
    }

    /// <summary>Grows and becomes opaque with the height.</summary>
    private void FadeIn()
    {
        // With a start of 8 and a Delta of -1, a height of 7.75 gives -0.25 / -1 = 0.25, a quarter
        // of full size and opacity. Clamping holds the tile at 0 before the start and at 1 beyond
        // the end.
        float way = TileMotionController.Position.Y - _fadeInControlPair.FadeInStartY;
        float progress = Math.Clamp(way / _fadeInControlPair.Delta, 0, 1);
        // Ends the mode, while the call below still shows the tile whole one last time.
        if (progress >= 1)
            _fadeInControlPair = FadeInControlPair.Off;

        ShowPartly(progress);
    }

    private void ShowPartly(float progress)
    {
        Transform.LocalScale = new Vector3(progress);
        SetAlpha(progress);
    }

    private static void Call(Action? callback)
    {
        // A failing callback is logged here and does not reach the tween that called it.
        try
        {
            callback?.Invoke();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"Exception in TweenLocalPosition: {failure.Message} Stack: {failure.StackTrace}");
        }
    }
}
