using System.Numerics;
using Engine.Drawing;
using XnaVector4 = Microsoft.Xna.Framework.Vector4;

namespace Engine.Desktop.Drawing;

/// <summary>A mask as the shader reads it: how a pixel's place becomes a place in the mask's own rectangle.</summary>
/// <param name="Turn">The four numbers that turn and scale.</param>
/// <param name="Area">The shift, then half the size.</param>
/// <param name="Edge">Radius, softness, and how many units one pixel takes.</param>
internal readonly record struct PixelMask(XnaVector4 Turn, XnaVector4 Area, XnaVector4 Edge)
{
    /// <summary>Pixels count from the upper left corner of the target.</summary>
    public static PixelMask From(in DrawMask mask, in Matrix4x4 worldToView, Vector2 target)
    {
        Vector2 center = mask.Area.Center;
        Matrix4x4 toView = mask.Place * worldToView;
        Vector2 middle = ToPixel(center, toView, target);
        Vector2 right = ToPixel(center + Vector2.UnitX, toView, target) - middle;
        Vector2 up = ToPixel(center + Vector2.UnitY, toView, target) - middle;

        var toPixels = new Matrix3x2(right.X, right.Y, up.X, up.Y, middle.X, middle.Y);
        if (!Matrix3x2.Invert(toPixels, out Matrix3x2 toMask))
            toMask = Matrix3x2.CreateTranslation(mask.Area.Size * 2);

        float pixel = 1 / Math.Max(MathF.Sqrt(MathF.Abs((right.X * up.Y) - (right.Y * up.X))), 1e-5f);
        Vector2 half = mask.Area.Size / 2;
        float radius = Math.Min(mask.Radius, Math.Min(half.X, half.Y));
        return new PixelMask(
            new XnaVector4(toMask.M11, toMask.M12, toMask.M21, toMask.M22),
            new XnaVector4(toMask.M31, toMask.M32, half.X, half.Y),
            new XnaVector4(radius, mask.Softness, pixel, 0));
    }

    private static Vector2 ToPixel(Vector2 point, in Matrix4x4 toView, Vector2 target)
    {
        Vector2 screen = ScreenPoints.FromView(new Vector3(point, 0), toView, target);
        return new Vector2(screen.X, target.Y - screen.Y);
    }
}
