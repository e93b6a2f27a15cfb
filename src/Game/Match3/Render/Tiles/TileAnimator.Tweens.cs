/*
 * Moves, scales and turns a tile's layers by tween where the distance or size comes from the
 * caller. The state machine and the tweens would both write to the layers, so a movement first
 * switches the animator off and its callback switches it on again. Swing serves both the directed
 * hint and the short swipe, StartYoyo pulses, and KillAnyTransformTweening ends whatever runs. New
 * movements finish the old ones first, so that they start from a resting pose.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Tiles;

// Movements whose way is only known at run time. The state machine is off as long as they move the layers.
public sealed partial class TileAnimator
{
    private const float HintMoveTime = 0.43f;
    private const float ShortSwipeShare = 0.1f;

    private Tween? _yoyoTween;
    private Tween? _tweener;

    private UiRect Layers => _view.LocalAnchor;

    /// <summary>Swells to a size and back; null when the object is moving already.</summary>
    public static TweenChain? PlayFeedbackOnTileView(Transform node, float duration, float scaleMultiplier)
    {
        // A scale read in the middle of another tween would become the size to return to, so a
        // moving object is left alone.
        if (duration <= 0 || node.HasTweens())
            return null;

        Vector3 scale = node.LocalScale;
        return Tweens.Chain(node)
            .Then(node.ScaleTo(scale * scaleMultiplier, duration / 2).WithEase(Ease.InOutQuad))
            .Then(node.ScaleTo(scale, duration / 2).WithEase(Ease.InOutQuad));
    }

    /// <summary>Nudges the tile into a direction, again and again, or has it hint on the spot.</summary>
    public void Hint(Vector3 moveDelta, float hintMoveDistance, int loops)
    {
        // Compares the squared length, so a direction shorter than 0.00001 counts as none and the
        // state machine plays the hint.
        if (moveDelta.LengthSquared() < 1e-10f)
        {
            _process.Execute(StateType.Hint);
            return;
        }

        // Each nudge takes two legs, out and back: 3 loops become 6 legs of 0.43 seconds, and the
        // tile ends where it began.
        Swing(moveDelta * hintMoveDistance, HintMoveTime, Ease.InOutCubic, loops * 2);
    }

    /// <summary>
    /// Goes a tenth of the way and returns. The duration is that of one leg, so the whole swipe
    /// takes twice as long.
    /// </summary>
    public void ShortSwipe(Vector3 moveDelta, float duration) =>
        Swing(moveDelta * ShortSwipeShare, duration, Ease.InOutQuad, loops: 2);

    /// <summary>Pulses; the cycle time is in seconds.</summary>
    public void StartYoyo(float scaleMultiplier, float cycleTime, int cycles)
    {
        // Finishing comes before the scale is read below; otherwise a pulse cut short would leave
        // its swollen size as the new resting size.
        Layers.StopTweens(finish: true);
        _animator.Enabled = false;
        Vector3 scale = Layers.LocalScale;
        _yoyoTween = Tweens.Chain(Layers)
            .Then(Layers.ScaleTo(scale * scaleMultiplier, cycleTime / 2).WithEase(Ease.InOutQuad))
            .Then(Layers.ScaleTo(scale, cycleTime / 2).WithEase(Ease.InOutQuad))
            .Repeat(cycles)
            .WhenStopped(() =>
            {
                // Restores the exact scale, wherever in the cycle the pulse was stopped.
                Layers.LocalScale = scale;
                _animator.Enabled = true;
                _yoyoTween = null;
            });
    }

    public void StopYoyo() => _yoyoTween?.Finish();

    /// <summary>Lets the tile tumble off the board of a lost level.</summary>
    public void AnimateFallGridOnLevelLose(GridFallAnimSettings settings, bool returnBack)
    {
        // Without returnBack nothing here switches the animator on again, and the layers stay
        // where they fell.
        _animator.Enabled = false;
        float x = ShowRandom.Between(settings.MinX, settings.MaxX);
        float overshoot = ShowRandom.Between(settings.OvershootYMin, settings.OvershootYMax);
        float rotation = ShowRandom.Between(settings.RotationMin, settings.RotationMax);
        Layers.LocalMoveXTo(x, settings.Duration).WithEase(settings.EaseX, settings.OvershootX);
        Layers.LocalMoveYTo(settings.EndY, settings.Duration).WithEase(settings.EaseY, overshoot);
        Tween turn = Layers.TurnShortestTo(rotation, settings.Duration);
        // The three tweens start together and last equally long, so the end of the turn stands for
        // the end of them all.
        if (returnBack)
            turn.WhenDone(PutLayersBack);
    }

    public void KillAnyTransformTweening()
    {
        _yoyoTween?.Finish();
        _tweener?.Stop();
        Layers.StopTweens(finish: true);
        // Comes last, because the callbacks of the tweens ended above can switch the animator on.
        RestAnimator();
    }

    private void Swing(Vector3 way, float seconds, Ease ease, int loops)
    {
        // Old tweens end before the animator is switched off, since the callback of an earlier
        // swing puts the layers back and switches it on.
        Layers.StopTweens(finish: true);
        _tweener?.Finish();
        _animator.Enabled = false;
        _tweener = Layers.LocalMoveBy(way, seconds)
            .WithEase(ease)
            .Repeat(loops, LoopKind.BackAndForth)
            .WhenStopped(() =>
            {
                PutLayersBack();
                _tweener = null;
            });
    }

    /// <summary>
    /// Resets position only; rotation and scale stay as they are.
    /// </summary>
    private void PutLayersBack()
    {
        Layers.AnchoredPosition = Vector2.Zero;
        _animator.Enabled = true;
    }
}
