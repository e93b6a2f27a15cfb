/*
 * Shows a tile whose look is loaded asynchronously. Apply stores the kind and starts LoadLookAsync
 * without waiting for it. Animate turns a destroy into a removal effect and leaves the rest to
 * PlayTapOrPreview.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Plain;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Layers.Views;

/// <summary>A tile of one colour.</summary>
public sealed class NormalTileLayerView(ITileLayer layer) : TileLayerViewBase(layer)
{
    private NormalTileRenderer? _renderer;
    private TileKinds _kind;

    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        // Only logs; the tile is applied all the same.
        if (tile.Asset == TileAsset.Simple && tile.Kind == TileKinds.None)
            QzvDebug.LogError(LogCat.Match3, "NormalTileLayerView: trying to apply none tile");

        // Must be set before LoadLookAsync starts, or a look that is ready at once would fail the
        // check there and be dropped.
        _kind = tile.Kind;
        base.Apply(tile, coords, container, viewsList, isVisible);
        LoadLookAsync(tile.Kind).Forget();
    }

    public override void Animate(Coords coords, TileLayerViewAnims anim, TileLayerViewAnimParams animParams)
    {
        // The parameters are compared for equality, so ByWhirlpool combined with another flag
        // gives the ordinary removal effect in the tile's colour.
        if (anim != TileLayerViewAnims.Destroy)
            PlayTapOrPreview(_renderer, anim);
        else if (animParams == TileLayerViewAnimParams.ByWhirlpool)
            FxRenderer.SpawnRemoveTileByBombBombEffect(coords);
        else
            FxRenderer.SpawnRemoveTile(coords, _kind);
    }

    protected override void OnInstantiateView(SceneObject instance, ITileLayer layer, Vector2 cellSize) =>
        _renderer = FindRenderer<NormalTileRenderer>(instance, cellSize, inChildren: true);

    private async Task LoadLookAsync(TileKinds kind)
    {
        // Until this ends the renderer keeps its earlier look, and a null result leaves it so.
        TileViewData? look = await TilesResources.GetAsync(kind);

        // The view may show another tile by now.
        if (look is not null && _kind == kind)
            _renderer.OrNull()?.SetData(look);
    }
}
