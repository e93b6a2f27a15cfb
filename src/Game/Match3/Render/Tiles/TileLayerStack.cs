/*
 * Keeps the layer views of one tile in step with its layer state. OnLayerStateChange collects the
 * layers that render the state, creates or updates a view for each, and then removes views whose
 * layer is gone. Views are matched to layers by their State value, so there is one view per state.
 * Init must run first, as it supplies the registered layers, the context that creates views and
 * the container they are put in. The other methods pass a setting or a question on to the current
 * views.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>The views of a tile's layers.</summary>
internal sealed class TileLayerStack
{
    private const int LayerCapacity = 10;

    /// <summary>
    /// Working storage, filled by CollectLayers and empty again when OnLayerStateChange returns.
    /// </summary>
    private readonly List<ITileLayer> _renderedTileLayers = new(LayerCapacity);
    private readonly List<ITileLayerView> _viewsList = new(LayerCapacity);
    private IReadOnlyList<ITileLayer> _allLayers = [];
    private IContext _context = null!;
    private UiRect _container = null!;
    /// <summary>
    /// Remembers the latest increment, so that RemoveFromSortOrder can hand back the same number; 0
    /// means that there is nothing to undo.
    /// </summary>
    private int _addedIncrement;

    /// <summary>The views in the order in which they came; the order of drawing is that of their objects.</summary>
    public IReadOnlyList<ITileLayerView> Views => _viewsList;

    /// <summary>
    /// With no views this is false, as is IsVisible.
    /// </summary>
    public bool IsPlaying => _viewsList.Exists(static view => view.IsPlayingLayerViewAnimation);

    public bool IsVisible => _viewsList.Exists(static view => view.Alpha > 0);

    /// <param name="context">Creates the views.</param>
    /// <param name="container">The parent of the layers' objects.</param>
    public void Init(IContext context, UiRect container)
    {
        _context = context;
        _container = container;
        _allLayers = context.Resolve<List<ITileLayer>>();
    }

    public void UpdateCounters(Cell cell)
    {
        // Views that don't implement ICounteredTile are passed over.
        foreach (ITileLayerView view in _viewsList)
            (view as ICounteredTile)?.ChangeCount(cell);
    }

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

    public void AddToSortOrder(int increment)
    {
        foreach (ITileLayerView view in _viewsList)
            view.AddToSortOrder(increment);

        _addedIncrement = increment;
    }

    public void RemoveFromSortOrder()
    {
        if (_addedIncrement >= 1)
        {
            foreach (ITileLayerView view in _viewsList)
                view.RemoveFromSortOrder(_addedIncrement);
        }

        _addedIncrement = 0;
    }

    /// <summary>Returns the first layer of a sort, or null.</summary>
    public TView? First<TView>()
        where TView : class
    {
        foreach (ITileLayerView view in _viewsList)
        {
            if (view is TView found)
                return found;
        }

        return null;
    }

    public void SetSortingLayer(OrderLayer layer)
    {
        foreach (ITileLayerView view in _viewsList)
            view.SortingLayer = layer;
    }

    /// <summary>Shows the layers of a tile, and takes away those that it no longer has.</summary>
    public void OnLayerStateChange(TileLayerState layerState, Cell? cell, Tile tile, Coords coords, bool isVisible)
    {
        if (tile.Asset == TileAsset.Simple && tile.Kind == TileKinds.None)
            QzvDebug.LogError(LogCat.Match3, "TileView: trying to apply none tile");

        CollectLayers(layerState);
        for (int i = 0; i < _renderedTileLayers.Count; i++)
            ShowLayer(_renderedTileLayers[i], i, cell, tile, coords, isVisible);

        // Runs backwards, so that RemoveAt doesn't shift views that are still to be checked.
        for (int i = _viewsList.Count - 1; i >= 0; i--)
        {
            ITileLayerView view = _viewsList[i];
            if (_renderedTileLayers.Exists(layer => layer.State == view.State))
                continue;

            // The closing animation is started while the view is still applied, and UnApply
            // follows at once.
            view.Animate(coords, TileLayerViewAnims.Unapply, TileLayerViewAnimParams.None);
            view.UnApply();
            _viewsList.RemoveAt(i);
        }

        _renderedTileLayers.Clear();
    }

    public void Clear()
    {
        // Loops over a copy, because views are given _viewsList in Apply and so have access to it.
        foreach (ITileLayerView view in _viewsList.ToArray())
            view.UnApply();

        _viewsList.Clear();
    }

    /// <summary>Collects the layers by drawing order. Layers of equal order stay as the level registered them.</summary>
    private void CollectLayers(TileLayerState layerState)
    {
        _renderedTileLayers.Clear();
        foreach (ITileLayer layer in _allLayers)
        {
            if (!layer.IsRenderer(layerState))
                continue;

            int place = _renderedTileLayers.Count;
            // Steps back only past layers of a strictly higher order. With orders 1, 3, 5
            // collected, a new 3 stops behind the old 3 and gives 1, 3, 3, 5, which keeps equal
            // layers in registration order.
            while (place > 0 && _renderedTileLayers[place - 1].CurrentOrder > layer.CurrentOrder)
                place--;

            _renderedTileLayers.Insert(place, layer);
        }
    }

    private void ShowLayer(ITileLayer layer, int siblingIndex, Cell? cell, Tile tile, Coords coords, bool isVisible)
    {
        // An existing view for this state is reused; a new one is created only when none is found.
        ITileLayerView? view = _viewsList.Find(known => known.State == layer.State);
        if (view is null)
        {
            view = _context.Resolve<ITileLayerView, ITileLayer>(layer);
            _viewsList.Add(view);
        }

        // Decided once, before Apply can change Applied, so that AfterApply runs exactly when
        // Apply did. Views of IAlwaysApplicableTileView are applied again on each change.
        bool isApplied = !view.Applied || view is IAlwaysApplicableTileView;
        if (isApplied)
            view.Apply(tile, coords, _container, _viewsList, isVisible);

        // The index in the sorted layers becomes the sibling index, which sets the drawing order
        // whatever the order in _viewsList.
        view.Update(tile, layer, siblingIndex);
        if (isApplied)
            view.AfterApply();

        // Counters are read from the cell, so a tile shown outside the board keeps its count
        // untouched here.
        if (cell is not null && view is ICounteredTile countered)
            countered.ChangeCount(cell);
    }
}
