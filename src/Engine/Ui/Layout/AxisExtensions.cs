using System.Numerics;
using Engine.Drawing;

namespace Engine.Ui.Layout;

/// <summary>Reads and writes the side of a value that belongs to an axis. The start is left and on top.</summary>
internal static class AxisExtensions
{
    public static float Along(this Vector2 value, Axis axis) => axis == Axis.Horizontal ? value.X : value.Y;

    public static Vector2 With(this Vector2 value, Axis axis, float side) =>
        axis == Axis.Horizontal ? value with { X = side } : value with { Y = side };

    public static float Start(this Edges edges, Axis axis) => axis == Axis.Horizontal ? edges.Left : edges.Top;

    public static float Sum(this Edges edges, Axis axis) =>
        axis == Axis.Horizontal ? edges.Left + edges.Right : edges.Top + edges.Bottom;

    /// <summary>The share of the free room that lies before the content.</summary>
    public static float Share(this Alignment alignment, Axis axis) =>
        (axis == Axis.Horizontal ? (int)alignment % 3 : (int)alignment / 3) * 0.5f;
}
