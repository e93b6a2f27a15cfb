namespace Tilewind.Match3.Model.Settings;

/// <summary>How tiles vanish; times are in seconds.</summary>
public sealed class TileDestroySettings
{
    public float Duration { get; init; } = 0.15f;

    /// <summary>Seconds for which nothing may fall into the cell.</summary>
    public float BusyTime { get; init; } = 0.385f;

    public float TargetScale { get; init; } = 0.375f;

    public Curve ScaleCurve { get; init; } = Curve.Smooth;

    /// <summary>The curve along which a matched tile moves to the booster that it forms.</summary>
    public Curve MergeCurve { get; init; } = Curve.Smooth;
}
