using System.Numerics;

namespace Tilewind.Match3.Render.Effects.Flights;

internal static class FlightAngles
{
    /// <summary>Returns the rotation in degrees for a sprite that was drawn flying to the right.</summary>
    public static float Of(Vector2 direction)
    {
        if (direction.Y != 0)
            return direction.Y > 0 ? 90 : -90;

        return direction.X > 0 ? 0 : 180;
    }
}
