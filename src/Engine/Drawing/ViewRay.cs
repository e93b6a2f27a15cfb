using System.Numerics;

namespace Engine.Drawing;

/// <summary>The line of sight through a point of the screen.</summary>
public readonly record struct ViewRay(Vector3 Origin, Vector3 Direction)
{
    /// <summary>Returns the point where the ray enters a sphere around the world's origin, or null if it misses.</summary>
    public Vector3? AtBall(float radius)
    {
        float nearest = -Vector3.Dot(Origin, Direction);
        float halfChordSquared = (radius * radius) - (Origin + (Direction * nearest)).LengthSquared();
        return nearest < 0 || halfChordSquared < 0 ? null : Origin + (Direction * (nearest - MathF.Sqrt(halfChordSquared)));
    }
}
