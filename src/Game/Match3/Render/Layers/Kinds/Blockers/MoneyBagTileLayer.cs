namespace Tilewind.Match3.Render.Layers.Kinds.Blockers;

public sealed class MoneyBagTileLayer : TileLayerBase
{
    public override TileLayerState State => TileLayerState.MoneyBag;

    protected override float Size => 1.5f;

    /// <summary>Whether the tile shows this layer. A vase hides its contents.</summary>
    protected override bool IsCondition(TileLayerState layerState) =>
        base.IsCondition(layerState) && (layerState & TileLayerState.Vase) == 0;
}
