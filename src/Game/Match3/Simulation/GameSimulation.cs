using System.Text;
using Tilewind.Core.Containers;
using Tilewind.Match3.Actions;
using Tilewind.Match3.Actions.Flights;
using Tilewind.Match3.Actions.Movement;
using Tilewind.Match3.Actions.SuperBoosts;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Hits;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Match3.Simulation;

/// <summary>The result of simulating one input: the actions of every sub-turn, and the outcome.</summary>
public sealed class GameSimulation(IPlayerInput? playerInput)
{
    private readonly Lock _lock = new();
    private readonly SortedNumberedMultiMap<Match3ActionBase> _logicalSimulation = new();

    private IPlayerInput? _playerInput = playerInput;

    /// <summary>The colours that undefined tiles were given, by the tile's id.</summary>
    public Dictionary<int, TileKinds> DefinedTileKinds { get; } = [];

    public SimulationResult Result { get; set; }

    public SimulationDebugInfo? DebugInfo { get; set; }

    /// <summary>How often a dead board was shuffled.</summary>
    public int ShuffleCount { get; set; }

    public bool IsNotEmpty => _logicalSimulation.NotEmpty;

    public int MaxTurn => _logicalSimulation.MaxNumber;

    public int MinTurn => _logicalSimulation.MinNumber;

    /// <summary>Starts over with another input; the actions stay.</summary>
    public void Init(IPlayerInput newPlayerInput)
    {
        _playerInput = newPlayerInput;
        Result = SimulationResult.Fail;
    }

    public void AddLogicalAction(int turnToApplyOn, Match3ActionBase newAction)
    {
        lock (_lock)
            _logicalSimulation.Add(turnToApplyOn, newAction);
    }

    /// <summary>Changes the actions that meet a condition, from the newest on; the modifier must not add any.</summary>
    public bool ModifyActionsSatisfyingCondition(
        Func<Match3ActionBase, bool> condition,
        Action<Match3ActionBase> modifier,
        bool onlyModifyLast)
    {
        bool isAnyModified = false;
        foreach (Match3ActionBase action in _logicalSimulation.ReversedElements)
        {
            if (!condition(action))
                continue;

            modifier(action);
            isAnyModified = true;
            if (onlyModifyLast)
                break;
        }

        return isAnyModified;
    }

    /// <summary>The turns in ascending order, each with its actions.</summary>
    public IEnumerable<(int Turn, List<Match3ActionBase> Actions)> GetAllSimulationSteps() => _logicalSimulation;

    public void RemoveLastEmptyTurnsFromLogicalActions() => _logicalSimulation.RemoveEmptyCollections();

    public override string ToString()
    {
        StringBuilder text = new();
        text.Append($"\nPlayerInput: {_playerInput}\nResult: {GeneralHelper.ToString(Result)}\nCreated simulation:\n");

        foreach ((int turn, List<Match3ActionBase> actions) in _logicalSimulation)
        {
            text.Append($"\nTurn {turn} =>\n");
            foreach (Match3ActionBase action in actions)
                text.Append(action).Append('\n');
        }

        return text.ToString();
    }

    /// <summary>Whether a tile or an effect is still in the air without a place to land.</summary>
    public bool HasAnyPendingAction() => HasAny<IMatch3SettleAction>(static action => !action.SettleFound);

    public bool CheckTurnForAction(int turn, Predicate<Match3ActionBase> predicate) =>
        _logicalSimulation.GetFromNumber(turn, out List<Match3ActionBase>? actions) && actions.Exists(predicate);

    /// <summary>Whether an action removes a tile that has one of the states, or only the state itself.</summary>
    public bool HasRemoveActionFor(TileState tileState) =>
        HasAny<IStateRemovalAction>(action => action.RemovesAnyOf(tileState));

    /// <summary>Adds the ids of the tiles whose count of adjacent hits changes. Returns false if there are none.</summary>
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

    /// <summary>Whether the flight that causes a hit ends at the cell, so that a gondola there starts out again.</summary>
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
