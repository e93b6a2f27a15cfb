using System.Numerics;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Settings;

/// <summary>How a propeller flies to its target; times are in seconds.</summary>
public sealed class PropellerEffectSettings
{
    /// <summary>The range of durations, from no distance to the diagonal of the largest board.</summary>
    public MinMax FlightDuration { get; init; } = new(0.97f, 1.55f);

    /// <summary>How far the path bulges to the side, as a share of its length.</summary>
    public float PerpPercent { get; init; } = 0.7f;

    public Curve Ease { get; init; } = Curve.Smooth;

    public float TargetScale { get; init; } = 1.3f;

    public Curve ScaleEase { get; init; } = Curve.Smooth;

    /// <summary>How much longer the third propeller of a combination flies.</summary>
    public float ThirdPropellerDelay { get; init; } = 0.2f;

    public bool PropellerTargetCenterOfSquareMechanic { get; init; } = true;

    public Vector3 ShadowDistance { get; init; }

    /// <summary>Returns the duration of a flight over a distance in cells.</summary>
    public float GetFlightDuration(float distance) => FlightDuration.Lerp(distance / Grid.MaxDistance);
}
