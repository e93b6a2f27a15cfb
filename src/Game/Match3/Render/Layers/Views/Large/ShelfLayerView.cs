/*
 * Shows a shelf whose item breaks before the shelf itself goes. Apply gives the renderer the grid,
 * the position and the shelf's group, ChangeSheetLevel breaks the item, and PlayDestroy ends the
 * shelf.
 */
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Renderers.Large;
using Tilewind.Services.Haptics;

namespace Tilewind.Match3.Render.Layers.Views.Large;

public sealed class ShelfLayerView(ITileLayer layer)
    : BlockerLayerViewBase<ShelfLayerRenderer>(layer), IAlwaysApplicableTileView, IShelfLayerView
{
    public override void Apply(
        Tile tile,
        Coords coords,
        UiRect container,
        IReadOnlyList<ITileLayerView> viewsList,
        bool isVisible)
    {
        base.Apply(tile, coords, container, viewsList, isVisible);
        // Outside the grid there is no position to pass on, so only the base set-up is done.
        if (coords.Equals(Coords.OutOfGrid) || GridController is not { } grid || Renderer is not { } shelf)
            return;

        shelf.UpdateShelf(grid, coords, tile.GetParam(TileParamEnum.ShelfGroupIdentifier));
        shelf.OnRefresh();
    }

    public void PlayShake() => Renderer?.ShakeItem();

    protected override void SetUpRenderer(ShelfLayerRenderer renderer) => renderer.Init();

    protected override void ChangeSheetLevel(int newLevel, Tile tile, Coords? coords)
    {
        // Without coordinates the level is not stored, so a later call that has them still sees
        // the change.
        if (newLevel == PreviousLevel || coords is not { } place)
            return;

        PreviousLevel = newLevel;
        // A change from 2 to 1 breaks the item; one from 1 to 0 is only stored.
        if (newLevel != 1 || Renderer is not { } shelf)
            return;

        shelf.DestroyShelfItem();
        AudioProxy.PlaySound("ShelfItemBreak");
        FxRenderer.PlayHapticFeedback(ImpactPreset.MediumImpact, allowMultiple: false);
        FxRenderer.SpawnSingleAnimatorEffect(place, FxType.ShelfItemDestroy, shelf.ShelfItemDestroyTime);
    }

    /// <summary>
    /// Does not use PlayBlocking. The sound and effect play even without a renderer, with 1 as the
    /// duration.
    /// </summary>
    protected override void PlayDestroy(Coords coords, TileLayerViewAnimParams animParams)
    {
        AudioProxy.PlaySound("ShelfDestroy");
        FxRenderer.SpawnSingleAnimatorEffect(coords, FxType.ShelfTileDestroy, Renderer?.ShelfDestroyTime ?? 1);
    }
}
