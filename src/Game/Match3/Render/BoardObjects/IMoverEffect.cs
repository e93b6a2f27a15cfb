using System.Numerics;

namespace Tilewind.Match3.Render.BoardObjects;

/// <summary>The effect that shows something flying over the board, and the area that it hits.</summary>
public interface IMoverEffect
{
    /// <param name="direction">Along one axis of the board.</param>
    /// <param name="color">The colour as a number of the tile kinds; 0 without one.</param>
    void Init(Vector2 direction, int color);

    /// <summary>Whether a point of the world lies inside the area.</summary>
    bool OverlapPoint(in Vector2 point);
}
