using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;

namespace Tilewind.Match3.Render.Board;

/// <summary>Draws the frame around the board.</summary>
public interface IPerimeterRenderer
{
    void Clear();

    void RenderGrid(Grid grid, ICoordsConverter places, ILevel level);
}
