using System.Collections;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Levels;

/// <summary>The referee of a level: takes one move at a time, counts them, and knows when play is over.</summary>
public sealed class GameController : QzvComponent, IGameController, ICoroutineExecutor, IContextInitializable
{
    private LevelHolder _levelHolder = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IGridController _gridController = null!;
    private Match3SimulationPlayer _match3SimulationPlayer = null!;
    private bool _isShuffleFailed;

    /// <summary>Raised with the new state.</summary>
    public event Action<bool>? InputLocked;

    public ILevel? Level => _levelHolder.level;

    public Grid? Grid => Level?.Grid;

    public Grid? OriginalGrid { get; private set; }

    public M3Settings Settings { get; private set; } = null!;

    public int RemainingMoves { get; private set; }

    public bool GameEnded { get; private set; } = true;

    public bool HasWon { get; private set; }

    public bool IsBonusTime { get; set; }

    public bool SimulateLoopException { get; set; }

    public bool IsInputLocked { get; private set; } = true;

    public void InitializeByContext(IContext context)
    {
        _levelHolder = context.Resolve<LevelHolder>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _gridController = context.Resolve<IGridController>();
        _match3SimulationPlayer = context.Resolve<Match3SimulationPlayer>();
        Settings = context.Resolve<M3Settings>();
    }

    /// <summary>Starts the level that is held.</summary>
    /// <param name="instantReveal">Shows the whole board at once.</param>
    public void Run(bool instantReveal)
    {
        ILevel level = Level ?? throw new InvalidOperationException("No level is set up");
        OriginalGrid = level.Grid!.Clone();
        GameEnded = HasWon = IsBonusTime = _isShuffleFailed = false;
        RemainingMoves = level.TurnsLimit;
        _match3SimulationPlayer.RunInitializeBoardProcess(level.Grid, level, RemainingMoves, onEventsManagersSetup: null);
        _gridController.RevealGrid(instantReveal, revealMovesChange: 0);
        if (instantReveal)
            LockInput(false);
    }

    /// <summary>Plays one move, unless another one still plays.</summary>
    public async Task<SimulationResult> PlayerInputAsync(IPlayerInput playerInput)
    {
        if (IsInputLocked)
            return SimulationResult.Fail;

        LockInput(true);
        return await _match3SimulationPlayer.SimulateAsync(
            OriginalGrid!,
            Grid!,
            Level!,
            playerInput,
            RemainingMoves,
            pendingBoosters: null,
            result => OnSimulationResult(playerInput, result));
    }

    public void SimulationEnded()
    {
        if (GameEnded)
        {
            LevelEndedEvent message = _eventDispatcher.GetMessage<LevelEndedEvent>();
            message.LevelOutcome = HasWon ? LevelOutcome.Win : GetCurrentLoseOutcome();
            message.AllowShowOutOfMovesModal = true;
            message.ShuffleCount = _match3SimulationPlayer.ShuffleCount;
            _eventDispatcher.TriggerEventNextFrame(message);
        }

        LockInput(GameEnded);
    }

    public void LockInput(bool isLocked)
    {
        IsInputLocked = isLocked;
        InputLocked?.Invoke(isLocked);
    }

    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);

    private LevelOutcome GetCurrentLoseOutcome()
    {
        if (_isShuffleFailed)
            return LevelOutcome.ShuffleFailed;

        return RemainingMoves < 1 ? LevelOutcome.OutOfMoves : LevelOutcome.Exit;
    }

    private void OnSimulationResult(IPlayerInput input, SimulationResult result)
    {
        if (result == SimulationResult.Fail)
        {
            // A refused swap is still shown, and unlocks the board when it has been.
            if (input.Type != PlayerInputType.Swap)
                LockInput(false);

            return;
        }

        if (input.Type is PlayerInputType.Swap or PlayerInputType.Tap or PlayerInputType.DTap)
            RemainingMoves = Math.Max(RemainingMoves - 1, 0);

        _isShuffleFailed = result == SimulationResult.SuccessShuffleLose;
        HasWon = result.IsWin();
        if (HasWon || _isShuffleFailed || RemainingMoves < 1)
        {
            GameEnded = true;
            LockInput(true);
        }

        RemainingMovesChanged message = _eventDispatcher.GetMessage<RemainingMovesChanged>();
        message.Set(RemainingMoves);
        _eventDispatcher.TriggerEventNextFrame(message);
    }
}
