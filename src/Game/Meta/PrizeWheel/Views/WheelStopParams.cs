namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>How a wheel comes to rest.</summary>
/// <param name="DecelerationCurve">Falls from 1 at the start of the final easing to 0 at the slot.</param>
/// <param name="DecelerationTime">The seconds that the final easing takes.</param>
/// <param name="WheelEndPositionRandomOffsetDeg">How far from the slot's centre the wheel may rest.</param>
public sealed record WheelStopParams(Curve DecelerationCurve, float DecelerationTime, float WheelEndPositionRandomOffsetDeg = 12);
