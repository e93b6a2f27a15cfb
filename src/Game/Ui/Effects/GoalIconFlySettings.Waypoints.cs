using System.Numerics;
using Tilewind.Match3.Render;

namespace Tilewind.Ui.Effects;

public sealed partial class GoalIconFlySettings
{
    /// <summary>Which animator runs the flight.</summary>
    public GoalFlyMode flyMode { get; set; }

    /// <summary>Its children mark the way, counted from the start.</summary>
    public SceneObject? relativeWaypointsPrefab { get; set; }

    /// <summary>In cells from the start, used without such a template.</summary>
    public IReadOnlyList<Vector3> relativeWaypoints { get; set; } = [];

    /// <summary>In seconds, once for each tile of the match before this one.</summary>
    public float additionalPerTileDelay { get; set; }

    public bool disableXMirroring { get; set; }

    /// <summary>Has chance decide how long each tile waits.</summary>
    public bool overridePerTileDelay { get; set; }

    public Vector2 randomTileDelayLimits { get; set; }
}
