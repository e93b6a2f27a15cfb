using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Board;

/// <summary>Draws sparks around the cells of a hint.</summary>
public interface IHintPerimeterRenderer
{
    void Clear();

    /// <param name="cells">A board of nothing but those cells.</param>
    void RenderGrid(Grid cells, ICoordsConverter places);
}
