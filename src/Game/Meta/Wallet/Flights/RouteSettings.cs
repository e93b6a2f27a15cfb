using System.Numerics;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>The path of a kind of flight, and the curves of its icons over the time of a flight from 0 to 1.</summary>
/// <remarks>Distances are in canvas units.</remarks>
public sealed class RouteSettings
{
    /// <summary>The progress along the path.</summary>
    public Curve TranslationCurve { get; init; } = Curve.Straight;

    public Curve ScaleCurve { get; init; } = Curve.Lines((0, 1), (1, 1));

    /// <summary>The progress of one full turn. Its value at 0 is also the start angle, in degrees.</summary>
    public Curve RotationCurveZ { get; init; } = Curve.Lines((0, 0), (1, 0));

    public Curve AlphaCurve { get; init; } = Curve.Lines((0, 1), (1, 1));

    /// <summary>The icons first spread from the start of the path to their own offset starts.</summary>
    public bool StartFromCenterButFlyToRadius { get; init; }

    public Curve FlyToRadiusTranslationCurve { get; init; } = Curve.Smooth;

    /// <summary>The duration of the move out to the radius, in seconds.</summary>
    public float FlyToRadiusTranslationDuration { get; init; }

    public float StartPositionRandomOffsetCircleInnerRadius { get; init; }

    public float StartPositionRandomOffsetCircleRadius { get; init; }

    /// <summary>One of <see cref="FlightPaths"/>, or the uid of a feature's own path holder.</summary>
    public string TransformDrivenPathUid { get; init; } = FlightPaths.Boosters;

    /// <summary>Offsets each icon by <see cref="FixedOffset"/> times its index instead of at random.</summary>
    public bool UseFixedOffset { get; init; }

    public Vector2 FixedOffset { get; init; }
}
