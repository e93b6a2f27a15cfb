/*
 * Takes one player move from request to outcome. PlayerInputAsync locks the input and starts the
 * simulation, whose result comes back through OnSimulationResult; that method counts the move and
 * sets HasWon, GameEnded and _isShuffleFailed. SimulationEnded reads those flags to announce the
 * end of the level or to open the input again. A level must be set and the event dispatcher
 * resolved before a move is played.
 */
using Tilewind.App.Crashes;
using Tilewind.Core.Randoms;
using Tilewind.Match3.Model;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Meta.Wallet;

namespace Tilewind.Levels;

public sealed partial class GameController
{
    /// <summary>Plays one move, unless another one still plays. Comes back when its first part is known.</summary>
    public async Task<SimulationResult> PlayerInputAsync(IPlayerInput playerInput)
    {
        // A refused input returns before anything is counted or simulated.
        if (IsInputLocked)
        {
            CrashLoggerService.Log($"Multiple inputs detected. InputLock = true {playerInput}");
            return SimulationResult.Fail;
        }

        ILevel level = Level!;
        CrashLoggerService.Log($"Match3 input on move {level.TurnsLimit - RemainingMoves + 1} : {playerInput}");
        LockInput(true);
        // Both values are read before the simulation runs: the goal count shows afterwards whether
        // the move achieved anything, and the random state is reported as the one the move began
        // with.
        int goalsBefore = GoalsSystem.NumberOfOverAllGoalsLeft;
        NetRandomGenerationValues randomBefore = RandomSystem.GetRandomGenerationValues();
        return await _match3SimulationPlayer.SimulateAsync(
            OriginalGrid!,
            Grid!,
            level,
            playerInput,
            RemainingMoves,
            _pendingBoosters,
            result => OnSimulationResult(playerInput, result, goalsBefore, randomBefore));
    }

    public void SimulationEnded()
    {
        // HasWon is checked first because GetCurrentLoseOutcome knows nothing of a win.
        if (GameEnded)
        {
            LevelEndedEvent message = _eventDispatcher!.GetMessage<LevelEndedEvent>();
            message.LevelOutcome = HasWon ? LevelOutcome.Win : GetCurrentLoseOutcome();
            message.AllowShowOutOfMovesModal = true;
            message.ShuffleCount = _match3SimulationPlayer.ShuffleCount;
            _eventDispatcher.TriggerEventNextFrame(message);
        }

        // The lock follows GameEnded: it stays on after the end and opens for the next move
        // otherwise.
        LockInput(GameEnded);
    }

    /// <summary>
    /// A failed shuffle goes before the move count, so it is reported even with 0 moves left.
    /// Otherwise 0 left gives OutOfMoves and 3 left gives Exit.
    /// </summary>
    public LevelOutcome GetCurrentLoseOutcome()
    {
        if (_isShuffleFailed)
            return LevelOutcome.ShuffleFailed;

        return RemainingMoves < 1 ? LevelOutcome.OutOfMoves : LevelOutcome.Exit;
    }

    /// <summary>Opens play again; gives whether the moves were added, which only happens when none are left.</summary>
    public bool AddExtraMoves(int quantity)
    {
        if (quantity < 1)
            return false;

        // Play reopens whether or not moves are added. With 0 left, a quantity of 5 gives 5 and
        // true; with 3 left, the count stays 3 and the result is false.
        GameEnded = false;
        LockInput(false);
        bool isOutOfMoves = RemainingMoves < 1;
        if (isOutOfMoves)
        {
            RemainingMoves += quantity;
            ExtraMovesAdded += quantity;
        }

        TellRemainingMoves();
        return isOutOfMoves;
    }

    public bool AreTilesAllowedToSwap(Coords firstCoords, Coords secondCoords) =>
        AllowedToMoveTiles.Count == 0
        || (AllowedToMoveTiles.Contains(firstCoords) && AllowedToMoveTiles.Contains(secondCoords));

    /// <summary>False while a lesson waits for a swap, which takes two cells.</summary>
    public bool IsTileAllowedToTap(Coords tapCoord) =>
        AllowedToMoveTiles.Count == 0 || (AllowedToMoveTiles.Count == 1 && AllowedToMoveTiles[0] == tapCoord);

    /// <summary>
    /// Unlike a tap, a booster may hit a listed cell even when the list holds two.
    /// </summary>
    public bool IsAllowedToUseBooster(Coords tapCoord) =>
        AllowedToMoveTiles.Count == 0 || AllowedToMoveTiles.Contains(tapCoord);

    public void DebugCompleteGoals()
    {
        if (!GameEnded && Level is not null)
            GoalsSystem.RemoveRemainingGoalsExceptScore();
    }

    public void DebugSetOneMoveLeft() => DebugSetMovesLeft(1);

    public void DebugSetMovesLeft(int moves)
    {
        if (GameEnded || Level is null)
            return;

        // At least 1 is kept, so a request for 0 still leaves a move to play.
        RemainingMoves = Math.Max(moves, 1);
        TellRemainingMoves();
    }

    private void OnSimulationResult(
        IPlayerInput input,
        SimulationResult result,
        int goalsBefore,
        NetRandomGenerationValues randomBefore)
    {
        if (result == SimulationResult.Fail)
        {
            // A refused swap is still shown, and unlocks the board when it has been.
            if (input.Type != PlayerInputType.Swap)
                LockInput(false);

            return;
        }

        // Other kinds of input, such as booster items, cost no move.
        if (input.Type is PlayerInputType.Swap or PlayerInputType.Tap or PlayerInputType.DTap)
            RemainingMoves = Math.Max(RemainingMoves - 1, 0);

        _levelAnalyticsReporter.RegisterPlayerMove(randomBefore, input);
        // Read before the next line changes it, since IsFirstMove must tell the first booster from
        // later ones.
        bool wereBoostersUsed = BoostersUsed;
        BoostersUsed |= input is PlayerInputItemBase;
        _isShuffleFailed = result == SimulationResult.SuccessShuffleLose;
        HasWon = result.IsWin();
        if (HasWon || _isShuffleFailed || RemainingMoves < 1)
        {
            GameEnded = true;
            LockInput(true);
        }

        if (IsFirstMove(wereBoostersUsed))
        {
            _levelAnalyticsReporter.RegisterFirstMove();
            _eventDispatcher!.TriggerEvent(_eventDispatcher.GetMessage<FirstLevelMoveEvent>());
        }

        if (GoalsSystem.NumberOfOverAllGoalsLeft == goalsBefore)
            _levelAnalyticsReporter.RegisterWastedMove();

        TellRemainingMoves();
        if (HasWon)
            PredictWin();
    }

    /// <summary>
    /// With a limit of 20, a first tap leaves 19 and counts. A first booster that costs no move
    /// leaves 20 and counts too, but a tap after it doesn't, because boosters were already used.
    /// </summary>
    private bool IsFirstMove(bool wereBoostersUsed)
    {
        int turnsLimit = Level!.TurnsLimit;
        return BoostersUsed
            ? !wereBoostersUsed && RemainingMoves == turnsLimit
            : RemainingMoves == turnsLimit - 1;
    }

    private void PredictWin()
    {
        LevelResultPredicted message = _eventDispatcher!.GetMessage<LevelResultPredicted>();
        message.Set(LevelOutcome.Win);
        message.AllowRecording = true;
        message.ScreenType = _screensManager.GetCurrentScreenType();
        message.level = Level;
        _eventDispatcher.TriggerEventNextFrame(message);
    }

    /// <summary>Starts the level with all the extra moves that the player owns, and gives their number.</summary>
    private int TakeExtraMoves()
    {
        int owned = _playerManager.PlayerInventory?.GetBoosterAmount(InventoryItems.ExtraMoveBooster) ?? 0;
        if (owned < 1)
            return 0;

        RemainingMoves += owned;
        ExtraMovesAdded += owned;
        // Takes away just what was added above. The inventory can't be null here, as a null one
        // gives 0 and returns early.
        _playerManager.PlayerInventory!.AddBooster(InventoryItems.ExtraMoveBooster, -owned);
        return owned;
    }

    /// <summary>
    /// The count is read now and sent on the next frame, so a later change needs another call.
    /// </summary>
    private void TellRemainingMoves()
    {
        RemainingMovesChanged message = _eventDispatcher!.GetMessage<RemainingMovesChanged>();
        message.Set(RemainingMoves);
        _eventDispatcher.TriggerEventNextFrame(message);
    }
}
