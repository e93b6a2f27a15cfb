using Tilewind.App.Logging;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Actions.Timing;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Match3.Simulation.Gravity;

// The main loop, which runs until the board rests.
public sealed partial class GravitySystem
{
    private const int MostMatchSteps = M3Constants.LoopDetectorValue + 1;
    private const int MostEndGameSteps = M3Constants.EndGameLoopDetectorValue + 1;
    private const int MostCelebrationSteps = 10_000;

    private readonly Queue<EndGameActionBase> _endGameActionQueue = new();

    // A level is celebrated once, however often the caller asks whether there is more to come.
    private bool _isEndGamePlayed;

    private bool _isShuffleFailed;

    /// <summary>Lets the board fall, match and fill up until nothing more happens.</summary>
    private (int RemainingMoves, SimulationResult Result) MainSimulationLoop(Grid grid, int remainingMoves, bool isAsync)
    {
        LoopState state = new() { RemainingMoves = remainingMoves, Result = SimulationResult.Success };
        _endGameActionQueue.Clear();

        try
        {
            while (RunMainStep(grid, isAsync, ref state))
            {
            }
        }
        catch (InfiniteLoopException exception) when (_inputParams.SimulateLoopException)
        {
            EngineLog.Exception(exception);
        }
        catch (EndGameInfiniteLoopException)
        {
            // The level is won all the same.
        }
        catch (Exception exception) when (exception is not InfiniteLoopException)
        {
            QzvDebug.LogError(LogCat.Match3, $"GravitySystem exception: {exception.Message}");
            throw;
        }

        return (state.RemainingMoves, state.Result);
    }

    /// <summary>Runs one round from gravity to a board at rest. Returns false when the move is over.</summary>
    private bool RunMainStep(Grid grid, bool isAsync, ref LoopState state)
    {
        bool hasActed = SettleAndDefine(grid, isAsync, ref state);
        _isAtRest |= !isAsync || !hasActed;
        RunEndGameActions(grid, ref state);

        if (state.HasEndGameRun)
        {
            _isEndGamePlayed = true;
            if (!SearchMatchesSystem.AreAnyBoost(grid))
                return false;

            // A booster that nothing can set off must not hold up the end of the level.
            if (state.Steps > MostCelebrationSteps)
                ThrowSimulationLoopException(isEndGame: true);

            _endGameActionQueue.Enqueue(new EndGameDestroyBoostsAction(playStarsWave: false));
            return true;
        }

        if (_isEndGamePlayed)
        {
            state.Result = SimulationResult.SuccessWin;
            return false;
        }

        if (!_goalSystem.HasCompletedGoals())
            return _isAtRest && IsDead(grid) && ShuffleDeadBoard(grid, ref state);

        WinLevel(grid);
        state.Result = SimulationResult.SuccessWin;

        // Play back the actions so far first; the caller then asks for the rest.
        if (hasActed)
            return false;

        state.IsWon = true;
        if (state.Steps >= MostEndGameSteps)
            ThrowSimulationLoopException(isEndGame: true);

        state.Steps++;
        return true;
    }

    /// <summary>Repeats gravity and colouring until no new match comes of it; true when the last pass did something.</summary>
    private bool SettleAndDefine(Grid grid, bool isAsync, ref LoopState state)
    {
        int mostSteps = Math.Max(state.Steps, MostMatchSteps);
        int step = state.Steps;

        while (true)
        {
            bool hasActed = RunGravitySimulation(grid, state.RemainingMoves, state.IsWon, isAsync);
            RefreshAssistParams(grid, state.RemainingMoves);
            _assistSystem.DefineTiles(grid, this, _inputParams, _assistParams, _goalSystem, step);

            if (isAsync)
                return hasActed;

            if (!CheckAndProcessNewMatches(grid, preferredCoords: null, filterUndefinedMatch: false))
            {
                state.Steps = step;
                return hasActed;
            }

            if (step == mostSteps)
                ThrowSimulationLoopException(isEndGame: false);

            step++;
        }
    }

    private void RefreshAssistParams(Grid grid, int remainingMoves)
    {
        if (_assistParamsProvider is null || _assistParams is null || _inputParams.OriginalGrid is null)
            return;

        AssistState start = new(_goalSystem.OriginalGoals, _inputParams.OriginalGrid);
        AssistState present = new(_goalSystem.GoalProgressLeft, grid);
        _assistParams = _assistParamsProvider.GetAssistParams(
            remainingMoves - 1,
            _inputParams.TurnsLimit,
            start - present,
            start);
    }

    private void RunEndGameActions(Grid grid, ref LoopState state)
    {
        int mostSteps = Math.Max(state.Steps, MostEndGameSteps) + 1;
        while (_endGameActionQueue.TryPeek(out EndGameActionBase? action))
        {
            // The move that has won the level is still among the remaining ones.
            int movesLeft = IsTurnSpent ? state.RemainingMoves - 1 : state.RemainingMoves;
            action.Execute(this, grid, Math.Max(movesLeft, 0));
            if (action.Completed)
                _endGameActionQueue.Dequeue();

            state.Steps++;
            if (_endGameActionQueue.Count == 0)
            {
                state.RemainingMoves = 0;
                state.HasEndGameRun = true;
            }

            if (state.Steps == mostSteps)
                ThrowSimulationLoopException(isEndGame: true);
        }
    }

    private static bool IsDead(Grid grid) =>
        grid.HasAnyDefinedTile() && !SearchMatchesSystem.SearchForAnyPossibleMove(grid, leaveOutColorBomb: true);

    /// <summary>Returns false if the board can't be shuffled, which is tried once in a move.</summary>
    private bool ShuffleDeadBoard(Grid grid, ref LoopState state)
    {
        if (!_isShuffleFailed)
        {
            _simulation.ShuffleCount++;
            if (Shuffle(grid, byBooster: false))
                return true;

            _isShuffleFailed = true;
        }

        if (!SearchMatchesSystem.AreAnyBoost(grid))
            state.Result = SimulationResult.SuccessShuffleLose;

        return false;
    }

    private bool Shuffle(Grid grid, bool byBooster)
    {
        bool isShuffled = _assistSystem.Shuffle(_simulation, grid, this, byBooster);

        // What happens next happens to the shuffled tiles.
        CurrentTurn = Math.Max(CurrentTurn, _simulation.MaxTurn + 1);
        return isShuffled;
    }

    private void WinLevel(Grid grid)
    {
        _goalSystem.OnLevelWin();
        _spawnSystem.OnLevelWin();
        _lastSettledCoordinatesQueue.Clear();
        ClearHatsFromGrid(grid);
        AddAction(new ActionEndTurnCheckpoint());

        _endGameActionQueue.Enqueue(new EndGameTellAboutVictoryAction());
        _endGameActionQueue.Enqueue(new EndGameTryUsingSuperBoostAction());
        _endGameActionQueue.Enqueue(new EndGameDestroyBoostsAction(playStarsWave: true));
        _endGameActionQueue.Enqueue(new EndGameCometsAction());
    }

    private void ClearHatsFromGrid(Grid grid)
    {
        foreach (Cell cell in grid.Cells)
        {
            if (cell.Tile is not { } tile || tile.IsNoneOf(TileState.StealingHatLabel))
                continue;

            tile.Remove(TileState.StealingHatLabel);
            AddAction(
                new ActionRemoveState(tile.Id, cell.Coords, TileState.StealingHatLabel, hitWaitParams: null, GoalType.None));
        }
    }

    private void ThrowSimulationLoopException(bool isEndGame)
    {
        const string Message = "[GravitySystem] Looped in MainSimulationLoop on new matches:\n";
        Exception exception = isEndGame ? new EndGameInfiniteLoopException(Message) : new InvalidOperationException(Message);
        exception.Data["Replay Data"] = _levelAnalyticsReporter?.GetReplayData();
        throw exception;
    }

    private struct LoopState
    {
        public int Steps;
        public int RemainingMoves;
        public SimulationResult Result;

        /// <summary>Whether the whole end of the level has been played.</summary>
        public bool HasEndGameRun;

        /// <summary>Whether the level was won in this simulation.</summary>
        public bool IsWon;
    }
}
