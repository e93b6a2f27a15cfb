/*
 * Drives a tile's motion in two ways: as states that an AnimationProcess runs on the Animator, and
 * as tweens on the view's LocalAnchor. A state starts with Execute and ends with Finish, which is
 * called by an animation trigger, by a routine or by a method such as StopShaking. The swinging
 * and pulsing tweens switch the Animator off while they run, and their stop callbacks switch it on
 * again. Init must come first, since it fills the fields that the other instance methods use.
 * KillAnyTransformTweening brings both kinds of motion to rest, and OnRelease ends with it.
 */
using System.Collections;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Plays what a tile does as a whole: falling, settling, trembling, hinting and going.</summary>
public sealed class TileAnimator : QzvComponent, ITileAnimator
{
    private const float DestroySeconds = 0.2f;

    private const float HintMoveTime = 0.43f;
    private const float ShortSwipeShare = 0.1f;

    private TileView _view = null!;
    private AnimationProcess _process = null!;
    private Animator _animator = null!;

    /// <summary>
    /// Each of these two fields refers to a tween only until it stops, when the stop callback sets
    /// the field back to null.
    /// </summary>
    private Tween? _yoyoTween;
    private Tween? _tweener;

    private UiRect Layers => _view.LocalAnchor;

    public void Init()
    {
        _view = SceneObject.Get<TileView>()!;
        _animator = SceneObject.Get<Animator>()!;
        _process = new AnimationProcess(_animator);
    }

    public void Fall() => _process.Execute(StateType.Fall);

    public void Settle()
    {
        // Speed belongs to the animator and not to a state, so a value set elsewhere would
        // otherwise carry over into this one.
        _animator.Speed = 1;
        _process.Execute(StateType.Settle);
    }

    public void Shake()
    {
        _animator.Speed = 1;
        _process.Execute(StateType.Shaking);
    }

    public void StopShaking()
    {
        // Shaking is ended before Settle starts, so that the tile leaves the one state before it
        // enters the other.
        _process.Finish(StateType.Shaking);
        _process.Execute(StateType.Settle);
    }

    public void StartShockwaveEffect(CardinalDirections direction)
    {
        // For a tile that can't react the effect is dropped, not postponed.
        if (_view.CanTileHaveAnimatedReactions)
            _process.Execute(StateType.Shockwave, direction);
    }

    public void StartSubtleShockwaveEffect()
    {
        if (_view.CanTileHaveAnimatedReactions)
            _process.Execute(StateType.SubtleShockwave);
    }

    public bool IsAnyPlaying(StateType mask) => _process.IsAnyPlaying(mask);

    /// <summary>
    /// Swing, StartYoyo and their stop callbacks write the same flag, so a value set here lasts
    /// only until the next of them.
    /// </summary>
    public void SetAnimatorEnabled(bool isEnabled) => _animator.Enabled = isEnabled;

    /// <summary>A routine over the time in which the tile vanishes.</summary>
    public IEnumerator AnimateDestroy()
    {
        const TileLayerState Still = TileLayerState.Hen | TileLayerState.Gondola;
        // Either flag is enough to skip the animation. The routine then ends at its first step,
        // without the wait.
        if (!_view.CanTileHaveAnimatedReactions || (_view.LayerState & Still) != 0)
            yield break;

        _process.Execute(StateType.Destroy);
        yield return Wait.Seconds(DestroySeconds);
        _process.Finish(StateType.Destroy);
    }

    public void OnRelease()
    {
        _animator.Speed = 1;
        KillAnyTransformTweening();
    }

    [AnimationTriggered("Hint")]
    public void OnHintFinished() => _process.Finish(StateType.Hint);

    /// <summary>
    /// Whichever of the three triggers fires, the state to end is the same, because the direction
    /// is only an argument of Shockwave.
    /// </summary>
    [AnimationTriggered("HorizontalShock")]
    [AnimationTriggered("VerticalShock")]
    [AnimationTriggered("DiagonalShock")]
    public void OnShockWaveFinished() => _process.Finish(StateType.Shockwave);

    [AnimationTriggered("SubtleShock")]
    public void OnSubtleShockWaveFinished() => _process.Finish(StateType.SubtleShockwave);

    [AnimationTriggered("Settle")]
    public void OnSettleFinished() => _process.Finish(StateType.Settle);

    private void RestAnimator()
    {
        _animator.ResetAllParameters();
        _animator.PlayMain();
        _process.Release();
    }

    /// <summary>Scales the view up and back. Returns null if the object is already being animated.</summary>
    public static TweenChain? PlayFeedbackOnTileView(Transform node, float duration, float scaleMultiplier)
    {
        // A running tween may hold the scale halfway, and the code below would take that for the
        // size to return to. With a duration of 0.3 and a multiplier of 1.2, the node grows to 1.2
        // times its size in 0.15 seconds and shrinks back in another 0.15.
        if (duration <= 0 || node.HasTweens())
            return null;

        Vector3 scale = node.LocalScale;
        return Tweens.Chain(node)
            .Then(node.ScaleTo(scale * scaleMultiplier, duration / 2).WithEase(Ease.InOutQuad))
            .Then(node.ScaleTo(scale, duration / 2).WithEase(Ease.InOutQuad));
    }

    /// <summary>Nudges the tile repeatedly in a direction, or plays its hint in place.</summary>
    public void Hint(Vector3 moveDelta, float hintMoveDistance, int loops)
    {
        // A move shorter than 0.00001 counts as having no direction.
        if (moveDelta.LengthSquared() < 1e-10f)
        {
            _process.Execute(StateType.Hint);
            return;
        }

        // One nudge takes two passes, out and back, so 3 loops become 6.
        Swing(moveDelta * hintMoveDistance, HintMoveTime, Ease.InOutCubic, loops * 2);
    }

    /// <summary>
    /// Goes a tenth of the way and returns: a moveDelta of (1, 0, 0) shifts the tile by 0.1.
    /// </summary>
    public void ShortSwipe(Vector3 moveDelta, float duration) =>
        Swing(moveDelta * ShortSwipeShare, duration, Ease.InOutQuad, loops: 2);

    /// <summary>Pulses; the cycle time is in seconds.</summary>
    public void StartYoyo(float scaleMultiplier, float cycleTime, int cycles)
    {
        // Running tweens are finished first, so that the scale read below is one at rest. This
        // must also precede switching the animator off, because the stop callback of an earlier
        // tween switches it on.
        Layers.StopTweens(finish: true);
        _animator.Enabled = false;
        Vector3 scale = Layers.LocalScale;
        _yoyoTween = Tweens.Chain(Layers)
            .Then(Layers.ScaleTo(scale * scaleMultiplier, cycleTime / 2).WithEase(Ease.InOutQuad))
            .Then(Layers.ScaleTo(scale, cycleTime / 2).WithEase(Ease.InOutQuad))
            .Repeat(cycles)
            .WhenStopped(() =>
            {
                // The pulse can be stopped halfway, so the scale is set back explicitly.
                Layers.LocalScale = scale;
                _animator.Enabled = true;
                _yoyoTween = null;
            });
    }

    public void StopYoyo() => _yoyoTween?.Finish();

    /// <summary>Lets the tile tumble off the board of a lost level.</summary>
    public void AnimateFallGridOnLevelLose(GridFallAnimSettings settings, bool returnBack)
    {
        // Without returnBack, the animator stays off and the layers stay where they land.
        _animator.Enabled = false;
        float x = ShowRandom.Between(settings.MinX, settings.MaxX);
        float overshoot = ShowRandom.Between(settings.OvershootYMin, settings.OvershootYMax);
        float rotation = ShowRandom.Between(settings.RotationMin, settings.RotationMax);
        Layers.LocalMoveXTo(x, settings.Duration).WithEase(settings.EaseX, settings.OvershootX);
        Layers.LocalMoveYTo(settings.EndY, settings.Duration).WithEase(settings.EaseY, overshoot);
        Tween turn = Layers.TurnShortestTo(rotation, settings.Duration);
        // The three tweens share one duration, so the end of the turn stands for the end of them
        // all.
        if (returnBack)
            turn.WhenDone(PutLayersBack);
    }

    public void DebugRunGridFall() => AnimateFallGridOnLevelLose(new GridFallAnimSettings(), returnBack: true);

    public void KillAnyTransformTweening()
    {
        // Tweens end first, because their stop callbacks change the layers and the animator.
        // RestAnimator then has the last word.
        _yoyoTween?.Finish();
        _tweener?.Stop();
        Layers.StopTweens(finish: true);
        RestAnimator();
    }

    private void Swing(Vector3 way, float seconds, Ease ease, int loops)
    {
        Layers.StopTweens(finish: true);
        // The old tween must end before the animator is switched off and the new tween is stored,
        // since its stop callback switches the animator on and clears _tweener.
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

    private void PutLayersBack()
    {
        Layers.AnchoredPosition = Vector2.Zero;
        _animator.Enabled = true;
    }
}
