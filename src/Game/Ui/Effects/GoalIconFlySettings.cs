using System.Numerics;

namespace Tilewind.Ui.Effects;

/// <summary>A flight in two stretches, through a point between start and target.</summary>
public sealed partial class GoalIconFlySettings : DoFlySettings
{
    public Vector2 midPos { get; set; }

    public float flightDurationFirstSegment { get; set; }

    public float flightDurationSecondSegment { get; set; }

    /// <summary>How far along the first stretch it is; without a curve it waits and then jumps.</summary>
    public Curve? motionFirstSegment { get; set; }

    public Curve? motionSecondSegment { get; set; }

    // What is added to the way, over the whole flight.
    public Curve? motionSecondaryX { get; set; }

    public Curve? motionSecondaryY { get; set; }

    public Curve? motionSecondSecondaryX { get; set; }

    public Curve? motionSecondSecondaryY { get; set; }

    /// <summary>How long it stays at its start before it flies.</summary>
    public float rocketRelatedDelay { get; set; }
}
