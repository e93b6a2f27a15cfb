using System.Numerics;

namespace Engine.Scene;

/// <summary>Turns as quaternions; angles are in degrees.</summary>
public static class Turns
{
    private const float DegreesToRadians = MathF.PI / 180;

    public static Quaternion InPlane(float angle) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * DegreesToRadians);

    /// <summary>Left-handed, y up, z forward: pitch about x, then yaw about y.</summary>
    public static Quaternion Look(float pitch, float yaw) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * DegreesToRadians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, pitch * DegreesToRadians);

    /// <summary>The turn in the plane of the screen, -180 to 180.</summary>
    public static float AngleOf(Quaternion turn)
    {
        float sine = 2 * ((turn.W * turn.Z) + (turn.X * turn.Y));
        float cosine = 1 - (2 * ((turn.Y * turn.Y) + (turn.Z * turn.Z)));
        return MathF.Atan2(sine, cosine) / DegreesToRadians;
    }
}
