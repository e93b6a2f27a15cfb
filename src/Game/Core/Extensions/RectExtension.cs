using System.Numerics;

namespace Tilewind.Core.Extensions;

public static class RectExtension
{
    /// <summary>True also when the rectangles only touch.</summary>
    public static bool Intersect(this Rect x, Rect y) =>
        x.X <= y.XMax && x.XMax >= y.X && x.Y <= y.YMax && x.YMax >= y.Y;

    /// <summary>Whether the outer rectangle holds the inner one; if not, also the shift that brings the inner one back.</summary>
    public static bool Contains(this Rect x, Rect y, out Vector2 overstepping)
    {
        Vector2 way = y.Center - x.Center;
        Vector2 margin = ((x.Size - y.Size) / 2) - Vector2.Abs(way);

        overstepping = new Vector2(way.X >= 0 ? margin.X : -margin.X, way.Y >= 0 ? margin.Y : -margin.Y);
        return margin is { X: >= 0, Y: >= 0 };
    }
}
