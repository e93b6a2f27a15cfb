using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Board;

/// <summary>Sparks around the cells that a hint means.</summary>
public interface IHintPerimeterRenderer
{
    void Clear();

    /// <param name="cells">A board of nothing but those cells.</param>
    void RenderGrid(Grid cells, ICoordsConverter places);
}
