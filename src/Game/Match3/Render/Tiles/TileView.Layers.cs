/*
 * Turns the state flags of a tile into layer views and passes on changes that concern all of them.
 * UpdateView compares the new flags with LayerState; on a change, OnLayerStateChange collects the
 * matching layers in drawing order, shows each through ShowLayer, and drops the views that have no
 * layer any more. The resulting _viewsList is what the other methods walk through for alpha, glow,
 * sorting and counters, and what First searches for a view with a certain ability.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Layers.Views.Specials;

namespace Tilewind.Match3.Render.Tiles;

// Keeps the layer views in step with the tile.
public sealed partial class TileView
{
    private const int LayerCapacity = 10;
    /// <summary>
    /// Stands for no tile shown yet, so that the first UpdateView gives the object its name.
    /// </summary>
    private const int NoTile = -1;

    /// <summary>
    /// One of these flags is enough to make CanTileHaveAnimatedReactions false. TileRevealer also
    /// relies on it: such tiles appear in place and do not fall.
    /// </summary>
    private const TileLayerState NonReactingKinds =
        TileLayerState.Sand | TileLayerState.Sheep | TileLayerState.Monkey | TileLayerState.Skunk | TileLayerState.Mole
        | TileLayerState.Squid | TileLayerState.Toad | TileLayerState.Bowling | TileLayerState.Bush | TileLayerState.Soda
        | TileLayerState.MagicHat | TileLayerState.Safe | TileLayerState.IceBar | TileLayerState.DynamiteBox
        | TileLayerState.GiantPinata | TileLayerState.MetalBar | TileLayerState.Shelf | TileLayerState.JellyFish
        | TileLayerState.GoldenScarab | TileLayerState.SlotMachine | TileLayerState.BigMonkey;

    private const TileLayerState KindsWithoutDestroyAnimation =
        TileLayerState.Monkey | TileLayerState.Hen | TileLayerState.Gondola | TileLayerState.BigMonkey;

    private const TileLayerState PowerUpKinds =
        TileLayerState.HorizontalLb | TileLayerState.VerticalLb | TileLayerState.Bomb | TileLayerState.ColorBomb;

    /// <summary>
    /// Working list of a single update: CollectLayers fills it and OnLayerStateChange empties it at
    /// the end.
    /// </summary>
    private readonly List<ITileLayer> _renderedTileLayers = new(LayerCapacity);

    // In the order in which they came; the order of drawing is that of their objects.
    private readonly List<ITileLayerView> _viewsList = new(LayerCapacity);
    /// <summary>
    /// The increment last given to AddToSortOrder, kept so that RemoveFromSortOrder can take off
    /// the same number; 0 when there is nothing to undo.
    /// </summary>
    private int _addedIncrement;
    private int _shownTileId = NoTile;

    /// <summary>Whether the tile trembles when something next to it bursts.</summary>
    public bool CanTileHaveAnimatedReactions => (LayerState & NonReactingKinds) == 0;

    public bool CanTileHaveDestroyAnimation => (LayerState & KindsWithoutDestroyAnimation) == 0;

    public bool HasPowerUpLayers => (LayerState & PowerUpKinds) != 0;

    public void UpdateView(Cell? cell, Tile tile, Coords coords, bool force, bool isVisible, bool isReveal = false)
    {
        // The name is built only when the view gets another tile, not on each update.
        if (_shownTileId != tile.Id)
        {
            _shownTileId = tile.Id;
            SceneObject.Name = $"{TileContainerName}{tile.Id}";
        }

        TileLayerState layerState = tile.TileToLayerState();
        // Equal flags mean the same set of layers, so the work is skipped unless force is set. A
        // count that changes without the flags reaches the views through UpdateCounters.
        if (!force && layerState == LayerState)
            return;

        OnLayerStateChange(layerState, cell, tile, coords, isVisible);
        LayerState = layerState;
        // Orders the objects by row and then by column: column 3 in row 2 gives 23. This holds for
        // columns 0 to 9. A tile outside the grid keeps its index.
        if (!coords.Equals(Coords.OutOfGrid))
            Transform.SiblingIndex = (coords.Y * 10) + coords.X;
    }

    public void UpdateCounters(Cell cell)
    {
        foreach (ITileLayerView view in _viewsList)
            (view as ICounteredTile)?.ChangeCount(cell);
    }

    /// <summary>
    /// The index is 0 when no view has a skin, so the returned value has to tell that apart from a
    /// real 0.
    /// </summary>
    public bool TryGetTileViewSkinIndex(out int skinIndex)
    {
        var skin = First<ITileLayerViewSkin>();
        skinIndex = skin?.SkinIndex ?? 0;
        return skin is not null;
    }

    /// <summary>
    /// As with the skin, a zero offset is only meaningful if the result is true.
    /// </summary>
    public bool TryGetFxSpawnOffset(out Vector2 offset)
    {
        var spawner = First<ITileLayerEffectSpawnOffset>();
        offset = spawner?.FxSpawnOffset ?? Vector2.Zero;
        return spawner is not null;
    }

    /// <summary>Returns the special tile's global scale, or zero if the view has none.</summary>
    public Vector3 GetSpecialRendererGlobalScale() =>
        First<SpecialTileLayerView>()?.SpecialRendererGlobalScale ?? Vector3.Zero;

    public void SetAlpha(float alpha)
    {
        foreach (ITileLayerView view in _viewsList)
            view.Alpha = alpha;
    }

    public void SetGlow(bool isOn)
    {
        foreach (ITileLayerView view in _viewsList)
            view.Glow = isOn;
    }

    /// <summary>
    /// Pair each call with RemoveFromSortOrder, because a second call replaces the remembered
    /// increment and does not add to it.
    /// </summary>
    public void AddToSortOrder(int increment)
    {
        foreach (ITileLayerView view in _viewsList)
            view.AddToSortOrder(increment);

        _addedIncrement = increment;
    }

    public void RemoveFromSortOrder()
    {
        // The number is reset below, so a repeated call, or one without an earlier increment,
        // changes nothing.
        if (_addedIncrement >= 1)
        {
            foreach (ITileLayerView view in _viewsList)
                view.RemoveFromSortOrder(_addedIncrement);
        }

        _addedIncrement = 0;
    }

    public void MoveLayersOnTop() => SetSortingLayer(OrderLayer.Overlay);

    public void MoveLayersToBottom() => SetSortingLayer(OrderLayer.Default);

    public void MoveToBoostFormationContainerForIntro()
    {
        if (First<SpecialTileLayerView>() is not { } special)
            return;

        // The callback is set before the move, so the way back to the default container is in
        // place once the tile sits in the forming one.
        special.SetIntroCallback(MoveToDefaultContainer);
        MoveToContainer(ContainerType.FormingBoosts);
    }

    /// <summary>
    /// Returns the view that was added first if several match, and null if none does.
    /// </summary>
    private TView? First<TView>()
        where TView : class
    {
        foreach (ITileLayerView view in _viewsList)
        {
            if (view is TView found)
                return found;
        }

        return null;
    }

    private void SetSortingLayer(OrderLayer layer)
    {
        foreach (ITileLayerView view in _viewsList)
            view.SortingLayer = layer;
    }

    private void OnLayerStateChange(TileLayerState layerState, Cell? cell, Tile tile, Coords coords, bool isVisible)
    {
        // Only logs; the layers are still updated afterwards.
        if (tile.Asset == TileAsset.Simple && tile.Kind == TileKinds.None)
            QzvDebug.LogError(LogCat.Match3, "TileView: trying to apply none tile");

        CollectLayers(layerState);
        // The place in the sorted list becomes the sibling index, which is what puts the layers in
        // their drawing order.
        for (int i = 0; i < _renderedTileLayers.Count; i++)
            ShowLayer(_renderedTileLayers[i], i, cell, tile, coords, isVisible);

        // Runs backwards, because RemoveAt shifts the later entries. New views are applied before
        // this, so for a moment the list holds old and new ones together.
        for (int i = _viewsList.Count - 1; i >= 0; i--)
        {
            ITileLayerView view = _viewsList[i];
            if (_renderedTileLayers.Exists(layer => layer.State == view.State))
                continue;

            // The animation is started while the view is still applied.
            view.Animate(coords, TileLayerViewAnims.Unapply, TileLayerViewAnimParams.None);
            view.UnApply();
            _viewsList.RemoveAt(i);
        }

        _renderedTileLayers.Clear();
    }

    /// <summary>Collects the layers by drawing order. Layers of equal order stay as the level registered them.</summary>
    private void CollectLayers(TileLayerState layerState)
    {
        _renderedTileLayers.Clear();
        foreach (ITileLayer layer in _allLayers)
        {
            if (!layer.IsRenderer(layerState))
                continue;

            // Searches from the end for the place behind the last layer of equal or lower order.
            // With orders 1, 3, 3 in the list, a 2 goes to index 1 and another 3 to the end, which
            // keeps equal layers in sequence; List.Sort would not promise that.
            int place = _renderedTileLayers.Count;
            while (place > 0 && _renderedTileLayers[place - 1].CurrentOrder > layer.CurrentOrder)
                place--;

            _renderedTileLayers.Insert(place, layer);
        }
    }

    private void ShowLayer(ITileLayer layer, int siblingIndex, Cell? cell, Tile tile, Coords coords, bool isVisible)
    {
        // A view is recognised by the state of its layer, so a layer that stays keeps its view
        // through updates.
        ITileLayerView? view = _viewsList.Find(known => known.State == layer.State);
        if (view is null)
        {
            view = _context!.Resolve<ITileLayerView, ITileLayer>(layer);
            _viewsList.Add(view);
        }

        // Decided once, before Apply can change Applied, so that Apply and AfterApply run as a
        // pair. Views marked IAlwaysApplicableTileView go through both each time.
        bool isApplied = !view.Applied || view is IAlwaysApplicableTileView;
        if (isApplied)
            view.Apply(tile, coords, _layersContainer, _viewsList, isVisible);

        // Runs for known views too, since their sibling index can shift when other layers come or
        // go.
        view.Update(tile, layer, siblingIndex);
        if (isApplied)
            view.AfterApply();

        if (cell is not null && view is ICounteredTile countered)
            countered.ChangeCount(cell);
    }
}
