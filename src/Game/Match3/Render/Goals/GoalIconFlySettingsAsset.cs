using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Goals;

/// <summary>How one kind of icon or tile flies in two stretches through a point between start and target.</summary>
public sealed class GoalIconFlySettingsAsset
{
    public Curve? StartAnimCurve { get; set; }

    public Curve? EndAnimCurve { get; set; }

    public Curve? ParalelMotionXCurve { get; set; }

    public Curve? ParalelMotionYCurve { get; set; }

    public Curve? ParalelSecondMotionXCurve { get; set; }

    public Curve? ParalelSecondMotionYCurve { get; set; }

    /// <summary>Seconds that the first part of the flight takes.</summary>
    public float DurationFirstPart { get; set; } = 2;

    /// <summary>Seconds that the second part of the flight takes.</summary>
    public float DurationSecondPart { get; set; } = 2;

    public float TotalDuration => DurationFirstPart + DurationSecondPart;

    /// <summary>Seconds before the flight's sound plays.</summary>
    public float SoundDelay { get; set; } = 0.5f;

    public string StartSoundUid { get; set; } = "AnimalReleasedFromFrame";

    public string EndSoundUid { get; set; } = "TileKindLanding";

    public AnimCenterPointType CenterPointType { get; set; }

    public bool IsMiddlePointInCenterOfScreen => CenterPointType == AnimCenterPointType.CenterOfScreen;

    /// <summary>The offset from the start to the intermediate point, where that point is relative.</summary>
    public Vector2 RelateiveOffset { get; set; }

    public bool UseTrail { get; set; }

    /// <summary>Seconds before the flight begins.</summary>
    public float StartDelay { get; set; } = 0.1f;

    public ScaleCurveType ScaleType { get; set; }

    public GoalFlyMode GoalFlyMode { get; set; }

    public Curve? ScaleCurve { get; set; }

    public bool UseSeparateScaleCurves { get; set; }

    public Curve? ScaleCurveX { get; set; }

    public Curve? ScaleCurveY { get; set; }

    public bool UseShadow { get; set; }

    public Vector3 ShadowOffset { get; set; }

    /// <summary>Seconds before the vibration plays.</summary>
    public float HapticDelay { get; set; }

    public ImpactPreset HapticPreset { get; set; }

    /// <summary>Uses the regular flight animator, which also shifts the start by the relative offset.</summary>
    public bool UseRegularDoFlyAnimator { get; set; }

    public Ease ResourceFlyEaseType { get; set; } = Ease.OutQuad;

    /// <summary>A template whose children are the waypoints, relative to the start.</summary>
    public SceneObject? RelativeWaypointPrefab { get; set; }

    /// <summary>The waypoints in cells from the start; used when there is no waypoint template.</summary>
    public IReadOnlyList<Vector3> RelativeWaypoints { get; set; } = [];

    /// <summary>Seconds that each tile of a match waits longer than the one before it.</summary>
    public float AdditionalPerTileDelay { get; set; }

    /// <summary>Flies the same way on both halves of the board.</summary>
    public bool DisableXMirroring { get; set; }

    /// <summary>Whether each tile waits for a random time.</summary>
    public bool OverridePerTileDelay { get; set; }

    public Vector2 RandomTileDelayLimits { get; set; } = new(0, 1);

    /// <summary>Tweens the scale, adding the curve's value to the full size.</summary>
    public static void TweenScaleRelative(Transform transform, Curve curve, float duration)
    {
        transform.LocalScale = Vector3.One;
        Tweens.Value(0, 1, duration, share => transform.LocalScale = new Vector3(1 + curve.At(share)), owner: transform)
            .WithEase(Ease.Linear);
    }

    public static void TweenScaleRelativeOnSeparateAxis(Transform transform, Curve? curveX, Curve? curveY, float duration)
    {
        transform.LocalScale = Vector3.One;
        if (curveX is not { Keys.Count: > 1 } || curveY is not { Keys.Count: > 1 })
            return;

        Tweens.Value(
            0, 1, duration, share => transform.LocalScale = new Vector3(curveX.At(share), curveY.At(share), 1), owner: transform);
    }

    public static void TweenScaleAbsolute(Transform transform, Curve curve, float duration) =>
        Tweens.Value(0, 1, duration, share => transform.LocalScale = new Vector3(curve.At(share)), owner: transform);

    /// <summary>Tweens the scale as authored. Objects come from the pool at zero scale.</summary>
    public void TweenScale(Transform transform, float duration)
    {
        if (UseSeparateScaleCurves && ScaleType == ScaleCurveType.Relative)
            TweenScaleRelativeOnSeparateAxis(transform, ScaleCurveX, ScaleCurveY, duration);
        else if (ScaleCurve is not { Keys.Count: > 1 } curve)
            transform.LocalScale = Vector3.One;
        else if (ScaleType == ScaleCurveType.Absolute)
            TweenScaleAbsolute(transform, curve, duration);
        else
            TweenScaleRelative(transform, curve, duration);
    }

    /// <summary>Returns the relative offset, scaled to a screen of the given size.</summary>
    public Vector2 OffsetOn(IGridController? gridController) =>
        RelateiveOffset * (gridController?.Transform.OrNull()?.WorldScale.X ?? 1);

    /// <summary>Makes the settings of one flight between two world positions. The caller adds what flies.</summary>
    public GoalIconFlySettings ToSettingsData(
        IGridController? gridController,
        Vector2 from,
        Vector2 to,
        Action? onTargetReached) => new()
    {
        fromPos = UseRegularDoFlyAnimator ? from + OffsetOn(gridController) : from,
        midPos = IsMiddlePointInCenterOfScreen && gridController is not null
            ? gridController.GetCenterPosition()
            : from + OffsetOn(gridController),
        toPos = to,
        stepsCount = 1,
        stepDelay = 0,
        startDelay = StartDelay,
        flightDurationFirstSegment = DurationFirstPart,
        flightDurationSecondSegment = DurationSecondPart,
        flightDuration = TotalDuration,
        motionFirstSegment = StartAnimCurve,
        motionSecondSegment = EndAnimCurve,
        motionSecondaryX = ParalelMotionXCurve,
        motionSecondaryY = ParalelMotionYCurve,
        motionSecondSecondaryX = ParalelSecondMotionXCurve,
        motionSecondSecondaryY = ParalelSecondMotionYCurve,
        startSoundDelay = SoundDelay,
        startSoundUid = StartSoundUid,
        flyMode = GoalFlyMode,
        relativeWaypointsPrefab = RelativeWaypointPrefab,
        relativeWaypoints = RelativeWaypoints,
        additionalPerTileDelay = AdditionalPerTileDelay,
        easeType = ResourceFlyEaseType,
        disableXMirroring = DisableXMirroring,
        overridePerTileDelay = OverridePerTileDelay,
        randomTileDelayLimits = RandomTileDelayLimits,
        onTargetReachedCallback = _ =>
        {
            onTargetReached?.Invoke();
            AudioProxy.PlaySound(EndSoundUid);
        },
        releaseMethod = static flying => flying.Release(),
    };

    /// <summary>Gives a flying object its skin, its trail, its growth and what comes with it.</summary>
    public void Dress(SceneObject flying, int? skin, IFxRenderer fxRenderer)
    {
        if (skin is { } number)
            flying.Get<ConfigurableEffectBase>()?.ApplyParameters(new FxOptionalParameters(Tint.Clear, number, x: 0, y: 0));

        if (flying.GetInChildren<WorldTrail>(includeInactive: true) is { } trail)
            trail.Enabled = UseTrail;

        TweenScale(flying.Transform, TotalDuration);
        if (UseShadow)
            fxRenderer.SpawnFlyShadow(flying.Transform, TotalDuration, ShadowOffset, ScaleCurve);

        if (HapticPreset != ImpactPreset.None)
            Rx.Invoke(HapticDelay, _ => fxRenderer.PlayHapticFeedback(HapticPreset, allowMultiple: false));
    }
}
