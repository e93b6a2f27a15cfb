/*
 * Removes a tile from the grid, announces it as collected and then lets its view go. ModifyGrid
 * does the grid work and the event for both execution paths; the initial path adds the view
 * release, the notice to the object factory and the release of the coordinates. The state queries
 * use what was recorded at construction, so they work without the grid.
 */
using Tilewind.Match3.Actions.Goals;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Waiting;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Actions.Tiles;

/// <summary>Takes a tile off the board; its destruction has been shown before.</summary>
public sealed class ActionRemoveTile : Match3ActionBase, ITileRemovalAction
{
    private readonly Coords _target;
    private readonly HitWaitParams? _hitWaitParams;
    private readonly int _tileId;
    private readonly TileState _tileState;

    /// <summary>Creates the action. With a null tile it has no cells and does nothing.</summary>
    public ActionRemoveTile(Coords target, Tile? tile, HitWaitParams? hitWaitParams = null)
    {
        // Leaving early keeps AffectedCoords empty, which ModifyGrid later takes as the sign that
        // there is nothing to remove.
        if (tile is null)
            return;

        _hitWaitParams = hitWaitParams;
        _target = target;
        _tileId = tile.Id;
        _tileState = tile.State;
        WaitCondition = ActionWaitConditionFactory.Create(hitWaitParams, tile.Id, target);
        AffectedCoords.Add(target);
    }

    public bool IsTileOfState(TileState state) => (_tileState & state) != 0;

    public bool DoesTileStateSatisfy(Predicate<TileState> predicate) => predicate(_tileState);

    bool IStateRemovalAction.RemovesAnyOf(TileState state) => IsTileOfState(state);

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        // No release is needed here: on failure ModifyGrid has already released the coordinates,
        // if there were any.
        if (!ModifyGrid(grid, proxy))
            return;

        proxy.TileController.ReleaseTileWhenCan(_tileId, _target);
        proxy.TileTickPlayer.BoardObjectFactory.NotifyTileRemoved(_tileId);
        ReleaseAllCoords();
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid, proxy);

    protected override string GetMembersString() => $"tileId={_tileId} coords={_target}";

    private bool ModifyGrid(Grid grid, PlaySimulationActionProxy proxy)
    {
        if (AffectedCoords.Count == 0)
            return false;

        Cell? cell = grid.FindCellByTileId(_tileId);
        // The tile is gone or CheckTileForRemoval has ruled the removal out. The coordinates must
        // be released here, because the caller returns without doing it.
        if (cell?.Tile is not { } tile || SimulationPlayUtils.CheckTileForRemoval(tile, _target))
        {
            ReleaseAllCoords();
            return false;
        }

        // The event is sent while the tile is still in its cell, before HardRemoveTile takes it
        // out.
        TileCollectedEvent message = proxy.EventDispatcher.GetMessage<TileCollectedEvent>();
        message.Set(tile);
        proxy.EventDispatcher.TriggerEvent(message);

        SimulationPlayUtils.AddTileToRemoval(_target);
        cell.HardRemoveTile(0, _hitWaitParams);
        if (cell.HasMultiSizeCellReference())
            grid.RefrehsAllCellsMultisizeCaches();

        return true;
    }
}
