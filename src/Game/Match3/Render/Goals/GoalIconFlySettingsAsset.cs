using System.Numerics;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Goals;

/// <summary>How one kind of icon or tile flies in two stretches through a point between start and target.</summary>
public sealed partial class GoalIconFlySettingsAsset
{
    public Curve? StartAnimCurve { get; set; }

    public Curve? EndAnimCurve { get; set; }

    public Curve? ParalelMotionXCurve { get; set; }

    public Curve? ParalelMotionYCurve { get; set; }

    public Curve? ParalelSecondMotionXCurve { get; set; }

    public Curve? ParalelSecondMotionYCurve { get; set; }

    /// <summary>In seconds.</summary>
    public float DurationFirstPart { get; set; } = 2;

    /// <summary>In seconds.</summary>
    public float DurationSecondPart { get; set; } = 2;

    public float TotalDuration => DurationFirstPart + DurationSecondPart;

    /// <summary>In seconds.</summary>
    public float SoundDelay { get; set; } = 0.5f;

    public string StartSoundUid { get; set; } = "AnimalReleasedFromFrame";

    public string EndSoundUid { get; set; } = "TileKindLanding";

    public AnimCenterPointType CenterPointType { get; set; }

    public bool IsMiddlePointInCenterOfScreen => CenterPointType == AnimCenterPointType.CenterOfScreen;

    /// <summary>From the start to the point between, where that is relative.</summary>
    public Vector2 RelateiveOffset { get; set; }

    public bool UseTrail { get; set; }

    /// <summary>In seconds.</summary>
    public float StartDelay { get; set; } = 0.1f;

    public ScaleCurveType ScaleType { get; set; }

    public GoalFlyMode GoalFlyMode { get; set; }

    public Curve? ScaleCurve { get; set; }

    public bool UseSeparateScaleCurves { get; set; }

    public Curve? ScaleCurveX { get; set; }

    public Curve? ScaleCurveY { get; set; }

    public bool UseShadow { get; set; }

    public Vector3 ShadowOffset { get; set; }

    /// <summary>In seconds.</summary>
    public float HapticDelay { get; set; }

    public ImpactPreset HapticPreset { get; set; }
}
