/*
 * Binds the bee renderer to the behaviour inherited from SkinnedLayerViewBase.
 */
using Tilewind.Match3.Render.Renderers.Creatures;

namespace Tilewind.Match3.Render.Layers.Views.Creatures;

public sealed class BeeLayerView(ITileLayer layer) : SkinnedLayerViewBase<BeeLayerRenderer>(layer);
