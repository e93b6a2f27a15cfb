/*
 * Behaves as MonkeyLayerView does, under a type of its own.
 */
namespace Tilewind.Match3.Render.Layers.Views;

public sealed class BigMonkeyLayerView(ITileLayer layer) : MonkeyLayerView(layer);
