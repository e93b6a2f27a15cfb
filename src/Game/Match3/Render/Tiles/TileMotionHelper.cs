using System.Numerics;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Geometry helpers for moving tiles.</summary>
public static class TileMotionHelper
{
    /// <summary>The square of that size around a point.</summary>
    public static Rect GetSquare(Vector2 center, float size) =>
        new(center.X - (size / 2), center.Y - (size / 2), size, size);
}
