/*
 * Drives the board during playback. After InitializeByContext and Launch, each fixed update ticks
 * the board objects, then steps the tiles, and finally removes the objects that were deleted on
 * the way. Falling tiles call back into this class through ITickPlayerProxy to ask for cells and
 * to leave waiting marks. Deleted objects stay in _boardObjects until the end of the step, so
 * queries have to look at their Deleted flag. Stop ends the updates and empties all this state.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.BoardObjects;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Match3.Render.Playback;

/// <summary>Moves what flies over the board and what falls on it, in fixed steps.</summary>
public sealed class TileTickPlayer : ITileTickPlayer, ITickPlayerProxy, IContextInitializable
{
    private readonly List<BoardObjectBase> _boardObjects = [];
    /// <summary>
    /// Scratch list for OnFixedUpdate, first for the objects to tick and then for the deleted ones.
    /// </summary>
    private readonly List<BoardObjectBase> _tempObjects = [];
    private readonly List<TileView> _steppedViews = [];

    // Objects that have left the board. Conditions that wait for a flying object must still find it.
    private readonly HashSet<BoardObjectBase> _trashBin = [];
    private TileController _tileController = null!;
    private IUpdateDispatcher _updateDispatcher = null!;
    private RendererContainers _rendererContainers = null!;
    private PlaySimulationActionProxy _proxy = null!;

    // Maps the cell of each tile that waits to the cell that it wants to enter.
    private readonly Dictionary<Coords, Coords> _waitingForCoords = [];
    private readonly CoordsBoardObjectPredicate _coordsPredicate = new();

    public BoardObjectFactory BoardObjectFactory { get; private set; } = null!;

    IBoardObjectFactory ITileTickPlayer.BoardObjectFactory => BoardObjectFactory;

    public void InitializeByContext(IContext context)
    {
        _tileController = context.Resolve<TileController>();
        _rendererContainers = context.Resolve<RendererContainers>();
        BoardObjectFactory = new BoardObjectFactory(context.Resolve<M3Settings>(), this);
        _proxy = PlaySimulationActionProxy.Of(context);
        _updateDispatcher = context.Resolve<IUpdateDispatcher>();
    }

    /// <summary>Starts to run with the fixed steps.</summary>
    public void Launch()
    {
        // Prevents a second subscription, which would run each step twice. It also deletes objects
        // added earlier, so add them after Launch.
        Stop();
        _updateDispatcher.OnFixedUpdate += OnFixedUpdate;
    }

    public void Stop()
    {
        _updateDispatcher.OnFixedUpdate -= OnFixedUpdate;
        foreach (BoardObjectBase found in _boardObjects)
            found.Delete(_proxy);

        _boardObjects.Clear();
        _tempObjects.Clear();
        _trashBin.Clear();
        _waitingForCoords.Clear();
    }

    public void AddObject(BoardObjectBase added)
    {
        // The view must exist before its first update. An object added during a tick is first
        // ticked in the next step, because the loop runs over a copy.
        added.SpawnView(_rendererContainers);
        added.UpdateView(_proxy, isSpawnView: true);
        _boardObjects.Add(added);
    }

    public bool AnyActiveObjectSatisfiesPredicate(IBoardObjectPredicate predicate)
    {
        foreach (BoardObjectBase found in _boardObjects)
        {
            // The predicate carries the object under test as state, so one instance must not be
            // used by two scans at once.
            predicate.BoardObject = found;
            if (predicate.Evaluate() && !found.Deleted)
                return true;
        }

        return false;
    }

    public bool AnyTrashBinObjectSatisfiesPredicate(IBoardObjectPredicate predicate)
    {
        // Finds movers that have already left the board. They are kept until Stop, so a condition
        // can still match one that arrived several steps ago.
        foreach (BoardObjectBase found in _trashBin)
        {
            predicate.BoardObject = found;
            if (predicate.Evaluate())
                return true;
        }

        return false;
    }

    public void DeleteObjects(Predicate<IBoardObject> test)
    {
        foreach (BoardObjectBase found in _boardObjects)
        {
            // The list itself is not changed here. OnFixedUpdate takes out the deleted objects at
            // the end of its step.
            if (test(found))
                found.Delete(_proxy);
        }
    }

    private void OnFixedUpdate()
    {
        // Ticking may add objects, and changing _boardObjects while looping over it would throw.
        _tempObjects.Clear();
        _tempObjects.AddRange(_boardObjects);
        foreach (BoardObjectBase found in _tempObjects)
            found.Tick(GameLoop.FixedDelta, _proxy);

        // Tiles step after the objects, so they see cells that an object blocked or freed in this
        // same step.
        StepTiles();

        _tempObjects.Clear();
        foreach (BoardObjectBase found in _boardObjects)
        {
            if (found.Deleted)
                _tempObjects.Add(found);
        }

        _boardObjects.RemoveAll(static found => found.Deleted);
        // AfterDeleted runs once the objects are out of the list, so it may add new ones without
        // disturbing a loop over it.
        foreach (BoardObjectBase found in _tempObjects)
        {
            found.AfterDeleted(_proxy);
            if (found is Mover)
                _trashBin.Add(found);
        }
    }

    private void StepTiles()
    {
        _steppedViews.Clear();
        // A copy, because a tile that lands calls its listeners, and these may change the set of
        // views.
        _steppedViews.AddRange(_tileController.GetAllTileViewsOrdered());
        foreach (TileView view in _steppedViews)
        {
            if (!view.SceneObject.ActiveInHierarchy)
                continue;

            switch (view.TileMotionController.Update(GameLoop.FixedDelta, this))
            {
                // Also reported when a tile is blocked on its way, so a waiting tile settles
                // visibly and Fall plays again once it moves on.
                case MotionChange.Stopped:
                    view.Animator.Settle();
                    view.SetAlpha(1);
                    view.ResetScale();
                    break;
                case MotionChange.StartedFalling:
                    view.Animator.Fall();
                    break;
            }
        }
    }

    public bool NotFrozen(int tileId) => IsMoving(_tileController.GetExistingTileView(tileId));

    /// <summary>
    /// A null array and cells without a tile count as at rest. One moving tile is enough for true.
    /// </summary>
    public bool NotFrozen(Coords[]? coords) => coords is not null
        && Array.Exists(coords, place => IsMoving(_tileController.GetTileViewByCoord(place, allowLogError: false)));

    public bool AllFrozen()
    {
        foreach (TileView view in _tileController.TileViews)
        {
            if (IsMoving(view))
                return false;
        }

        return true;
    }

    public bool Occupied(Coords coords)
    {
        foreach (TileView view in _tileController.TileViews)
        {
            // Holds also covers a cell that was granted but not yet entered. If a waiting tile was
            // let into a cell and sets off two steps later, the cell is already taken for others.
            if (view.TileMotionController.Holds(coords) && view.SceneObject.ActiveInHierarchy)
                return true;
        }

        return CoordsAreBlocked(coords);
    }

    public bool CoordsAreBlocked(Coords coords)
    {
        _coordsPredicate.Coords = coords;
        return AnyActiveObjectSatisfiesPredicate(_coordsPredicate);
    }

    /// <summary>
    /// Without a free fall target at the cell the answer is false, and the tile has to wait.
    /// </summary>
    public bool TryMoveTo(int tileId, Coords coords) =>
        BoardObjectFactory.GetFreeFallTarget(coords)?.TryMoveToCell(tileId) == true;

    public void AddToWaitingCoords(Coords coords, Coords waitingForCoords)
    {
        // The mark is stored under the cell of the waiting tile. An existing mark is kept and the
        // new one only logged, so the old one has to be removed first.
        if (_waitingForCoords.TryAdd(coords, waitingForCoords))
            return;

        QzvDebug.LogError(
            LogCat.Match3,
            $"Tile at {coords} is already waiting for {waitingForCoords}. "
            + "leading to deadlocks if the same tile is waiting for multiple tiles.");
    }

    /// <summary>A new move starts with all tiles at rest, also after one that was cut short.</summary>
    public void ForgetWaitingTiles() => _waitingForCoords.Clear();

    public void RemoveFromWaitingCoords(Coords coords) => _waitingForCoords.Remove(coords);

    public bool IsWaitingForCoords(Coords coords, Coords waitingForCoords)
    {
        // Count the steps, because tiles may wait for each other in a cycle that does not contain the wanted cell.
        Coords at = coords;
        // Each mark is followed at most once. With A to B, B to C and C to B, asking whether A
        // waits for D visits B, C and B, then returns false after three steps.
        for (int steps = _waitingForCoords.Count; steps > 0 && _waitingForCoords.TryGetValue(at, out Coords next); steps--)
        {
            if (next == waitingForCoords)
                return true;

            at = next;
        }

        return false;
    }

    /// <summary>
    /// Any mode but Frozen counts as moving, so AllFrozen stays false while a tile is blocked or
    /// under control of a swap.
    /// </summary>
    private static bool IsMoving(ITileView? view) =>
        view is TileView { TileMotionController.Mode: not TileTransformMode.Frozen };
}
