using System.Numerics;

namespace Tilewind.Match3.Render.Cells;

/// <summary>A piece of the board that fades in when a level starts.</summary>
public interface IRevealableBoardElement
{
    void Reveal(float time);

    void Hide();

    /// <summary>Returns the element's position in world space.</summary>
    Vector2 GetPosition();
}
