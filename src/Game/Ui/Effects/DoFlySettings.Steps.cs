using System.Numerics;
using Engine.Motion;

namespace Tilewind.Ui.Effects;

// Several things that fly one after the other.
public partial class DoFlySettings
{
    public int stepsCount { get; set; } = 10;

    public float stepDelay { get; set; } = 0.1f;

    public Ease easeType { get; set; } = Ease.InOutSine;

    /// <summary>Called when the last one has arrived.</summary>
    public Action? onEndCallback { get; set; }

    /// <summary>How far a path bends aside at most, as a share of its length.</summary>
    public float maxPrepOffset { get; set; } = 0.2f;

    public float minPrepOffset { get; set; }

    /// <summary>The swing before the flight: how far aside, and how far ahead, as shares of the way.</summary>
    public Vector2 AnticipationMultipliers { get; set; }
}
