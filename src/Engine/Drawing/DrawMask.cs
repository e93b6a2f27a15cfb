using System.Numerics;
using Engine.Values;

namespace Engine.Drawing;

/// <summary>A rectangle, possibly with round corners, outside of which nothing shows.</summary>
/// <param name="Place">From the rectangle's own space to the world.</param>
/// <param name="Area">The rectangle in its own space.</param>
/// <param name="Radius">The corner radius.</param>
/// <param name="Softness">Over this distance inside the edge the picture fades out.</param>
public readonly record struct DrawMask(Matrix4x4 Place, Rect Area, float Radius = 0, float Softness = 0);
