/*
 * Shows a tile that blinks, with a look loaded asynchronously for the tile's kind. Apply starts
 * the load and returns at once, so blinking begins only when the data arrives. UnApply stops it
 * again.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Plain;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Layers.Views;

public sealed class BlinkingTileLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private BlinkingTileRenderer? _blinkingTile;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        LoadLookAsync(tile.Kind).Forget();
    }

    public override void UnApply()
    {
        _blinkingTile?.StopBlinking();
        base.UnApply();
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        _blinkingTile = FindRenderer<BlinkingTileRenderer>(instance, cellSize, inChildren: true);

    private async Task LoadLookAsync(TileKinds kind)
    {
        TileViewData? look = await TilesResources.GetAsync(kind);
        // The view may have been unapplied, or its renderer lost, during the await, so both are
        // checked only now. Without this, a late load would restart blinking on a released view.
        if (look is null || !Applied || _blinkingTile.OrNull() is not { } blinking)
            return;

        blinking.SetData(look);
        blinking.StartBlinking();
    }
}
