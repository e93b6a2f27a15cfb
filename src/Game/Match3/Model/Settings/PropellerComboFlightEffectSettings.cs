using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Model.Settings;

/// <summary>How a propeller flies with the booster that it carries, each in a holder of its own; times are in seconds.</summary>
public sealed class PropellerComboFlightEffectSettings
{
    public float FlightDurationMax { get; init; } = 2;

    public float FlightDurationMin { get; init; } = 1;

    public Curve Ease { get; init; } = Curve.Smooth;

    /// <summary>How far the path bulges to the side, as a share of its length.</summary>
    public float PerpPercent { get; init; } = 0.2f;

    public Curve IntroCurveForLeftHolderX { get; init; } = Curve.Straight;

    public Curve IntroCurveForRightHolderX { get; init; } = Curve.Straight;

    public Curve IntroCurveForLeftHolderY { get; init; } = Curve.Straight;

    public Curve IntroCurveForRightHolderY { get; init; } = Curve.Straight;

    public float IntroTime { get; init; } = 0.5f;

    public Curve LoopCurveForLeftHolderX { get; init; } = Curve.Straight;

    public Curve LoopCurveForRightHolderX { get; init; } = Curve.Straight;

    public Curve LoopCurveForLeftHolderY { get; init; } = Curve.Straight;

    public Curve LoopCurveForRightHolderY { get; init; } = Curve.Straight;

    public float LoopTime { get; init; } = 0.5f;

    /// <summary>Returns the duration of a flight over a distance in cells.</summary>
    public float GetFlightDuration(float distance) =>
        new MinMax(FlightDurationMin, FlightDurationMax).Lerp(distance / Grid.MaxDistance);
}
