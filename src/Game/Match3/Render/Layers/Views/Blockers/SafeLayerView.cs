/*
 * Takes all its behaviour from FixedHealthTileDamageBehaviour and adds nothing.
 */
using Tilewind.Match3.Render.Layers.Damage;

namespace Tilewind.Match3.Render.Layers.Views.Blockers;

public sealed class SafeLayerView(ITileLayer layer) : FixedHealthTileDamageBehaviour(layer);
