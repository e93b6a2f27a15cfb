/*
 * Takes its whole behaviour from FixedHealthTileDamageBehaviour and adds nothing.
 */
using Tilewind.Match3.Render.Layers.Damage;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class GiantPinataLayerView(ITileLayer layer) : FixedHealthTileDamageBehaviour(layer);
