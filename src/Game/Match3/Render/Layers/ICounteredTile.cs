using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Layers;

/// <summary>A layer that shows how many hits are left.</summary>
public interface ICounteredTile
{
    void ChangeCount(Cell cell);
}
