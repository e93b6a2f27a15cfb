using System.Numerics;
using Tilewind.Match3.Render.Goals;

namespace Tilewind.Ui.Effects;

/// <summary>A flight in two stretches, through a point between start and target.</summary>
public sealed class GoalIconFlySettings : DoFlySettings
{
    public Vector2 midPos { get; set; }

    public float flightDurationFirstSegment { get; set; }

    public float flightDurationSecondSegment { get; set; }

    /// <summary>The progress along the first stretch. Without a curve the icon waits and then jumps.</summary>
    public Curve? motionFirstSegment { get; set; }

    public Curve? motionSecondSegment { get; set; }

    // These curves offset the path over the whole flight.
    public Curve? motionSecondaryX { get; set; }

    public Curve? motionSecondaryY { get; set; }

    public Curve? motionSecondSecondaryX { get; set; }

    public Curve? motionSecondSecondaryY { get; set; }

    /// <summary>Seconds that the icon stays at its start before it flies.</summary>
    public float rocketRelatedDelay { get; set; }

    /// <summary>Which animator runs the flight.</summary>
    public GoalFlyMode flyMode { get; set; }

    /// <summary>A template whose children are the waypoints, relative to the start.</summary>
    public SceneObject? relativeWaypointsPrefab { get; set; }

    /// <summary>The waypoints in cells from the start; used when there is no waypoint template.</summary>
    public IReadOnlyList<Vector3> relativeWaypoints { get; set; } = [];

    /// <summary>Seconds of delay for each tile of the match before this one.</summary>
    public float additionalPerTileDelay { get; set; }

    public bool disableXMirroring { get; set; }

    /// <summary>Gives each tile a random delay instead.</summary>
    public bool overridePerTileDelay { get; set; }

    public Vector2 randomTileDelayLimits { get; set; }

    /// <summary>The animators draw no shadow; the creator of the flying object spawns one.</summary>
    public bool useShadow { get; set; }

    public Vector2 shadowOffset { get; set; }
}
