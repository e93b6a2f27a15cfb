using System.Numerics;
using Engine.Ui.Layout;
using Engine.Values;

namespace Engine.Ui.Controls;

/// <summary>A view and the content behind it, both in the view's own space.</summary>
internal readonly record struct ScrollBounds(Rect View, Rect Content)
{
    public static ScrollBounds Of(UiRect view, UiRect content) =>
        new(view.Rect, Widen(content.BoundsIn(view), view.Rect, content.Pivot));

    /// <summary>Returns how far the content reaches beyond the view; at 0 there is nothing to scroll.</summary>
    public float Hidden(Axis axis) => Content.Size.Along(axis) - View.Size.Along(axis);

    /// <summary>
    /// Returns the correction that brings the content back within its bounds after a move by <paramref name="moved"/>.
    /// </summary>
    public float Overshoot(Axis axis, float moved)
    {
        float min = Content.Min.Along(axis) + moved;
        float max = Content.Max.Along(axis) + moved;
        float viewMin = View.Min.Along(axis);
        float viewMax = View.Max.Along(axis);

        // A list hangs from its top, a row from its left end.
        if (axis == Axis.Vertical)
            return max < viewMax ? viewMax - max : min > viewMin ? viewMin - min : 0;

        return min > viewMin ? viewMin - min : max < viewMax ? viewMax - max : 0;
    }

    /// <summary>A content that is smaller than the view counts as filling it, from the side of its pivot.</summary>
    private static Rect Widen(Rect content, Rect view, Vector2 pivot)
    {
        Vector2 missing = Vector2.Max(view.Size - content.Size, Vector2.Zero);
        Vector2 min = content.Min - (missing * pivot);
        return Rect.Between(min, min + content.Size + missing);
    }
}
