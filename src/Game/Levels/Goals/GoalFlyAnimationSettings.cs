using System.Numerics;
using Engine.Motion;

namespace Tilewind.Levels.Goals;

/// <summary>How pieces fly to their goals one after the other; times are in seconds.</summary>
public sealed class GoalFlyAnimationSettings
{
    public float StepsDelay { get; set; } = 0.1f;

    public float Duration { get; set; } = 0.9f;

    public float MinOffset { get; set; }

    public float MaxOffset { get; set; } = 0.2f;

    public Ease EaseType { get; set; } = Ease.OutQuad;

    public Vector2 StartOffset { get; set; }

    public float StartSoundDelay { get; set; }

    public string StartSoundUid { get; set; } = "";
}
