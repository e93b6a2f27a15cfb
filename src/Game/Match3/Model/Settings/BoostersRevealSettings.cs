namespace Tilewind.Match3.Model.Settings;

/// <summary>How the boosters that a level starts with fly to the board; times are in seconds.</summary>
public record struct BoostersRevealSettings()
{
    public float BoosterFlightTime { get; set; }

    public float PauseBetweenBoosters { get; set; }

    public float AlphaFadeInTime { get; set; }

    public float FxTrailLifetime { get; set; }

    public float StartScale { get; set; }

    public Curve ScaleCurve { get; set; } = Curve.Smooth;
}
