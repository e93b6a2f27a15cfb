namespace Tilewind.Match3.Model.Settings;

/// <summary>How tiles fall; speeds are in cells a second, below 0 as they go down, and times in seconds.</summary>
public sealed class TileFallingSettings
{
    public float StartFallingSpeed { get; init; }

    public float MaxFallingSpeed { get; init; }

    public float TimeToReachMaxSpeed { get; init; }

    /// <summary>Seconds until the next tile may enter the cell that this one leaves.</summary>
    public float TimeToReleaseCell { get; init; }

    public Curve StartToMaxSpeedCurve { get; init; } = Curve.Straight;
}
