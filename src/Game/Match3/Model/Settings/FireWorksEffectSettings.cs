namespace Tilewind.Match3.Model.Settings;

/// <summary>How the rockets of fireworks fly; times are in seconds, offsets in cells.</summary>
public sealed class FireWorksEffectSettings
{
    public int FireWorksNumberOfRockets { get; init; } = 3;

    /// <summary>The duration of a flight over no distance.</summary>
    public float FireWorksMinDuration { get; init; } = 2;

    /// <summary>The duration of a flight along the diagonal of the largest board.</summary>
    public float FireWorksMaxDuration { get; init; } = 2.4f;

    public bool FireWorksTargetCenterOfSquareMechanic { get; init; } = true;

    /// <summary>How far apart the rockets start.</summary>
    public float FireWorksSourcePositionOffset { get; init; } = 0.25f;

    /// <summary>How far apart the rockets land.</summary>
    public float FireWorksTargetPositionOffset { get; init; } = 0.25f;

    /// <summary>How much longer each rocket flies than the one before.</summary>
    public float FireWorksDurationOffset { get; init; } = 0.05f;

    /// <summary>Seconds for which the mark on the target cell stays.</summary>
    public float ReleaseFireWorksRocketTargetFx { get; init; } = 0.25f;

    public Curve FireWorksFlightScaleCurveX { get; init; } = Curve.Straight;

    public Curve FireWorksFlightScaleCurveY { get; init; } = Curve.Straight;

    public Curve FireWorksFlightScaleCurveZ { get; init; } = Curve.Straight;

    public float FireWorksDelayForLayerOne { get; init; } = 0.25f;

    public float FireWorksDelayForLayerTwo { get; init; } = 0.25f;
}
