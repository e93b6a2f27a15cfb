using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>One icon or reward object in the air. A single tween drives its position, scale, rotation and alpha.</summary>
internal sealed class FlyingCurrency
{
    private const float FullCircleDegrees = 359.99f;

    private readonly CurrencyFlightSettings _settings;
    private readonly Vector3[] _path;
    private readonly TweenPath? _spline;
    private readonly GenericFlyingCurrencyItem? _item;
    private readonly SpriteArrayAnimator? _frames;
    private readonly Vector3 _baseScale;
    private readonly float _endAlpha;
    private Tween? _tween;
    private bool _isOnPath;

    /// <param name="isIcon">False for a reward object, whose alpha and frames are left alone.</param>
    public FlyingCurrency(SceneObject flyer, bool isIcon, CurrencyFlightSettings settings, Vector3[] path)
    {
        Flyer = flyer;
        _settings = settings;
        _path = path;
        _spline = settings.UseUnclampedTween ? null : new TweenPath(path[0], path[1..], PathKind.Smooth);
        _item = isIcon ? flyer.Get<GenericFlyingCurrencyItem>() : null;
        _frames = _item?.SpriteArrayAnimator;
        _baseScale = flyer.Transform.LocalScale;
        _endAlpha = _frames?.Alpha ?? 1;
    }

    public SceneObject Flyer { get; }

    /// <summary>The time of the whole flight, in seconds.</summary>
    public required float Seconds { get; init; }

    /// <summary>The part of <see cref="Seconds"/> in which the icon moves from <see cref="SpreadFrom"/> to its path.</summary>
    public float SpreadSeconds { get; init; }

    public Vector3 SpreadFrom { get; init; }

    public required Curve ScaleCurve { get; init; }

    /// <summary>Turns the share of the time on the path into the share of the way.</summary>
    public required Func<float, float> Progress { get; init; }

    /// <summary>If set, the flyer follows this point instead of the waypoints.</summary>
    public FollowingTransform? Following { get; init; }

    /// <summary>Runs when the flyer sets off along its path.</summary>
    public Action? PathStarted { get; init; }

    public required Action<FlyingCurrency> Landed { get; init; }

    public Vector3 End => _path[^1];

    public void Launch(float delaySeconds)
    {
        Flyer.Transform.MoveToFront();
        Flyer.Transform.Position = SpreadSeconds > 0 ? SpreadFrom : _path[0];
        Pose(0);
        _frames?.StartAnimation();
        _tween = Tweens.Value(0, Seconds, Seconds, Advance, Flyer).WithEase(Ease.Linear).After(delaySeconds).WhenDone(Land);
    }

    /// <summary>Lands at once.</summary>
    public void Land()
    {
        Stop();
        Landed(this);
    }

    /// <summary>Ends the flight without a landing, and leaves an icon as its pool expects it.</summary>
    public void Stop()
    {
        _tween?.Stop();
        if (_isOnPath)
            Following?.Finish();

        _isOnPath = false;
        if (!_frames.IsAlive())
            return;

        _frames.StopAnimation();
        _frames.SetAlpha(_endAlpha);
        Flyer.Get<Animator>()?.Rebind();
    }

    private void Advance(float seconds)
    {
        Pose(Seconds > 0 ? seconds / Seconds : 1);
        if (seconds < SpreadSeconds)
        {
            float spread = _settings.RouteSettings.FlyToRadiusTranslationCurve.At(seconds / SpreadSeconds);
            Flyer.Transform.Position = Vector3.Lerp(SpreadFrom, _path[0], spread);
            return;
        }

        if (!_isOnPath)
        {
            _isOnPath = true;
            Following?.Start(Seconds);
            PathStarted?.Invoke();
        }

        float pathSeconds = Seconds - SpreadSeconds;
        Flyer.Transform.Position = PositionAt(pathSeconds > 0 ? (seconds - SpreadSeconds) / pathSeconds : 1);
    }

    private Vector3 PositionAt(float share)
    {
        if (Following is { } following)
            return following.Transform.IsAlive() ? following.Transform.Position : End;

        float way = Progress(share);
        return _spline?.At(Math.Clamp(way, 0, 1)) ?? Vector3.Lerp(_path[0], End, way);
    }

    private void Pose(float share)
    {
        RouteSettings route = _settings.RouteSettings;
        Flyer.Transform.LocalScale = _baseScale * ScaleCurve.At(share);
        Flyer.Transform.LocalAngle = float.Lerp(route.RotationCurveZ.At(0), FullCircleDegrees, route.RotationCurveZ.At(share));
        _frames?.SetAlpha(float.Lerp(route.AlphaCurve.At(0), _endAlpha, route.AlphaCurve.At(share)));
        if (_settings.ShouldShowEmbeddedNumber)
            _item?.SetEmbeddedCurrencyNumberAlpha(_settings.EmbeddedNumberAlpha.At(share));
    }
}
