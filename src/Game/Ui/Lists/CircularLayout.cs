using System.Numerics;

namespace Tilewind.Ui.Lists;

/// <summary>Places its active children on an arc around its centre. Angles are degrees, clockwise from straight up.</summary>
public sealed class CircularLayout : UiLayoutGroup
{
    private static readonly Vector2 s_centre = new(0.5f);

    /// <summary>The angle between neighbours; 0, or more than an even spread allows, spreads them evenly.</summary>
    [Authored]
    internal float cellAngle;

    [Authored]
    internal float radius;

    [Authored]
    internal float MinAngle;

    [Authored]
    internal float MaxAngle;

    /// <summary>Where the range from <see cref="MinAngle"/> to <see cref="MaxAngle"/> begins.</summary>
    [Authored]
    internal float StartAngle;

    protected override Needs Measure(Axis axis) => default;

    protected override void Arrange(Axis axis)
    {
        float range = MaxAngle - MinAngle;
        float evenStep = range / Items.Count;
        float step = cellAngle > 0 && cellAngle < evenStep ? cellAngle : evenStep;
        float angle = StartAngle + ((range - (step * (Items.Count - 1))) / 2);
        foreach (UiRect child in Items)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(angle));
            child.Pivot = child.AnchorMin = child.AnchorMax = s_centre;
            child.LocalPosition = new Vector3(sin * radius, cos * radius, 0);
            angle += step;
        }
    }
}
