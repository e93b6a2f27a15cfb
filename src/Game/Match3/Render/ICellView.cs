using System.Numerics;

namespace Tilewind.Match3.Render;

/// <summary>What the player sees of one cell.</summary>
public interface ICellView
{
    /// <summary>In world space.</summary>
    Vector2 GetPosition();
}
