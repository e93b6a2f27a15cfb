using Engine.Motion;

namespace Tilewind.Ui.Lists;

/// <summary>The durations and eases of the row animations of a <see cref="LoopScroll"/>.</summary>
[AuthoredRecord]
public sealed class ScrollListAnimationSettings : RowAnimationSettings
{
    [Authored]
    public float animatedMoveSmoothDuration { get; set; } = 0.5f;

    /// <summary>Also the time over which the rows that a highlighted row passed start to slide.</summary>
    [Authored]
    public float animatedMoveWithBumpDuration { get; set; } = 0.5f;

    [Authored]
    public Ease animatedMoveFarWithBumpEasingType { get; set; } = Ease.OutBounce;

    [Authored]
    public Ease animatedMoveFarSmoothEasingType { get; set; } = Ease.InOutQuad;

    [Authored]
    public float animatedMoveFarEasingValue { get; set; } = 1.01f;

    /// <summary>The time that a highlighted row and the content take to reach the target.</summary>
    [Authored]
    public float animatedMoveFarSmoothDuration { get; set; } = 0.5f;

    [Authored]
    public float animatedMoveFarWithBumpDuration { get; set; } = 0.5f;

    /// <summary>Reads settings from JSON, also from that of a templated list; an empty text gives the defaults.</summary>
    public static ScrollListAnimationSettings DeserializeIntoNew(string? json) => Read<ScrollListAnimationSettings>(json);
}
