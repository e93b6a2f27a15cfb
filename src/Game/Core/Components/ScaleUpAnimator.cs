/*
 * Runs one scale tween at a time between two authored sizes, each direction with its own duration
 * and curve. PlayForth and PlayBack note the direction and hand over to Play, which replaces the
 * running tween. Enabling the component can start the forward run by itself.
 */
using System.Numerics;
using Engine.Motion;

namespace Tilewind.Core.Components;

/// <summary>Lets its object grow to one size and shrink back to another.</summary>
public sealed class ScaleUpAnimator : QzvComponent
{
    [Authored]
    internal float _forthDuration = 0.5f;

    [Authored]
    internal Curve _forthAnimationCurve = Curve.Straight;

    [Authored]
    internal float _backDuration = 0.5f;

    [Authored]
    internal Curve _backAnimationCurve = Curve.Straight;

    [Authored]
    internal Vector3 _targetScale = Vector3.One;

    [Authored]
    internal Vector3 _startScale = Vector3.Zero;

    [Authored]
    internal bool _playForthWhenEnabled;

    /// <summary>
    /// Null before the first run and again once a run completes.
    /// </summary>
    private Tween? _tween;

    public bool LastPlayedForth { get; private set; }

    public void PlayForth()
    {
        // Set when the run starts, so it tells the direction last asked for, not that the size was
        // reached.
        LastPlayedForth = true;
        Play(_targetScale, _forthDuration, _forthAnimationCurve);
    }

    public void PlayBack()
    {
        LastPlayedForth = false;
        Play(_startScale, _backDuration, _backAnimationCurve);
    }

    /// <summary>Does not stop a running animation.</summary>
    public void SetStartScaleInstantly() => Transform.LocalScale = _startScale;

    /// <summary>Does not stop a running animation.</summary>
    public void SetTargetScaleInstantly() => Transform.LocalScale = _targetScale;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_playForthWhenEnabled)
            PlayForth();
    }

    private void Play(Vector3 scale, float seconds, Curve curve)
    {
        // Stops the old tween first, since two at once would both write the object's scale.
        _tween?.Stop();
        _tween = Transform.ScaleTo(scale, seconds).WithEase(curve).WhenDone(() => _tween = null);
    }
}
