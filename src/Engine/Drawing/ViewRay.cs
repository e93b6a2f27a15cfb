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
}
