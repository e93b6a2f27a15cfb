using System.Numerics;

namespace Engine.Drawing;

/// <summary>How a transform maps onto the screen's pixels, so that glyphs can be snapped to them.</summary>
/// <param name="PixelsPerUnit">How many pixels one unit takes.</param>
/// <param name="Origin">Where the place's own origin lies within its pixel, 0 to 1.</param>
/// <param name="IsUpright">False where the place is turned or slanted: nothing can lie exactly on pixels then.</param>
public readonly record struct PixelGrid(float PixelsPerUnit, Vector2 Origin, bool IsUpright)
{
    public static PixelGrid Of(in Matrix4x4 place, in Matrix4x4 worldToView, Vector2 screen)
    {
        Matrix4x4 toView = place * worldToView;
        Vector2 origin = ScreenPoints.FromView(Vector3.Zero, toView, screen);
        Vector2 up = ScreenPoints.FromView(Vector3.UnitY, toView, screen) - origin;
        Vector2 right = ScreenPoints.FromView(Vector3.UnitX, toView, screen) - origin;
        float size = up.Length();
        float tolerance = size * 0.001f;
        bool isUpright = Vector2.Distance(up, new Vector2(0, size)) < tolerance;
        bool isEven = Vector2.Distance(right, new Vector2(size, 0)) < tolerance;
        return new PixelGrid(size, new Vector2(Fraction(origin.X), Fraction(origin.Y)), isUpright && isEven);
    }

    /// <summary>True when both would be drawn alike.</summary>
    public bool IsNear(PixelGrid other)
    {
        const float visible = 0.1f;
        bool isSameSize = MathF.Abs(PixelsPerUnit - other.PixelsPerUnit) < PixelsPerUnit * 0.005f;
        return isSameSize && IsUpright == other.IsUpright && (!IsUpright || Vector2.Distance(Origin, other.Origin) < visible);
    }

    private static float Fraction(float value) => value - MathF.Floor(value);
}
