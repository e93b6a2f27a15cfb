/*
 * Keeps one view per tile id, in a dictionary for lookups and in a list that can be sorted by
 * position. GetOrCreateTileView takes a view from the pool and enters it in both;
 * ReleaseTileWhenCan and DestroyMissedTiles take it out of both. A view that goes through
 * ReleaseTileWhenCan moves to a dictionary of destroyed views, where it can still be found until
 * that is cleared. InitializeByContext must run before views are created, because spawning needs
 * the context, and a delayed release or a destruction needs the routine executor.
 */
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Render.Tiles;

/// <summary>Creates, finds and releases the views of all tiles on the board.</summary>
public sealed class TileController : ITileController, IContextInitializable, IContextReleasable
{
    /// <summary>
    /// Serves as the starting capacity of the collections, to spare them from growing; it is not a
    /// limit.
    /// </summary>
    private const int MostTiles = Grid.MaxDimensionX * Grid.MaxDimensionY;
    private const int OrderOfRow = 10;

    // Orders views from the bottom row up. The binary search in the list relies on it.
    private static readonly Comparer<TileView> s_posComparer = Comparer<TileView>.Create(CompareTileViewsByPos);

    /// <summary>
    /// Holds the same views as _tileViews, so code that adds to or removes from one must do the
    /// same to the other.
    /// </summary>
    private readonly Dictionary<int, TileView> _tileViewsDict = [];
    private readonly List<TileView> _tileViews = new(MostTiles);

    // Late callers still ask for the view of a tile that has just gone.
    private readonly Dictionary<int, TileView> _destroyedViewsDict = [];
    /// <summary>
    /// This set and the list below are working storage for DestroyMissedTiles, kept between calls
    /// to avoid new allocations. They must be empty when it starts, so it clears them at its end.
    /// </summary>
    private readonly HashSet<int> _idsOnBoard = new(MostTiles);
    private readonly List<int> _idsToDestroy = new(MostTiles);
    /// <summary>
    /// Null while no level is set up, which makes SpawnTileView throw.
    /// </summary>
    private IContext? _context;
    private ICoroutineExecutor? _routineExecutor;
    private IGameController? _gameController;

    /// <summary>All tile views in no particular order, as a list for fast iteration.</summary>
    public List<TileView> TileViews => _tileViews;

    /// <summary>
    /// Compares by row first and by column within a row, so (4, 1) comes before (0, 2). It uses the
    /// target position and not the current one, so a moving tile is ordered by where it is heading.
    /// Any change of target can therefore leave the list unsorted.
    /// </summary>
    public static int CompareTileViewsByPos(TileView? one, TileView? other)
    {
        System.Numerics.Vector2 a = one!.TileMotionController.TargetPosition;
        System.Numerics.Vector2 b = other!.TileMotionController.TargetPosition;
        int byRow = a.Y.CompareTo(b.Y);
        return byRow != 0 ? byRow : a.X.CompareTo(b.X);
    }

    public void InitializeByContext(IContext context)
    {
        _tileViewsDict.Clear();
        _destroyedViewsDict.Clear();
        _tileViews.Clear();
        _context = context;
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _gameController = context.Resolve<IGameController>();
    }

    public void ReleaseByContext(IContext context)
    {
        _context = null;
        Clear();
    }

    public ITileView? GetOrCreateTileView(Tile? tile, Cell? cell = null)
    {
        if (tile is null)
            return null;

        // A known view is returned as it is: the cell passed in is ignored and nothing is redrawn.
        if (_tileViewsDict.TryGetValue(tile.Id, out TileView? known))
            return known;

        TileView view = SpawnTileView();
        _tileViewsDict.Add(tile.Id, view);
        _tileViews.Add(view);
        // The view is registered before this first update. Without a cell it gets coordinates
        // outside the grid.
        view.UpdateView(cell, tile, cell?.Coords ?? Coords.OutOfGrid, force: false, isVisible: true);
        return view;
    }

    /// <summary>Spawns an empty view that is not registered with the controller.</summary>
    public TileView SpawnTileView()
    {
        IContext context = _context ?? throw new InvalidOperationException("No level is set up");
        TileView view = context.Resolve<RendererContainers>().TilesViewPool!.Spawn<TileView>()!;
        ((UiRect)view.Transform).SizeDelta = context.Resolve<TilesResources>().TileSize;
        view.Init(context);
        return view;
    }

    /// <summary>Creates a tile view outside the board. The caller must release it.</summary>
    public TileView CreateTileViewPreviewForTile(Tile tile)
    {
        TileView view = SpawnTileView();
        view.UpdateView(cell: null, tile, Coords.OutOfGrid, force: false, isVisible: true);
        return view;
    }

    /// <summary>
    /// Refreshes only tiles that already have a view and creates none for the others. Views whose
    /// tiles have left the grid are released afterwards.
    /// </summary>
    public void Update(Grid grid, bool force)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is { } tile && _tileViewsDict.TryGetValue(tile.Id, out TileView? view))
                view.UpdateView(cell, tile, cell.Coords, force, isVisible: true);
        }

        DestroyMissedTiles(grid);
    }

    public void ForceUpdateTileView(Grid grid, ITileView view)
    {
        // Searches for the cell whose tile this view is registered for. If there is none, nothing
        // happens.
        if (grid.Cells.Find(cell => IsShownBy(cell, view)) is { } cell)
            ForceUpdateCurrentState(cell, view);
    }

    public void ForceUpdateCurrentState(Cell cell, ITileView view)
    {
        if (IsShownBy(cell, view))
            view.UpdateView(cell, cell.Tile!, cell.Coords, force: true, isVisible: true);
    }

    public ITileView? UpdateCount(Cell cell)
    {
        // A tile without a view gets one here, while an empty cell gives null and changes no
        // counter.
        ITileView? view = GetOrCreateTileView(cell.Tile);
        (view as TileView)?.UpdateCounters(cell);
        return view;
    }

    /// <summary>Shows all tiles of a board where they are.</summary>
    public void CreateTileViewsInstant(Grid grid)
    {
        CreateTileViews(grid, static (view, cell) =>
        {
            // Cell coordinates serve directly as positions, one unit per cell.
            view.TileMotionController.SetPosAndFreeze(new(cell.Coords.X, cell.Coords.Y));
            view.CustomAnimatedAppear();
        });
    }

    /// <summary>Lets all tiles of a board drop in.</summary>
    public void CreateAndRevealTileViews(Grid grid, int revealMoveChange)
    {
        // Placing is left to the TileRevealer, which runs once all the views exist.
        CreateTileViews(grid, static (_, _) => { });
        _context!.Resolve<TileRevealer>().Reveal(grid, revealMoveChange);
    }

    public void ForceFinishReveal() => _context?.Resolve<TileRevealer>().ForceFinishReveal();

    public void ReleaseTileWhenCan(int tileId, Coords coords)
    {
        // Taking the id out first makes a second call for the same tile harmless: it finds nothing
        // and returns.
        if (!_tileViewsDict.Remove(tileId, out TileView? view))
            return;

        // Targets may have changed since the last sort, and the binary search in RemoveFromOrdered
        // works only on a sorted list.
        _tileViews.TimSort(s_posComparer);
        RemoveFromOrdered(view);
        _destroyedViewsDict[tileId] = view;
        view.TileMotionController.StopWaiting();
        view.StartReleaseWhenCan(_routineExecutor!);
    }

    public void VisualizeTileDestruction(
        Cell cell,
        TileLayerViewAnimParams parameters,
        Tween? preDestroyTween = null,
        Action? onPreDestroyed = null)
    {
        // An empty cell or a tile without a view is skipped, and then onPreDestroyed isn't passed
        // on to anything. The view stays registered here; taking it out is the work of
        // ReleaseTileWhenCan.
        if (cell.Tile is { } tile && _tileViewsDict.TryGetValue(tile.Id, out TileView? view))
            view.StartAnimateDestroy(cell.Coords, parameters, _routineExecutor!, preDestroyTween, onPreDestroyed);
    }

    /// <summary>Releases all views. Those that wait for their animations release themselves.</summary>
    public void Clear()
    {
        // Loops over a copy, so that a release may change the list. Views handed to
        // ReleaseTileWhenCan are no longer in it and aren't released a second time.
        foreach (TileView view in _tileViews.ToArray())
            view.ReleaseItem();

        _tileViewsDict.Clear();
        _tileViews.Clear();
        _destroyedViewsDict.Clear();
    }

    /// <summary>Releases at once the views of tiles that are no longer on the board.</summary>
    public void DestroyMissedTiles(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is { } tile)
                _idsOnBoard.Add(tile.Id);
        }

        foreach ((int id, TileView view) in _tileViewsDict)
        {
            // A pending view may lack a tile on the grid without being released. The first call
            // that finds its tile there ends this protection, so if the tile is gone at a later
            // call, the view goes too.
            if (_idsOnBoard.Contains(id))
                view.IsPendingTileCreation = false;
            else if (!view.IsPendingTileCreation)
                _idsToDestroy.Add(id);
        }

        // One sort is enough for the whole loop, because removing items keeps the rest in order.
        // The targets of the remaining views must not change meanwhile.
        _tileViews.TimSort(s_posComparer);
        foreach (int id in _idsToDestroy)
        {
            _tileViewsDict.Remove(id, out TileView? view);
            RemoveFromOrdered(view!);
            view!.ReleaseItem();
        }

        _idsOnBoard.Clear();
        _idsToDestroy.Clear();
    }

    /// <summary>
    /// Compares references, so a preview or a view already given up for release doesn't match, even
    /// if it shows the same tile.
    /// </summary>
    private bool IsShownBy(Cell cell, ITileView view) =>
        cell.Tile is { } tile && ReferenceEquals(_tileViewsDict.GetValueOrDefault(tile.Id), view);

    private void CreateTileViews(Grid grid, Action<TileView, Cell> place)
    {
        // Goes from the last cell to the first. Cells without a tile yield no view and are
        // skipped.
        for (int i = grid.Cells.Count - 1; i >= 0; i--)
        {
            Cell cell = grid.Cells[i];
            if (GetOrCreateTileView(cell.Tile, cell) is not TileView view)
                continue;

            place(view, cell);
            // Orders siblings by row and then by column: the cell at (3, 2) gets 3 + 2 * 10 = 23.
            // Rows don't overlap as long as X stays below 10.
            view.Transform.SiblingIndex = cell.Coords.X + (cell.Coords.Y * OrderOfRow);
        }
    }

    /// <summary>
    /// The list must have been sorted with s_posComparer just before. A view that isn't found
    /// leaves it unchanged.
    /// </summary>
    private void RemoveFromOrdered(TileView view)
    {
        int index = _tileViews.BinarySearchReference(view, s_posComparer);
        if (index >= 0)
            _tileViews.RemoveAt(index);
    }

    public ITileView? GetExistingTileView(int tileId) => _tileViewsDict.GetValueOrDefault(tileId);

    public ITileView? GetTileViewById(int tileId, bool allowLogError = true)
    {
        if (_tileViewsDict.TryGetValue(tileId, out TileView? view))
            return view;

        if (allowLogError)
            QzvDebug.LogError(LogCat.Match3, $"TileView not found by id {tileId} StackTrace: {Environment.StackTrace}");

        return null;
    }

    /// <summary>
    /// Checks for a registered view without logging, unlike GetTileViewByCoord, which logs a
    /// missing one by default.
    /// </summary>
    public bool HasTileViewInCoord(Coords coords) =>
        _gameController?.Grid?.GetCell(coords)?.Tile is { } tile && _tileViewsDict.ContainsKey(tile.Id);

    public ITileView? GetTileViewByCoord(Coords coords, bool allowLogError = true) =>
        _gameController?.Level?.Grid?.GetCell(coords)?.Tile is { } tile ? GetTileViewById(tile.Id, allowLogError) : null;

    public bool IsTileViewDestroyed(int tileId) => _destroyedViewsDict.ContainsKey(tileId);

    /// <summary>
    /// Drops only the references used for late lookups; it releases no view.
    /// </summary>
    public void ForgetDestroyedTiles() => _destroyedViewsDict.Clear();

    public TileView? GetDestroyedTileViewById(int tileId) => _destroyedViewsDict.GetValueOrDefault(tileId);

    /// <summary>Returns all tile views in no particular order.</summary>
    public IReadOnlyCollection<TileView> GetAllTileViews() => _tileViewsDict.Values;

    /// <summary>Returns the views row by row from the bottom, which is the order in which tiles fall.</summary>
    public IReadOnlyList<TileView> GetAllTileViewsOrdered()
    {
        // Changes the order of TileViews as well, since both give out the same list.
        _tileViews.TimSort(s_posComparer);
        return _tileViews;
    }
}
