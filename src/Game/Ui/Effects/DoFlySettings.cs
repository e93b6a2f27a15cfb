using System.Numerics;
using Engine.Motion;

namespace Tilewind.Ui.Effects;

/// <summary>Describes a flight of items over the screen. Positions are in world space, times in seconds.</summary>
public class DoFlySettings
{
    public Vector2 fromPos { get; set; }

    public Vector2 toPos { get; set; }

    public float startDelay { get; set; } = 0.1f;

    public float flightDuration { get; set; } = 0.9f;

    /// <summary>Called when the flight begins, after its delay.</summary>
    public Action? onStartCallback { get; set; }

    /// <summary>Called when an item starts to move. It replaces the start sound.</summary>
    public Action? onSingleStartCallback { get; set; }

    /// <summary>Called with the index of each item that arrives.</summary>
    public Action<int>? onTargetReachedCallback { get; set; }

    /// <summary>Creates a flying item or takes one from a pool.</summary>
    public Func<SceneObject?>? factoryMethod { get; set; }

    public Action<SceneObject>? releaseMethod { get; set; }

    public float startSoundDelay { get; set; }

    public string? startSoundUid { get; set; }

    public int stepsCount { get; set; } = 10;

    public float stepDelay { get; set; } = 0.1f;

    public Ease easeType { get; set; } = Ease.InOutSine;

    /// <summary>Called when the last item has arrived.</summary>
    public Action? onEndCallback { get; set; }

    /// <summary>How far a path bends aside at most, as a share of its length.</summary>
    public float maxPrepOffset { get; set; } = 0.2f;

    public float minPrepOffset { get; set; }

    /// <summary>The swing before the flight: how far aside, and how far ahead, as shares of the way.</summary>
    public Vector2 AnticipationMultipliers { get; set; }
}
