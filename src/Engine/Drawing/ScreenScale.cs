using System.Numerics;

namespace Engine.Drawing;

/// <summary>Works out where things lie on the screen.</summary>
public static class ScreenScale
{
    /// <summary>Pixels from the lower left corner.</summary>
    public static Vector2 ToScreen(Vector3 point, in Matrix4x4 toView, Vector2 screen)
    {
        Vector4 seen = Vector4.Transform(new Vector4(point, 1), toView);
        float depth = seen.W == 0 ? 1 : seen.W;
        return (new Vector2(seen.X / depth, seen.Y / depth) + Vector2.One) / 2 * screen;
    }
}
