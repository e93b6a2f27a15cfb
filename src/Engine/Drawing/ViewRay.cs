using System.Numerics;

namespace Engine.Drawing;

/// <summary>The line of sight through a point of the screen.</summary>
public readonly record struct ViewRay(Vector3 Origin, Vector3 Direction)
{
    /// <summary>Where the ray meets the plane of this depth; null when it never does.</summary>
    public Vector3? AtDepth(float z)
    {
        if (Direction.Z == 0)
            return null;

        float distance = (z - Origin.Z) / Direction.Z;
        return distance < 0 ? null : Origin + (Direction * distance);
    }

    /// <summary>Where the ray enters a ball around the origin of the world; null when it misses.</summary>
    public Vector3? AtBall(float radius)
    {
        float nearest = -Vector3.Dot(Origin, Direction);
        float halfChordSquared = (radius * radius) - (Origin + (Direction * nearest)).LengthSquared();
        return nearest < 0 || halfChordSquared < 0 ? null : Origin + (Direction * (nearest - MathF.Sqrt(halfChordSquared)));
    }
}
