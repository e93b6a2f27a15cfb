using System.Numerics;

namespace Tilewind.Ui.Effects;

/// <summary>A flight of things over the screen, in world space; times are in seconds.</summary>
public partial class DoFlySettings
{
    public Vector2 fromPos { get; set; }

    public Vector2 toPos { get; set; }

    public float startDelay { get; set; } = 0.1f;

    public float flightDuration { get; set; } = 0.9f;

    /// <summary>Called when the flight begins, after its delay.</summary>
    public Action? onStartCallback { get; set; }

    /// <summary>Called when one starts to move, in place of the start sound.</summary>
    public Action? onSingleStartCallback { get; set; }

    /// <summary>Called with its number when one arrives.</summary>
    public Action<int>? onTargetReachedCallback { get; set; }

    /// <summary>Makes what flies, or takes it from a pool.</summary>
    public Func<SceneObject?>? factoryMethod { get; set; }

    public Action<SceneObject>? releaseMethod { get; set; }

    public float startSoundDelay { get; set; }

    public string? startSoundUid { get; set; }
}
