using System.Numerics;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Turns points of the screen into points of scene objects and back. Without a camera world units are pixels.</summary>
public static class ScreenPoints
{
    /// <summary>The point of the object's own plane under a pixel; false when the plane is seen from the edge.</summary>
    public static bool TryToLocal(Transform place, ViewCamera? camera, Vector2 screenPoint, out Vector2 local)
    {
        local = default;
        if (!Matrix4x4.Invert(place.LocalToWorld, out Matrix4x4 worldToLocal))
            return false;

        ViewRay ray = camera is null ? new ViewRay(new Vector3(screenPoint, 0), Vector3.UnitZ) : camera.ScreenRay(screenPoint);
        Vector3 origin = Vector3.Transform(ray.Origin, worldToLocal);
        Vector3 direction = Vector3.TransformNormal(ray.Direction, worldToLocal);
        if (MathF.Abs(direction.Z) < 1e-7f)
            return false;

        Vector3 hit = origin - (direction * (origin.Z / direction.Z));
        local = new Vector2(hit.X, hit.Y);
        return true;
    }

    /// <summary>The pixel where a point shows, counted from the lower left corner.</summary>
    public static Vector2 FromView(Vector3 point, in Matrix4x4 toView, Vector2 screen)
    {
        Vector4 seen = Vector4.Transform(new Vector4(point, 1), toView);
        float depth = seen.W == 0 ? 1 : seen.W;
        return (new Vector2(seen.X / depth, seen.Y / depth) + Vector2.One) / 2 * screen;
    }

    public static Vector2 FromWorld(Vector3 world, ViewCamera? camera)
    {
        Vector3 point = camera?.WorldToScreen(world) ?? world;
        return new Vector2(point.X, point.Y);
    }
}
