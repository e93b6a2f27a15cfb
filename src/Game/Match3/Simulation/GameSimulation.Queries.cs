using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Simulation;

public sealed partial class GameSimulation
{
    /// <summary>Whether a tile or an effect is still in the air without a place to land.</summary>
    public bool HasAnyPendingAction() => HasAny<IMatch3SettleAction>(static action => !action.SettleFound);

    public bool CheckTurnForAction(int turn, Predicate<Match3ActionBase> predicate) =>
        _logicalSimulation.GetFromNumber(turn, out List<Match3ActionBase>? actions) && actions.Exists(predicate);

    /// <summary>Whether something takes a tile with one of the states, or one of the states, off the board.</summary>
    public bool HasRemoveActionFor(TileState tileState) =>
        HasAny<IStateRemovalAction>(action => action.RemovesAnyOf(tileState));

    /// <summary>Lists the tiles whose count of adjacent hits changes.</summary>
    public bool HasReduceAdjacentHpFor(List<int> tiles)
    {
        int countBefore = tiles.Count;
        ForEach<ActionChangeTileParam>(change =>
        {
            if (change.TileParam.Exists(static param => param.Param == TileParamEnum.AdjacentHp))
                tiles.Add(change.TileId);
        });

        return tiles.Count > countBefore;
    }

    public int CountSpawnsFor(TileSpeciality tileSpeciality)
    {
        int count = 0;
        ForEach<ITileSpawnAction>(action => count += action.DoesTileSatisfySpeciality(tileSpeciality) ? 1 : 0);
        return count;
    }

    public int CountRemovesFor(Predicate<TileState> predicate)
    {
        int count = 0;
        ForEach<ITileRemovalAction>(action => count += action.DoesTileStateSatisfy(predicate) ? 1 : 0);
        return count;
    }

    /// <summary>Whether the flight that causes a hit ends at the cell, so that a gondola there starts out anew.</summary>
    public bool IsBreakPointForGondola(Coords coords, HitWaitParams hitWaitParams) =>
        HasAny<ITargetedFlightAction>(action => action.IsCauseOf(hitWaitParams) && action.GetTargetCoords() == coords);

    public void VirtualApplyToSuperBoost(SuperBoostSystem superBoostSystem) =>
        ForEach<ISuperBoostChargeAction>(action => action.VirtualApplyToSuperBoost(superBoostSystem));

    private bool HasAny<T>(Predicate<T> predicate)
    {
        foreach ((int _, List<Match3ActionBase> actions) in _logicalSimulation)
        {
            foreach (Match3ActionBase action in actions)
            {
                if (action is T found && predicate(found))
                    return true;
            }
        }

        return false;
    }

    private void ForEach<T>(Action<T> step)
    {
        foreach ((int _, List<Match3ActionBase> actions) in _logicalSimulation)
        {
            foreach (Match3ActionBase action in actions)
            {
                if (action is T found)
                    step(found);
            }
        }
    }
}
