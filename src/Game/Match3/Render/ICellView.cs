using System.Numerics;
using Tilewind.Match3.Render.Cells;

namespace Tilewind.Match3.Render;

public interface ICellView
{
    /// <summary>Returns the cell's position in world space.</summary>
    Vector2 GetPosition();

    void Animate(CellAnimation animation);
}
