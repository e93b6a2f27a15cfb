/*
 * Converts between the vectors of System.Numerics and the point types of the configuration, and
 * adds small component-wise helpers. Each method returns a new value and leaves its input
 * unchanged. Going down to two dimensions drops the remaining components, and going up fills the
 * new one with 0.
 */
using System.Numerics;
using FBConfig;

namespace Tilewind.Core.Extensions;

/// <summary>Turns vectors into each other and into the points of configuration tables.</summary>
public static class VectorExtensions
{
    /// <summary>
    /// The overload for a missing point ends up here too, because ?. passes on the unwrapped value.
    /// </summary>
    public static Vector2 ToVector2(this Point point) => new(point.X, point.Y);

    /// <summary>A missing point is (0, 0).</summary>
    public static Vector2 ToVector2(this Point? point) => point?.ToVector2() ?? Vector2.Zero;

    public static Vector2 ToVector2(this PointT point) => new(point.X, point.Y);

    public static Vector2 ToVector2(this Point point, float kx, float ky) => point.ToVector2().Multiply(kx, ky);

    public static Vector3 ToVector3(this Point point) => new(point.X, point.Y, 0);

    /// <summary>A missing point is (0, 0, 0).</summary>
    public static Vector3 ToVector3(this Point? point) => point?.ToVector3() ?? Vector3.Zero;

    public static PointT ToFbPoint(this Vector2 vector) => new() { X = vector.X, Y = vector.Y };

    public static PointT ToFbPoint(this Vector3 vector) => vector.ToXY().ToFbPoint();

    public static Vector2 ToXY(this Vector3 vector) => new(vector.X, vector.Y);

    /// <summary>
    /// Y becomes depth, not height: (2, 5) turns into (2, 0, 5).
    /// </summary>
    public static Vector3 ToXZ(this Vector2 vector) => new(vector.X, 0, vector.Y);

    public static Vector2 Abs(this Vector2 vector) => Vector2.Abs(vector);

    public static Vector3 ToZ0(this Vector3 vector) => vector with { Z = 0 };

    public static Vector2 Multiply(this Vector2 vector, Vector2 factors) => vector * factors;

    public static Vector2 Multiply(this Vector2 vector, float kx, float ky) => new(vector.X * kx, vector.Y * ky);

    /// <summary>
    /// Keeps order and length and drops Z and W; a null array throws.
    /// </summary>
    public static Vector2[] ToVector2Array(this Vector4[] vectors) =>
        Array.ConvertAll(vectors, static vector => new Vector2(vector.X, vector.Y));
}
