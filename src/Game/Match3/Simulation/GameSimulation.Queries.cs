using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation.Actions;

namespace Tilewind.Match3.Simulation;

public sealed partial class GameSimulation
{
    /// <summary>Whether a tile or an effect is still in the air without a place to land.</summary>
    public bool HasAnyPendingAction()
    {
        foreach ((int _, List<Match3ActionBase> actions) in _logicalSimulation)
        {
            foreach (Match3ActionBase action in actions)
            {
                if (action is IMatch3SettleAction { SettleFound: false })
                    return true;
            }
        }

        return false;
    }

    public bool CheckTurnForAction(int turn, Predicate<Match3ActionBase> predicate) =>
        _logicalSimulation.GetFromNumber(turn, out List<Match3ActionBase>? actions) && actions.Exists(predicate);

    /// <summary>Whether something takes a tile with one of the states, or one of the states, off the board.</summary>
    public bool HasRemoveActionFor(TileState tileState)
    {
        foreach ((int _, List<Match3ActionBase> actions) in _logicalSimulation)
        {
            foreach (Match3ActionBase action in actions)
            {
                if (action is IStateRemovalAction removal && removal.RemovesAnyOf(tileState))
                    return true;
            }
        }

        return false;
    }

    /// <summary>Lists the tiles whose count of adjacent hits changes.</summary>
    public bool HasReduceAdjacentHpFor(List<int> tiles)
    {
        int countBefore = tiles.Count;
        foreach ((int _, List<Match3ActionBase> actions) in _logicalSimulation)
        {
            foreach (Match3ActionBase action in actions)
            {
                if (action is ActionChangeTileParam change
                    && change.TileParam.Exists(static param => param.Param == TileParamEnum.AdjacentHp))
                    tiles.Add(change.TileId);
            }
        }

        return tiles.Count > countBefore;
    }
}
