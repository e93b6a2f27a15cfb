/*
 * Holds the state of a level attempt and leads it from setup to its end. InitializeByContext
 * resolves the services and calls RefreshForLevel, which blocks play; Run then copies the board,
 * resets the random draws, spends owned extra moves and starts the reveal. Each move goes through
 * PlayerInputAsync and OnSimulationResult, and SimulationEnded announces the end or unlocks the
 * input. IsInputLocked gates new moves, while GameEnded tells whether the level is over. Run
 * throws unless a level with a board is held.
 */
using System.Collections;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Core.Randoms;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Diagnostics;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels;

/// <summary>Runs a level: accepts one move at a time, counts the moves, and decides when play is over.</summary>
public sealed class GameController
    : QzvComponent, IGameController, ICoroutineExecutor, IContextInitializable, IContextReleasable
{
    private IM3CharacterAnimator _characterAnimator = null!;
    /// <summary>
    /// Null until InitializeByContext runs, which RemoveListeners allows for; the methods that send
    /// messages need it set.
    /// </summary>
    private IEventDispatcher? _eventDispatcher;
    private IPlayerManager _playerManager = null!;
    private IScreensManager _screensManager = null!;
    /// <summary>
    /// Level and Grid read through this holder on each access, so SetLevel and Clear take effect at
    /// once.
    /// </summary>
    private LevelHolder _levelHolder = null!;
    private Match3SimulationPlayer _match3SimulationPlayer = null!;
    private ILevelAnalyticsReporter _levelAnalyticsReporter = null!;
    /// <summary>
    /// Comes from the latest PendingAutoBoosterAddedEvent and is passed along with each move until
    /// another event replaces it or Clear drops it.
    /// </summary>
    private PendingBoosters? _pendingBoosters;
    /// <summary>
    /// Set anew by each accepted move, and cleared by RefreshForLevel.
    /// </summary>
    private bool _isShuffleFailed;

    /// <summary>Raised with the new state.</summary>
    public event Action<bool>? InputLocked;

    public ILevel? Level => _levelHolder.level;

    public Grid? Grid => Level?.Grid;

    public IGridController GridController { get; private set; } = null!;

    /// <summary>
    /// The board as it was when Run began, before the board process started. Each simulation gets
    /// it next to the current Grid. Null until the first Run.
    /// </summary>
    public Grid? OriginalGrid { get; private set; }

    public M3Settings Settings { get; private set; } = null!;

    public GoalsSystem GoalsSystem { get; private set; } = null!;

    public IAutoBoostInputFactory AutoBoostInputFactory { get; private set; } = null!;

    /// <summary>
    /// Never falls below 0 through a move. Changes reach listeners only through TellRemainingMoves,
    /// so code that sets it must also call that where the display should follow.
    /// </summary>
    public int RemainingMoves { get; private set; }

    /// <summary>The moves with which the attempt began, gifts included.</summary>
    public int StartingMoves { get; private set; }

    /// <summary>The number of moves added to the level's own, over all attempts.</summary>
    public int ExtraMovesAdded { get; private set; }

    /// <summary>Whether play has ended. The board may still be moving.</summary>
    public bool GameEnded { get; set; } = true;

    /// <summary>
    /// Means something only once GameEnded is true; SimulationEnded reads it to choose the outcome.
    /// </summary>
    public bool HasWon { get; private set; }

    public bool IsBonusTime { get; set; }

    /// <summary>Whether the end of the level has been dealt with.</summary>
    public bool IsLevelEnded { get; set; }

    public bool SimulateLoopException { get; set; }

    public bool IsInputLocked { get; private set; } = true;

    /// <summary>
    /// Set by a booster item or a super boost and cleared by RefreshForLevel, but not by Run.
    /// </summary>
    public bool BoostersUsed { get; private set; }

    /// <summary>The only cells that a tutorial lets the player touch. Empty allows all cells.</summary>
    public List<Coords> AllowedToMoveTiles { get; } = [];

    public void InitializeByContext(IContext context)
    {
        IsInputLocked = GameEnded = HasWon = IsBonusTime = IsLevelEnded = SimulateLoopException = false;
        // ExtraMovesAdded is cleared only here, which is why it adds up over retries.
        // RemainingMoves stays 0 if no level is held yet.
        RemainingMoves = ExtraMovesAdded = 0;
        // Must come before the dispatcher is replaced below: the listeners have to leave the
        // dispatcher they were added to, and a repeated initialization must not register them
        // twice.
        RemoveListeners();
        _characterAnimator = context.Resolve<IM3CharacterAnimator>();
        GridController = context.Resolve<IGridController>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _playerManager = context.Resolve<IPlayerManager>();
        _screensManager = context.Resolve<IScreensManager>();
        Settings = context.Resolve<M3Settings>();
        _levelHolder = context.Resolve<LevelHolder>();
        GoalsSystem = context.Resolve<GoalsSystem>();
        AutoBoostInputFactory = context.Resolve<IAutoBoostInputFactory>();
        _match3SimulationPlayer = context.Resolve<Match3SimulationPlayer>();
        _levelAnalyticsReporter = context.Resolve<ILevelAnalyticsReporter>();
        // Needs the level holder and the dispatcher resolved above. It also sets IsInputLocked and
        // GameEnded back to true when it runs, so play is blocked after initialization.
        RefreshForLevel(Level);
        _eventDispatcher.AddListener<PendingAutoBoosterAddedEvent>(OnPendingBoostersAdded);
        _eventDispatcher.AddListener<SuperBoostInvokedEvent>(OnSuperBoostInvoked);
    }

    public void ReleaseByContext(IContext context)
    {
        RemoveListeners();
        M3DebugInfoSystem.CleanupLevel();
    }

    /// <summary>
    /// Changes only the held level. The move counts follow when RefreshForLevel or Run reads its
    /// limit.
    /// </summary>
    public void SetLevel(ILevel level) => _levelHolder.level = level;

    /// <summary>Blocks play until the level runs.</summary>
    /// <param name="level">Not needed: the level that is held counts.</param>
    public void RefreshForLevel(ILevel? level)
    {
        _isShuffleFailed = HasWon = IsBonusTime = IsLevelEnded = BoostersUsed = false;
        // Sets the lock directly, without LockInput, so InputLocked is not raised. GameEnded also
        // keeps the debug methods from acting before Run.
        IsInputLocked = GameEnded = true;
        AllowedToMoveTiles.Clear();
        if (Level is not { } held)
            return;

        // Provisional: Run sets both again once the owned extra moves are known.
        RemainingMoves = StartingMoves = held.TurnsLimit;
        TellRemainingMoves();
    }

    public void ResetOnRetry(ILevel level) => RefreshForLevel(level);

    /// <summary>Starts the current level.</summary>
    /// <param name="instantReveal">Shows the whole board at once.</param>
    /// <param name="onEventsManagersSetup">Called when the events of the level know its board.</param>
    /// <param name="seed">Repeats the draws of a level; 0 stands for any seed.</param>
    public void Run(bool instantReveal, Action? onEventsManagersSetup = null, uint seed = 0)
    {
        ILevel level = Level ?? throw new InvalidOperationException("No level is set up");
        Grid grid = level.Grid ?? throw new InvalidOperationException($"Level {level.LevelUid} has no board");
        // Copied before RunInitializeBoardProcess gets the board, so the copy keeps the state from
        // before that process.
        OriginalGrid = grid.Clone();
        // A level that carries the default config has no uid of its own to show in the debug data.
        bool isUnknown = level.Config.Equals(FlatBufferHelper.DefaultProgressionLevelConfig);
        grid.DebugCurrentLevelUid = isUnknown ? "NULL" : level.Config.Uid;
        M3DebugInfoSystem.SetupLevel(level);
        // Must come before the board process, so that its random draws start from the seed.
        RandomSystem.Reset(seed);
        GameEnded = HasWon = IsBonusTime = IsLevelEnded = false;
        // Starts again from the limit, because the previous attempt may have left any count.
        RemainingMoves = level.TurnsLimit;
        // Sent before the owned moves are added, so it tells the plain limit; the reveal gets the
        // extra moves as a number of their own. With a limit of 20 and 3 owned, the message says
        // 20, RevealGrid gets 3 and StartingMoves becomes 23.
        if (instantReveal)
            TellRemainingMoves();

        int extraMoves = TakeExtraMoves();
        // Taken after the extra moves are added, since IsFirstMove compares the remaining moves
        // with this value.
        StartingMoves = RemainingMoves;
        _match3SimulationPlayer.RunInitializeBoardProcess(grid, level, RemainingMoves, onEventsManagersSetup);
        _characterAnimator.Lock(false);
        _characterAnimator.SetCurrentIdleAnim(Match3CharacterAnim.Idle);
        _characterAnimator.PlayAnimation(Match3CharacterAnim.Intro, loop: false);
        _characterAnimator.Freeze(false);
        GridController.RevealGrid(instantReveal, extraMoves);

        // Otherwise the reveal unlocks the input at its end.
        if (instantReveal)
            LockInput(false);
    }

    /// <summary>Releases the level when its screen hides.</summary>
    public void Clear()
    {
        // From here on Level and Grid are null, so a new level must be set before Run. The flags
        // and counts keep their values until the next refresh.
        _levelHolder.level = null;
        _pendingBoosters = null;
    }

    /// <summary>
    /// Raises the event on each call, even if the state is the same. The property is set first, so
    /// handlers that read it see the new state.
    /// </summary>
    public void LockInput(bool isLocked)
    {
        IsInputLocked = isLocked;
        InputLocked?.Invoke(isLocked);
    }

    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        M3DebugInfoSystem.CleanupLevel();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Otherwise the dispatcher would keep calling a destroyed component.
        RemoveListeners();
    }

    private void RemoveListeners()
    {
        _eventDispatcher?.RemoveListener<PendingAutoBoosterAddedEvent>(OnPendingBoostersAdded);
        _eventDispatcher?.RemoveListener<SuperBoostInvokedEvent>(OnSuperBoostInvoked);
    }

    private void OnPendingBoostersAdded(PendingAutoBoosterAddedEvent message) =>
        _pendingBoosters = new PendingBoosters { Boosters = message.Arg0, BoosterAddedCallback = message.Arg1 };

    private void OnSuperBoostInvoked(SuperBoostInvokedEvent message)
    {
        // A boost outside the grid leaves BoostersUsed as it is.
        if (message.Arg1 == Coords.OutOfGrid)
            return;

        BoostersUsed = true;
        TellRemainingMoves();
    }

    /// <summary>
    /// Plays one move, unless another is still playing. Completes when the first part of the simulation is known.
    /// </summary>
    public async Task<SimulationResult> PlayerInputAsync(IPlayerInput playerInput)
    {
        if (IsInputLocked)
        {
            CrashLoggerService.Log($"Multiple inputs detected. InputLock = true {playerInput}");
            return SimulationResult.Fail;
        }

        ILevel level = Level!;
        CrashLoggerService.Log($"Match3 input on move {level.TurnsLimit - RemainingMoves + 1} : {playerInput}");
        // Locked before the first await, so a second input that arrives during the simulation is
        // refused above.
        LockInput(true);
        // Kept for OnSimulationResult: if the number is the same afterwards, the move is reported
        // as wasted.
        int goalsBefore = GoalsSystem.NumberOfOverAllGoalsLeft;
        NetRandomGenerationValues randomBefore = RandomSystem.GetRandomGenerationValues();
        // The simulation gets the count from before this move; OnSimulationResult takes the move
        // off. The board is still locked when the task completes after an accepted move, and
        // SimulationEnded opens it.
        return await _match3SimulationPlayer.SimulateAsync(
            OriginalGrid!,
            Grid!,
            level,
            playerInput,
            RemainingMoves,
            _pendingBoosters,
            result => OnSimulationResult(playerInput, result, goalsBefore, randomBefore));
    }

    /// <summary>Closes play and books the win, because a booster that the game placed has completed the goals.</summary>
    public void WinWithoutMove()
    {
        // Both flags are needed: GameEnded makes SimulationEnded announce the end, and HasWon
        // makes that a win.
        HasWon = GameEnded = true;
        LockInput(true);
        PredictWin();
    }

    public void SimulationEnded()
    {
        if (GameEnded)
        {
            LevelEndedEvent message = _eventDispatcher!.GetMessage<LevelEndedEvent>();
            message.LevelOutcome = HasWon ? LevelOutcome.Win : GetCurrentLoseOutcome();
            message.AllowShowOutOfMovesModal = true;
            message.ShuffleCount = _match3SimulationPlayer.ShuffleCount;
            _eventDispatcher.TriggerEventNextFrame(message);
        }

        // Comes after the message is queued and uses the same flag: an ended level stays locked, a
        // running one takes the next move.
        LockInput(GameEnded);
    }

    /// <summary>
    /// Doesn't look at HasWon, so callers must rule out a win first. Exit is what remains when the
    /// shuffle worked and moves are left.
    /// </summary>
    public LevelOutcome GetCurrentLoseOutcome()
    {
        if (_isShuffleFailed)
            return LevelOutcome.ShuffleFailed;

        return RemainingMoves < 1 ? LevelOutcome.OutOfMoves : LevelOutcome.Exit;
    }

    /// <summary>Adds moves, and resumes play if it has ended.</summary>
    /// <returns>False, with no moves added, if play had ended with moves left.</returns>
    public bool AddExtraMoves(int quantity)
    {
        if (quantity < 1)
            return false;

        // Three cases. In play with 7 left, 3 more give 10. Ended with 0 left, 5 more give 5 and
        // play resumes. Ended with 4 left, as after a failed shuffle, nothing is added but play
        // still resumes, and the result is false.
        bool areAdded = !GameEnded || RemainingMoves < 1;
        if (areAdded)
        {
            RemainingMoves += quantity;
            ExtraMovesAdded += quantity;
        }

        if (GameEnded)
        {
            GameEnded = false;
            LockInput(false);
        }
        else
        {
            // Keeps the first move recognizable after a gift. With 20 of 20 left and 3 added, both
            // become 23, so the first tap leaves 22, which is StartingMoves - 1.
            StartingMoves += quantity;
        }

        TellRemainingMoves();
        return areAdded;
    }

    /// <summary>
    /// Both cells must be listed, in either order. Whether they are neighbours isn't checked here.
    /// </summary>
    public bool AreTilesAllowedToSwap(Coords firstCoords, Coords secondCoords) =>
        AllowedToMoveTiles.Count == 0
        || (AllowedToMoveTiles.Contains(firstCoords) && AllowedToMoveTiles.Contains(secondCoords));

    /// <summary>False while a tutorial waits for a swap, which takes two cells.</summary>
    public bool IsTileAllowedToTap(Coords tapCoord) =>
        AllowedToMoveTiles.Count == 0 || (AllowedToMoveTiles.Count == 1 && AllowedToMoveTiles[0] == tapCoord);

    public bool IsAllowedToUseBooster(Coords tapCoord) =>
        AllowedToMoveTiles.Count == 0 || AllowedToMoveTiles.Contains(tapCoord);

    /// <summary>
    /// Removes goals only. It sets neither HasWon nor GameEnded and leaves score goals in place.
    /// </summary>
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

        // Never sets 0, because the end of play is decided in OnSimulationResult and not here.
        RemainingMoves = Math.Max(moves, 1);
        TellRemainingMoves();
    }

    /// <summary>
    /// Called by the simulation player with the result of the move. The order matters: the move is
    /// counted first, then the end is decided from the new count, and only then are the first move,
    /// a wasted move and a win reported.
    /// </summary>
    private void OnSimulationResult(
        IPlayerInput input,
        SimulationResult result,
        int goalsBefore,
        NetRandomGenerationValues randomBefore)
    {
        if (result == SimulationResult.Fail)
        {
            // A refused swap is still animated, and its end unlocks the input.
            if (input.Type != PlayerInputType.Swap)
                LockInput(false);

            return;
        }

        if (input.Type is PlayerInputType.Swap or PlayerInputType.Tap or PlayerInputType.DTap)
            RemainingMoves = Math.Max(RemainingMoves - 1, 0);

        _levelAnalyticsReporter.RegisterPlayerMove(randomBefore, input);
        bool wereBoostersUsed = BoostersUsed;
        BoostersUsed |= input is PlayerInputItemBase;
        _isShuffleFailed = result == SimulationResult.SuccessShuffleLose;
        HasWon = result.IsWin();
        // Any one reason ends play, and a win on the last move remains a win because HasWon is
        // read first when the outcome is chosen.
        if (HasWon || _isShuffleFailed || RemainingMoves < 1)
        {
            GameEnded = true;
            LockInput(true);
        }

        if (IsFirstMove(wereBoostersUsed))
        {
            _levelAnalyticsReporter.RegisterFirstMove();
            // Sent at once, unlike the other messages here, which wait for the next frame.
            _eventDispatcher!.TriggerEvent(_eventDispatcher.GetMessage<FirstLevelMoveEvent>());
        }

        if (GoalsSystem.NumberOfOverAllGoalsLeft == goalsBefore)
            _levelAnalyticsReporter.RegisterWastedMove();

        TellRemainingMoves();
        if (HasWon)
            PredictWin();
    }

    /// <summary>
    /// With 23 starting moves, a first swap leaves 22 and counts. A first booster that costs no
    /// move leaves 23 and counts as well. A swap after that booster doesn't, since wereBoostersUsed
    /// is then true.
    /// </summary>
    private bool IsFirstMove(bool wereBoostersUsed) => BoostersUsed
        ? !wereBoostersUsed && RemainingMoves == StartingMoves
        : RemainingMoves == StartingMoves - 1;

    /// <summary>
    /// Announces the win as soon as it is known, while the board may still be moving;
    /// SimulationEnded sends LevelEndedEvent separately.
    /// </summary>
    private void PredictWin()
    {
        LevelResultPredicted message = _eventDispatcher!.GetMessage<LevelResultPredicted>();
        message.Set(LevelOutcome.Win);
        message.AllowRecording = true;
        message.ScreenType = _screensManager.GetCurrentScreenType();
        message.level = Level;
        _eventDispatcher.TriggerEventNextFrame(message);
    }

    /// <summary>Spends all extra moves that the player owns on this level, and returns their number.</summary>
    private int TakeExtraMoves()
    {
        // A missing inventory counts as owning none.
        int owned = _playerManager.PlayerInventory?.GetBoosterAmount(InventoryItems.ExtraMoveBooster) ?? 0;
        if (owned < 1)
            return 0;

        RemainingMoves += owned;
        ExtraMovesAdded += owned;
        // The amount leaves the inventory when the level starts, so leaving or losing doesn't give
        // it back here.
        _playerManager.PlayerInventory!.AddBooster(InventoryItems.ExtraMoveBooster, -owned);
        return owned;
    }

    private void TellRemainingMoves()
    {
        RemainingMovesChanged message = _eventDispatcher!.GetMessage<RemainingMovesChanged>();
        message.Set(RemainingMoves);
        _eventDispatcher.TriggerEventNextFrame(message);
    }
}
