/*
 * Plays the fall of one tile as a single animation over a path collected beforehand. AppendToPath
 * and SetNextSettleCoord record the route and the resting cell, and the resting cell has to be
 * known before InitialExecution hands both to the view's motion controller. When the fall ends,
 * the callback runs Settle, which takes the lock off the resting cell and lets HasFinishedAsync
 * turn true.
 */
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;

namespace Tilewind.Match3.Actions.Movement;

/// <summary>The whole visible fall of one tile, along the path that the simulation finds for it step by step.</summary>
public sealed class ActionPerformTileMovement : Match3ActionBase, IMatch3SettleAction
{
    private readonly Coords _startCoords;
    private readonly List<Coords> _path;

    // For the log only.
    private readonly Tile _tile;

    /// <summary>
    /// Null until SetNextSettleCoord runs; a later call replaces the cell.
    /// </summary>
    private Coords? _settleCoords;
    private bool _hasSettled;

    public ActionPerformTileMovement(Tile tile, Coords startCoords)
    {
        _startCoords = startCoords;
        _path = [startCoords];
        _tile = tile;
        TileId = tile.Id;
        AffectedCoords.Add(startCoords);
        WaitCondition = ActionWaitConditionFactory.Create(null, tile.Id, startCoords);
    }

    public int TileId { get; }

    public bool SettleFound => _settleCoords is not null;

    /// <summary>
    /// The fall goes on after InitialExecution returns, so the base class's finish alone would come
    /// too early.
    /// </summary>
    public override bool HasFinishedAsync => HasFinished && _hasSettled;

    public void AppendToPath(Coords coords)
    {
        // Drops only a repeat of the last cell: (1,1), (1,1), (1,2) is kept as two cells. The
        // constructor adds the start, so there is a last cell to compare with.
        if (_path[^1] != coords)
            _path.Add(coords);
    }

    public void SetNextSettleCoord(Coords coords) => _settleCoords = coords;

    /// <summary>
    /// A tile without a view holds the action back, unless the view is known to be destroyed; then
    /// it may run just to settle.
    /// </summary>
    public override bool CanExecute(Grid grid, PlaySimulationActionProxy proxy) =>
        proxy.TileController.GetExistingTileView(TileId) is null
            ? proxy.TileController.IsTileViewDestroyed(TileId)
            : base.CanExecute(grid, proxy);

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        ReleaseAllCoords();

        if (proxy.TileController.GetExistingTileView(TileId) is not { } view)
        {
            if (!proxy.TileController.IsTileViewDestroyed(TileId))
                QzvDebug.LogError(LogCat.Match3, "Tile is null in ActionPerformTileMovement but not destroyed");

            Settle(proxy);
            return;
        }

        if (_settleCoords is not { } target)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"Settle coord is not specified for tile movement startCoord={_startCoords} tile={_tile}");
            // No fall starts here, so no callback will set this flag. There is no target either,
            // hence no lock to remove.
            _hasSettled = true;
            return;
        }

        view.TileMotionController.MakeFreeFallToTarget(_path, target, TileId, () => Settle(proxy), onCellRelease: null);
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        RemoveFutureTargetLock(proxy);
        ReleaseAllCoords();
    }

    protected override string GetMembersString() =>
        $"startcoord={_startCoords} settlecoords={_settleCoords ?? Coords.OutOfGrid} "
        + $"tileId={TileId} path={string.Join(",", _path)}";

    private void Settle(PlaySimulationActionProxy proxy)
    {
        RemoveFutureTargetLock(proxy);
        _hasSettled = true;
    }

    private void RemoveFutureTargetLock(PlaySimulationActionProxy proxy)
    {
        if (_settleCoords is { } target)
            proxy.TileTickPlayer.BoardObjectFactory.RemoveFutureTargetLock(target, TileId);
    }
}
