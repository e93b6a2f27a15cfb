/*
 * Lets callers read which skin a layer's view currently shows.
 */
namespace Tilewind.Match3.Render.Layers;

public interface ITileLayerViewSkin
{
    int SkinIndex { get; }
}
