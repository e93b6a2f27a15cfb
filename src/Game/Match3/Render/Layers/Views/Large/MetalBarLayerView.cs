/*
 * Has no logic of its own: it fills in the values that BarLayerView asks for, namely the metal
 * bar's orientation parameter and its layer, tile and machine effects and sounds.
 */
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class MetalBarLayerView(ITileLayer layer) : BarLayerView<MetalBarLayerRenderer>(layer)
{
    protected override TileParamEnum Orientation => TileParamEnum.MetalBarOrientation;

    protected override (FxType Layer, FxType Tile) Effects => (FxType.MetalBarLayerRemove, FxType.MetalBarTileDestroy);

    protected override (string Layer, string Machine) Sounds => ("MetalBarMetalRemove", "MetalBarMachineRemove");
}
