using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Layers;

public interface ISkunkLayerView
{
    /// <summary>Sprays from one cell to another; the callback hears when it lands.</summary>
    void PlayHitTileAtPos(Coords from, Coords target, Action? onDone);
}
