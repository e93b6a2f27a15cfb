/*
 * Files the actions of a simulation under the current sub-turn plus an optional delay. Start has
 * to come first, since it sets the simulation that everything is written to and empties what was
 * remembered of the last one. Some actions go on changing after they have been added: a falling
 * tile extends its one movement until it settles, a gondola step may extend the last ride, and a
 * flight gets its target once that is chosen. The recorder therefore keeps or looks up references
 * to actions that the simulation already holds.
 */
using Tilewind.Core.Containers;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Feedback;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation.Gravity;

/// <summary>Records what a simulation does, each action under its sub-turn.</summary>
internal sealed class MoveRecorder : IRootSimulationHandler, IAssistLogger
{
    private const int SettledTilesToRemember = 50;

    // The latest fall of each tile, by the tile's id.
    private readonly Dictionary<int, ActionPerformTileMovement> _movements = [];
    private readonly List<IDeferredTargetSelection> _deferredTargetSelections = [];

    /// <summary>The ids of the tiles that came to rest last: new boosters stand where one of them is.</summary>
    public FixedSizeQueue<int> LastSettledTiles { get; } = new(SettledTilesToRemember);

    /// <summary>
    /// LastSettledTiles is not cleared, so tiles that settled before the start still count as the
    /// last ones.
    /// </summary>
    public void Start(GameSimulation simulation)
    {
        Simulation = simulation;
        ResetCurrentTurn();
        _movements.Clear();
        _deferredTargetSelections.Clear();
    }

    public void ResetCurrentTurn() => CurrentTurn = 0;

    public void IncrementCurrentTurn(int steps = 1) => CurrentTurn += steps;

    public void Log(string text) => AddAction(new ActionAssistLog(text));

    public void AddAction(Match3ActionBase action) => AddActionWithDelay(action, delay: 0);

    public void AddActionWithDelay(Match3ActionBase action, int delay)
    {
        if (action is IDeferredTargetSelection flight)
            _deferredTargetSelections.Add(flight);

        // With the current turn at 5 and a delay of 2, the action is filed under turn 7.
        Simulation.AddLogicalAction(CurrentTurn + delay, action);
    }

    public void OnTileKindDefined(int tileId, TileKinds kind) => Simulation.DefinedTileKinds[tileId] = kind;

    /// <summary>
    /// Also changes the tile: the first step of a fall sets InTransition, and that flag makes later
    /// steps extend the path instead of adding another action.
    /// </summary>
    public void HandleMovementAction(Tile tile, Coords coords)
    {
        if (tile.IsAnyOf(TileState.InTransition))
        {
            if (_movements.TryGetValue(tile.Id, out ActionPerformTileMovement? running))
                running.AppendToPath(coords);

            return;
        }

        tile.Add(TileState.InTransition);
        ActionPerformTileMovement movement = new(tile, coords);
        // Overwrites the entry of an earlier fall of this tile, so later steps extend only the new
        // one.
        _movements[tile.Id] = movement;
        AddAction(movement);
    }

    public void FinalHandleMovementAction(Tile tile, Coords coords)
    {
        // Has to be read before the flag is removed. A tile that settles without having fallen is
        // still remembered as settled, but has no movement to finish.
        bool wasInTransition = tile.IsAnyOf(TileState.InTransition);
        tile.Remove(TileState.InTransition);
        LastSettledTiles.Enqueue(tile.Id);

        if (!wasInTransition || !_movements.TryGetValue(tile.Id, out ActionPerformTileMovement? movement))
            return;

        movement.SetNextSettleCoord(coords);
        movement.AppendToPath(coords);
    }

    public void DeferredTargetSelected(int uniqueId, Cell targetCell)
    {
        // Flights stay in the list until the next Start, and every one with this id gets the
        // target.
        foreach (IDeferredTargetSelection flight in _deferredTargetSelections)
        {
            if (flight.UniqueId == uniqueId)
                flight.SetTargetCell(targetCell);
        }
    }

    public void HandleGondolaMovementAction(GondolaStep step, HitWaitParams? hitWaitParams)
    {
        ActionMoveGondola? ride = null;
        // Used as a search: the callback changes nothing and only hands out the last ride that
        // matches.
        Simulation.ModifyActionsSatisfyingCondition(
            action => action is ActionMoveGondola gondola && gondola.ShouldAppendToPath(hitWaitParams),
            action => ride = (ActionMoveGondola)action,
            onlyModifyLast: true);

        bool isBreakPoint = ride is not null
            && hitWaitParams is not null
            && Simulation.IsBreakPointForGondola(step.Start, hitWaitParams);

        // A ride is extended only by the same tile going on from where its path ends. If the path
        // ends at (2, 3), a step from (2, 4) starts a new ride, and so does a break point.
        if (ride is not null && ride.TileId == step.TileId && ride.Path[^1] == step.Start && !isBreakPoint)
            ride.AppendToPath(step);
        else
            AddAction(new ActionMoveGondola(step, hitWaitParams, fastSpeed: isBreakPoint));
    }

    /// <summary>The record of the running simulation.</summary>
    public GameSimulation Simulation { get; private set; } = null!;

    /// <summary>The sub-turn at which actions are recorded.</summary>
    public int CurrentTurn { get; private set; }
}
