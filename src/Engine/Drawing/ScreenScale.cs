using System.Numerics;

namespace Engine.Drawing;

/// <summary>What painters have to work out about places on the screen.</summary>
public static class ScreenScale
{
    /// <summary>How many pixels one unit of a place takes.</summary>
    public static float PixelsPerUnit(in Matrix4x4 place, in Matrix4x4 worldToView, Vector2 screen)
    {
        Matrix4x4 toView = place * worldToView;
        Vector2 origin = ToScreen(Vector3.Zero, toView, screen);
        Vector2 up = ToScreen(Vector3.UnitY, toView, screen) - origin;
        return up.Length();
    }

    public static Vector2 ToScreen(Vector3 point, in Matrix4x4 toView, Vector2 screen)
    {
        Vector4 seen = Vector4.Transform(new Vector4(point, 1), toView);
        float depth = seen.W == 0 ? 1 : seen.W;
        return (new Vector2(seen.X / depth, seen.Y / depth) + Vector2.One) / 2 * screen;
    }
}
