using System.Numerics;
using Tilewind.Match3.Render.Renderers.Labels;

namespace Tilewind.Match3.Render.Layers.Views;

/// <summary>The hat on a tile that can be stolen.</summary>
public sealed class ZozaHatLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        FindRenderer<ZozaHatLayerRenderer>(instance, cellSize);
}
