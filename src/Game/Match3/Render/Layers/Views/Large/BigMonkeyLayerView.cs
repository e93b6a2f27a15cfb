/*
 * Uses the monkey's behaviour unchanged for the big monkey.
 */
using Tilewind.Match3.Render.Layers.Views.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class BigMonkeyLayerView(ITileLayer layer) : MonkeyLayerView(layer);
