/*
 * Binds the chicken renderer to the behaviour inherited from SkinnedLayerViewBase.
 */
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class ChickenLayerView(ITileLayer layer) : SkinnedLayerViewBase<ChickenLayerRenderer>(layer);
