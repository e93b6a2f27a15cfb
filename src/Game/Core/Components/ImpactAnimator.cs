using System.Numerics;
using Engine.Motion;

namespace Tilewind.Core.Components;

/// <summary>Plays a short scale pulse, as on an impact.</summary>
public sealed class ImpactAnimator : QzvComponent
{
    /// <summary>How much larger the target gets, as a share of its size.</summary>
    [Authored]
    internal Curve? _scaleCurve;

    [Authored]
    internal float _duration;

    [Authored]
    internal Transform _targetTransform = null!;

    private Tween? _tween;

    /// <summary>Does nothing while the target still swells.</summary>
    public void Run()
    {
        if (_tween is not null)
            return;

        Transform target = _targetTransform;
        Vector3 scale = target.LocalScale;
        _tween = Tweens.Value(0, 1, _duration, share => target.LocalScale = scale * (1 + share), target)
            .WithEase(_scaleCurve ?? Curve.Straight)
            .WhenDone(() => target.LocalScale = scale)
            .WhenStopped(() => _tween = null);
    }
}
