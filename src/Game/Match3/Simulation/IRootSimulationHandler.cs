using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation;

/// <summary>Records what each part of the simulation does and which tiles move.</summary>
public interface IRootSimulationHandler
{
    /// <summary>The sub-turn at which actions are recorded.</summary>
    int CurrentTurn { get; }

    void IncrementCurrentTurn(int steps = 1);

    /// <summary>Records an action at the current sub-turn.</summary>
    void AddAction(Match3ActionBase action);

    /// <param name="delay">In sub-turns.</param>
    void AddActionWithDelay(Match3ActionBase action, int delay);

    void OnTileKindDefined(int tileId, TileKinds kind);

    void HandleMovementAction(Tile tile, Coords coords);

    void FinalHandleMovementAction(Tile tile, Coords coords);

    /// <summary>Tells the flights of an effect which cell they fly to.</summary>
    void DeferredTargetSelected(int uniqueId, Cell targetCell);

    void HandleGondolaMovementAction(GondolaStep step, HitWaitParams? hitWaitParams);
}
