/*
 * Gives BarLayerView the orientation parameter, effects and sounds of the ice bar; the behaviour
 * that uses them is inherited, so a change here touches this bar alone.
 */
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class IceBarLayerView(ITileLayer layer) : BarLayerView<IceBarLayerRenderer>(layer)
{
    protected override TileParamEnum Orientation => TileParamEnum.IceBarOrientation;

    protected override (FxType Layer, FxType Tile) Effects => (FxType.IceBarLayerRemove, FxType.IceBarTileDestroy);

    protected override (string Layer, string Machine) Sounds => ("IceBarIceRemove", "IceBarMachineRemove");
}
