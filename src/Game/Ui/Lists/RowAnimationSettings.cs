using System.Numerics;
using System.Text.Json;
using Engine.Motion;

namespace Tilewind.Ui.Lists;

/// <summary>The settings that the row animations of both kinds of list share. Durations are in seconds.</summary>
/// <remarks>An "easing value" is the overshoot or amplitude of its ease. The names are also the keys of the JSON form.</remarks>
public abstract class RowAnimationSettings
{
    [Authored]
    public Ease animatedRemovingEasingType { get; set; } = Ease.InBack;

    [Authored]
    public float animatedRemovingEasingValue { get; set; } = 1.01f;

    /// <summary>The time that a row takes to fly out, and also to fly in.</summary>
    [Authored]
    public float animatedRemovingDuration { get; set; } = 0.65f;

    /// <summary>The x that a row flies out to.</summary>
    [Authored]
    public float animatedRemovingEndPositionX { get; set; } = -1000;

    [Authored]
    public Ease animatedMoveWithBumpEasingType { get; set; } = Ease.OutBounce;

    [Authored]
    public Ease animatedMoveWithSmoothEasingType { get; set; } = Ease.InOutQuad;

    [Authored]
    public float animatedMoveEasingValue { get; set; } = 1.01f;

    /// <summary>How long a row waits before it closes a gap.</summary>
    [Authored]
    public float animatedPausedStepDelay { get; set; } = 0.3f;

    [Authored]
    public Ease animatedAppearingEasingType { get; set; } = Ease.InOutCubic;

    [Authored]
    public float animatedAppearingEasingValue { get; set; } = 1.01f;

    /// <summary>Part of the JSON form only; no animation reads it.</summary>
    [Authored]
    public float animatedAppearingDuration { get; set; } = 0.45f;

    /// <summary>The distance between slots that have no row.</summary>
    [Authored]
    public float defaultCellSizeY { get; set; } = 110;

    [Authored]
    public float scaleTransformUp { get; set; } = 1.2f;

    [Authored]
    public Ease animatedScaleUpEasingType { get; set; } = Ease.Linear;

    [Authored]
    public float animatedScaleUpEasingValue { get; set; } = 1.01f;

    [Authored]
    public float animatedScaleUpDuration { get; set; } = 0.2f;

    [Authored]
    public Ease animatedScaleToNormalEasingType { get; set; } = Ease.Linear;

    [Authored]
    public float animatedScaleToNormalEasingValue { get; set; } = 1.01f;

    [Authored]
    public float animatedScaleToNormalDuration { get; set; } = 0.2f;

    /// <summary>Gives the copy of a lifted row a canvas of its own.</summary>
    [Authored]
    public bool useSeparateCanvasForAnimatedItem { get; set; }

    /// <summary>The sorting order of that canvas.</summary>
    [Authored]
    public int animatedOverrideSorting { get; set; } = 1000;

    [Authored]
    public float smoothFocusMotionDuration { get; set; } = 0.7f;

    public string Serialize() => JsonSerializer.Serialize(this, GetType());

    internal Tween FlyOut(Transform row) => row
        .MoveXTo(animatedRemovingEndPositionX, animatedRemovingDuration)
        .WithEase(animatedRemovingEasingType, animatedRemovingEasingValue);

    internal Tween ScaleUp(Transform row, Vector3 normalScale) => row
        .ScaleTo(normalScale * scaleTransformUp, animatedScaleUpDuration)
        .WithEase(animatedScaleUpEasingType, animatedScaleUpEasingValue);

    internal Tween ScaleToNormal(Transform row) => row
        .ScaleTo(1, animatedScaleToNormalDuration)
        .WithEase(animatedScaleToNormalEasingType, animatedScaleToNormalEasingValue);

    private protected static T Read<T>(string? json)
        where T : RowAnimationSettings, new() =>
        (string.IsNullOrWhiteSpace(json) ? null : JsonSerializer.Deserialize<T>(json)) ?? new T();
}
