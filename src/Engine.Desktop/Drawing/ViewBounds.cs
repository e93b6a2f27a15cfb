using System.Numerics;
using Engine.Drawing;
using Engine.Values;

namespace Engine.Desktop.Drawing;

/// <summary>The part of the screen that something covers, from -1 to 1 on both axes.</summary>
internal readonly record struct ViewBounds(Vector2 Min, Vector2 Max)
{
    public static readonly ViewBounds None = new(Vector2.One, -Vector2.One);

    public static readonly ViewBounds Whole = new(-Vector2.One, Vector2.One);

    public bool IsEmpty => Min.X >= Max.X || Min.Y >= Max.Y;

    public Rect Place => Rect.Between(Min, Max);

    /// <summary>The bounds as texture coordinates of a screen-sized texture, y downwards.</summary>
    public Rect Uv => new((Min.X + 1) / 2, (1 - Max.Y) / 2, (Max.X - Min.X) / 2, (Max.Y - Min.Y) / 2);

    public ViewBounds With(ViewBounds other)
    {
        if (other.IsEmpty)
            return this;

        return IsEmpty ? other : new ViewBounds(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
    }

    /// <summary>Returns a shape's bounds in whole pixels, padded by one pixel and clipped to the screen.</summary>
    public static ViewBounds Of(DrawShape shape, in Matrix4x4 toView, Vector2 screen)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (ref readonly DrawVertex vertex in shape.Vertices)
        {
            Vector2 point = ScreenPoints.FromView(vertex.Position, toView, screen);
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }

        min = new Vector2(MathF.Floor(min.X) - 1, MathF.Floor(min.Y) - 1);
        max = new Vector2(MathF.Ceiling(max.X) + 1, MathF.Ceiling(max.Y) + 1);
        Vector2 low = Vector2.Clamp(min, Vector2.Zero, screen) / screen * 2;
        Vector2 high = Vector2.Clamp(max, Vector2.Zero, screen) / screen * 2;
        return new ViewBounds(low - Vector2.One, high - Vector2.One);
    }
}
