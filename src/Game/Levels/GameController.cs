using System.Collections;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Diagnostics;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Player;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels;

/// <summary>The referee of a level: takes one move at a time, counts them, and knows when play is over.</summary>
public sealed partial class GameController
    : QzvComponent, IGameController, ICoroutineExecutor, IContextInitializable, IContextReleasable
{
    private IM3CharacterAnimator _characterAnimator = null!;
    private IEventDispatcher? _eventDispatcher;
    private IPlayerManager _playerManager = null!;
    private IScreensManager _screensManager = null!;
    private LevelHolder _levelHolder = null!;
    private Match3SimulationPlayer _match3SimulationPlayer = null!;
    private ILevelAnalyticsReporter _levelAnalyticsReporter = null!;
    private PendingBoosters? _pendingBoosters;
    private bool _isShuffleFailed;

    /// <summary>Raised with the new state.</summary>
    public event Action<bool>? InputLocked;

    public ILevel? Level => _levelHolder.level;

    public Grid? Grid => Level?.Grid;

    public IGridController GridController { get; private set; } = null!;

    public Grid? OriginalGrid { get; private set; }

    public M3Settings Settings { get; private set; } = null!;

    public GoalsSystem GoalsSystem { get; private set; } = null!;

    public IAutoBoostInputFactory AutoBoostInputFactory { get; private set; } = null!;

    public int RemainingMoves { get; private set; }

    /// <summary>The moves that came on top of the level's own, in all attempts.</summary>
    public int ExtraMovesAdded { get; private set; }

    /// <summary>Whether play is closed, though the board may still move.</summary>
    public bool GameEnded { get; set; } = true;

    public bool HasWon { get; private set; }

    public bool IsBonusTime { get; set; }

    /// <summary>Whether the end of the level has been dealt with.</summary>
    public bool IsLevelEnded { get; set; }

    public bool SimulateLoopException { get; set; }

    public bool IsInputLocked { get; private set; } = true;

    public bool BoostersUsed { get; private set; }

    /// <summary>The only cells that a lesson lets the player touch; empty for all.</summary>
    public List<Coords> AllowedToMoveTiles { get; } = [];

    public void InitializeByContext(IContext context)
    {
        IsInputLocked = GameEnded = HasWon = IsBonusTime = IsLevelEnded = SimulateLoopException = false;
        RemainingMoves = ExtraMovesAdded = 0;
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
        RefreshForLevel(Level);
        _eventDispatcher.AddListener<PendingAutoBoosterAddedEvent>(OnPendingBoostersAdded);
        _eventDispatcher.AddListener<SuperBoostInvokedEvent>(OnSuperBoostInvoked);
    }

    public void ReleaseByContext(IContext context)
    {
        RemoveListeners();
        M3DebugInfoSystem.CleanupLevel();
    }

    public void SetLevel(ILevel level) => _levelHolder.level = level;

    /// <summary>Closes play until the level runs.</summary>
    /// <param name="level">Not needed: the level that is held counts.</param>
    public void RefreshForLevel(ILevel? level)
    {
        _isShuffleFailed = HasWon = IsBonusTime = IsLevelEnded = BoostersUsed = false;
        IsInputLocked = GameEnded = true;
        AllowedToMoveTiles.Clear();
        if (Level is not { } held)
            return;

        RemainingMoves = held.TurnsLimit;
        TellRemainingMoves();
    }

    public void ResetOnRetry(ILevel level) => RefreshForLevel(level);

    /// <summary>Starts the level that is held.</summary>
    /// <param name="instantReveal">Shows the whole board at once.</param>
    /// <param name="onEventsManagersSetup">Called when the events of the level know its board.</param>
    /// <param name="seed">Repeats the draws of a level; 0 stands for any seed.</param>
    public void Run(bool instantReveal, Action? onEventsManagersSetup = null, uint seed = 0)
    {
        ILevel level = Level ?? throw new InvalidOperationException("No level is set up");
        Grid grid = level.Grid ?? throw new InvalidOperationException($"Level {level.LevelUid} has no board");
        OriginalGrid = grid.Clone();
        bool isUnknown = level.Config.Equals(FlatBufferHelper.DefaultProgressionLevelConfig);
        grid.DebugCurrentLevelUid = isUnknown ? "NULL" : level.Config.Uid;
        M3DebugInfoSystem.SetupLevel(level);
        RandomSystem.Reset(seed);
        GameEnded = HasWon = IsBonusTime = IsLevelEnded = false;
        RemainingMoves = level.TurnsLimit;
        if (instantReveal)
            TellRemainingMoves();

        int extraMoves = TakeExtraMoves();
        _match3SimulationPlayer.RunInitializeBoardProcess(grid, level, RemainingMoves, onEventsManagersSetup);
        _characterAnimator.Lock(false);
        _characterAnimator.SetCurrentIdleAnim(Match3CharacterAnim.Idle);
        _characterAnimator.PlayAnimation(Match3CharacterAnim.Intro, loop: false);
        _characterAnimator.Freeze(false);
        GridController.RevealGrid(instantReveal, extraMoves);

        // A board that comes into view step by step opens play when it is there.
        if (instantReveal)
            LockInput(false);
    }

    /// <summary>Lets go of the level when its screen hides.</summary>
    public void Clear()
    {
        _levelHolder.level = null;
        _pendingBoosters = null;
    }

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
        if (message.Arg1 == Coords.OutOfGrid)
            return;

        BoostersUsed = true;
        TellRemainingMoves();
    }
}
