/*
 * Holds one CellView for each cell of the grid, and the shared layer objects that decide what a
 * cell shows. InitializeByContext has to run first, as it registers the layers and creates the
 * pool; SetGrid then spawns the views, and Update refreshes a single one. Events about tiles are
 * passed on to the views by their coordinates. ClearGrid returns views and overlays to their pools
 * and, on request, empties the pools too.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Resources;

namespace Tilewind.Match3.Render.Cells;

/// <summary>The views of all cells on the board: the floor and what lies on it.</summary>
public sealed class CellController : ICellController, IContextInitializable, IContextReleasable, IRevealablesContainer
{
    private const int CellsInAdvance = 81;

    private static readonly Comparer<ICellLayer> s_sorting =
        Comparer<ICellLayer>.Create(static (a, b) => a.CurrentOrder.CompareTo(b.CurrentOrder));

    private readonly Dictionary<Coords, CellView> _cells = [];
    private readonly Dictionary<CellLayerState, ICellLayer> _layers = [];
    private readonly List<ICellLayer> _cellLayersTemp = [];
    /// <summary>
    /// Handed to each view, so that all cells share one pool per overlay type. This class adds no
    /// pools itself; it only releases and clears them.
    /// </summary>
    private readonly Dictionary<CellOverlayType, GoPool> _overlayPools = [];
    private GoPool? _pool;
    private IGridController _gridController = null!;
    private IContext? _context;

    public void InitializeByContext(IContext context)
    {
        _context = context;
        // Add throws on a state that is already present, so the layers of an earlier context have
        // to go first. For the same reason two layers must not share a State.
        _layers.Clear();
        foreach (ICellLayer layer in context.Resolve<List<ICellLayer>>())
            _layers.Add(layer.State, layer);

        _gridController = context.Resolve<IGridController>();
        // A pool from an earlier call is kept, since ReleaseByContext does not drop it.
        if (_pool is null && context.Resolve<TilesResources>().CellPrefab is { } template)
            _pool = new GoPool(template, context.Resolve<RendererContainers>().FloorsContainer, CellsInAdvance);
    }

    public void ReleaseByContext(IContext context) => _context = null;

    public void SetGrid(Grid grid)
    {
        // The pools stay filled, so the new grid can reuse the scene objects of the old one.
        if (_cells.Count > 0)
            ClearGrid(cleanPool: false);

        foreach (Cell cell in grid.Cells)
        {
            // Without a pool, or when it yields nothing, the remaining cells get no view, and
            // GetCellView returns null for them.
            if (_pool?.Spawn() is not { } sceneObject)
                return;

            CellView view = new(_context!, this, sceneObject, _gridController.ToLocalPosition(cell.Coords), _overlayPools);
            _cells.Add(cell.Coords, view);
            view.Update(_context!, cell);
        }
    }

    /// <summary>
    /// Throws if no layer was registered for the state.
    /// </summary>
    public ICellLayer GetLayer(CellLayerState state) => _layers[state];

    /// <summary>Returns the layers that a cell shows, from back to front. Every call reuses the list.</summary>
    public List<ICellLayer> ValidateLayers(Cell cell)
    {
        _cellLayersTemp.Clear();
        foreach (ICellLayer layer in _layers.Values)
        {
            // The check also changes the layer, which takes on the data of this cell. Use the
            // returned layers before the next call, which may adapt the same objects to another
            // cell.
            if (layer.CheckIfRendererAndCustomize(cell))
                _cellLayersTemp.Add(layer);
        }

        _cellLayersTemp.TimSort(s_sorting);
        return _cellLayersTemp;
    }

    /// <summary>
    /// A cell without a view is passed over silently.
    /// </summary>
    public void Update(Cell cell) => _cells.GetValueOrDefault(cell.Coords)?.Update(_context!, cell);

    ICellView? ICellController.GetCellView(Coords coords, bool allowLogError) => GetCellView(coords, allowLogError);

    public CellView? GetCellView(Coords coords, bool allowLogError = true)
    {
        if (_cells.TryGetValue(coords, out CellView? view))
            return view;

        if (allowLogError)
            QzvDebug.LogError(LogCat.Match3, $"Cell view not found in {coords}");

        return null;
    }

    public void NotifyCellsAboutEnteredTile(CoordsSet cells)
    {
        // The set may name cells that have no view, so a miss is not logged as an error.
        foreach (Coords coords in cells)
            GetCellView(coords, allowLogError: false)?.OnTileEnteredCellCell();
    }

    public void NotifyCellsAboutNearMatchedTiles(CoordsSet cells)
    {
        foreach (Coords coords in cells)
            GetCellView(coords, allowLogError: false)?.OnTileMatchedNearCell();
    }

    public void ClearGrid(bool cleanPool)
    {
        foreach (CellView view in _cells.Values)
        {
            view.Release();
            _pool?.Release(view.SceneObject);
        }

        // Overlays that were playing their end have left their cells already.
        foreach (GoPool pool in _overlayPools.Values)
            pool.ForceReleaseAll();

        _cells.Clear();
        if (!cleanPool)
            return;

        _pool?.Cleanup();
        // Only InitializeByContext creates the pool again, so it has to run before the next
        // SetGrid.
        _pool = null;
        foreach (GoPool pool in _overlayPools.Values)
            pool.Cleanup();

        _overlayPools.Clear();
    }

    public void InsertRevealablesInto(List<IRevealableBoardElement> revealables) => revealables.AddRange(_cells.Values);
}
