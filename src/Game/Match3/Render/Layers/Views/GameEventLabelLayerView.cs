/*
 * Shows an event label by starting its renderer once, when the view is instantiated; nothing is
 * kept for later.
 */
using System.Numerics;
using Tilewind.Match3.Render.Renderers.Labels;

namespace Tilewind.Match3.Render.Layers.Views;

public sealed class GameEventLabelLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        FindRenderer<GameEventLabelLayerRenderer>(instance, cellSize)?.OnSpawn();
}
