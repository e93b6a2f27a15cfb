using System.Numerics;
using Engine.Motion;

namespace Tilewind.Match3.Render.Goals;

// What only some of the animators use.
public sealed partial class GoalIconFlySettingsAsset
{
    /// <summary>Also shifts the start by the relative offset.</summary>
    public bool UseRegularDoFlyAnimator { get; set; }

    public Ease ResourceFlyEaseType { get; set; } = Ease.OutQuad;

    /// <summary>Its children mark the way, counted from the start.</summary>
    public SceneObject? RelativeWaypointPrefab { get; set; }

    /// <summary>In cells from the start, used without such a template.</summary>
    public IReadOnlyList<Vector3> RelativeWaypoints { get; set; } = [];

    /// <summary>In seconds; each tile of a match waits once more than the one before it.</summary>
    public float AdditionalPerTileDelay { get; set; }

    /// <summary>Flies the same way on both halves of the board.</summary>
    public bool DisableXMirroring { get; set; }

    /// <summary>Has chance decide how long each tile waits.</summary>
    public bool OverridePerTileDelay { get; set; }

    public Vector2 RandomTileDelayLimits { get; set; } = new(0, 1);
}
