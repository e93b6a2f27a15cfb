/*
 * Gives a hesitating player two kinds of hints: a repeating timer nudges the tiles of good moves
 * in turn, and a one-shot timer lights the cells where a booster would help while its button
 * pulses. InitializeByContext has to run first, then SetupForLevel, which fills the booster lists.
 * Game events and settings changes lead through RefreshHintsActiveState to SetHintsActive, which
 * clears what is showing and starts both timers afresh. While a booster's hint is planned or
 * showing, IsSpecialHintPending keeps the move hints quiet. ResetAllHints ends both kinds but
 * leaves the repeating timer running.
 */
using Engine.Motion;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Routines;
using Tilewind.Levels;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Play;
using Tilewind.Match3.Evaluation;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Board;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Meta.Locks;
using Tilewind.Services.Settings;
using Tilewind.Ui.Screens;

namespace Tilewind.Match3.Render.Hints;

/// <summary>Shows a player who hesitates what could be done.</summary>
public sealed class HintSystem : IContextInitializable, IContextReleasable
{
    /// <summary>
    /// Added to the configured pause between two move hints, but not to the wait before the first
    /// one.
    /// </summary>
    private const float AdditionalHintDelay = 2.5f;
    private const float HintMoveDistance = 0.2f;
    private const int HintLoops = 2;
    private const string ConfigRow = "default";

    private const string Shovel = "shovel";
    private const int ShovelThreshold = 2;
    /// <summary>
    /// A config row with this value switches the booster's hint off; Find turns it into null.
    /// </summary>
    private const int Never = -1;
    private const float CycleSeconds = 1;
    private const int Cycles = 6;

    private TilesResources _tilesResources = null!;
    private IGameController _gameController = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ILockManager _lockManager = null!;
    private IBoostButtonsController? _boostButtonsController;
    private TileController _tileController = null!;
    private GoalsSystem _goalsSystem = null!;
    private HighlightSystem _highlightSystem = null!;
    private IInputController? _inputController;
    private IScreensManager? _screensManager;
    private UserSettings? _settings;
    private HintSystemConfig? _config;
    private IDisposable? _hintTimer;
    private PossibleMove? _currentMove;
    /// <summary>
    /// Remembers a suppression by SetHintsActiveAndEnabled, so that later events, which go through
    /// RefreshHintsActiveState, don't bring the hints back. SetHintsActive itself doesn't look at
    /// it.
    /// </summary>
    private bool _enabled = true;
    private int _index;

    private readonly List<string> _eligibleBoosts = [];
    private readonly List<string> _boostersUnlocked = [];
    private readonly HashSet<string> _specialHintsDoneThisMatch = [];
    /// <summary>
    /// A booster without an entry here has no target cells in FindTargets and therefore gets no
    /// hint, even if the config has rows for it.
    /// </summary>
    private readonly Dictionary<string, HintConditionBase> _powerUpHintConditions = new()
    {
        [Shovel] = new ShovelGoalTargetCondition(ShovelThreshold),
    };

    private (string Booster, Tween Timer)? _specialHint;
    private Tween? _highlightEnd;

    /// <summary>
    /// True from the moment a booster's hint is scheduled until its lights are over. ShowHint tests
    /// it, so moves aren't hinted during the booster's waiting time either.
    /// </summary>
    private bool IsSpecialHintPending => _specialHint is not null || _highlightEnd is not null;

    public void InitializeByContext(IContext context)
    {
        _enabled = true;
        _boostersUnlocked.Clear();
        _specialHintsDoneThisMatch.Clear();
        _tilesResources = context.Resolve<TilesResources>();
        _gameController = context.Resolve<IGameController>();
        _lockManager = context.Resolve<ILockManager>();
        _boostButtonsController = context.Resolve<IBoostButtonsController>(allowNull: true);
        _tileController = context.Resolve<TileController>();
        _goalsSystem = context.Resolve<GoalsSystem>();
        _highlightSystem = context.Resolve<HighlightSystem>();
        SetupHintConfig(context.Resolve<IConfig>(), updatedConfigs: null);
        // The event is static and outlives this object. Removing the handler first keeps a second
        // initialization from subscribing twice.
        Config.Config.OnConfigUpdated -= SetupHintConfig;
        Config.Config.OnConfigUpdated += SetupHintConfig;
        ClearScheduledTimer();

        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventDispatcher.Unsubscribe(this);
        _eventDispatcher.AddListener<TileRevealFinishedEvent>(OnRevealed);
        _eventDispatcher.AddListener<RemainingMovesChanged>(OnMoved);
        _eventDispatcher.AddListener<LevelResultPredicted>(OnResultPredicted);
        _eventDispatcher.AddListener<LevelEndedEvent>(OnLevelEnded);
        _eventDispatcher.AddListener<LevelEndedUnfinishedEvent>(OnLevelLeft);
        _eventDispatcher.AddListener<BoostButtonPressedEvent>(OnBoosterPressed);
        // Has to run before the three fields below are assigned: they still hold the services of
        // an earlier initialization, and the handlers can only be detached through them.
        StopListening();
        _screensManager = context.Resolve<IScreensManager>(allowNull: true);
        if (_screensManager is not null)
            _screensManager.OnScreenChangingStarted += OnScreenChanging;

        _settings = context.Resolve<UserSettings>(allowNull: true);
        if (_settings is not null)
            _settings.HintsSettingsChanged += RefreshHintsActiveState;

        _inputController = context.Resolve<IInputController>(allowNull: true);
        if (_inputController is null)
            return;

        _inputController.OnTileSelected += OnTouched;
        _inputController.OnEndTouchEvent += OnTouched;
    }

    public void ReleaseByContext(IContext context)
    {
        Config.Config.OnConfigUpdated -= SetupHintConfig;
        _eventDispatcher.Unsubscribe(this);
        StopListening();
        // Comes before ResetHighlight, because dropping a scheduled booster hint starts the
        // closing timer that ResetHighlight then ends.
        ResetAllHints();
        ResetHighlight();
        ClearScheduledTimer();
    }

    public void RefreshHintsActiveState()
    {
        // Without a config, or while suppressed, nothing changes at all. Otherwise the hints
        // restart if at least one move is left and the game goes on, and stop if not.
        if (_config is not null && _enabled)
            SetHintsActive(_gameController is { RemainingMoves: >= 1, GameEnded: false });
    }

    /// <summary>Switches the hints on or off, so that tutorials and boosters can suppress them.</summary>
    public void SetHintsActiveAndEnabled(bool isEnabled)
    {
        SetHintsActive(isEnabled);
        // Only the flag makes the switch last; the call above merely starts or stops the hints
        // once, without checking the remaining moves.
        _enabled = isEnabled;
    }

    public void SetHintsActive(bool isActive)
    {
        // Clearing both first means that each call with true begins the waiting time anew, and
        // that two repeating timers never run side by side.
        ClearScheduledTimer();
        ResetAllHints();
        // Missing settings count as hints switched on, since null is not equal to false. A missing
        // config does prevent hints.
        if (!isActive || _settings?.HintsOn == false || _config is not { } config)
        {
            // ResetAllHints may just have started a closing timer for a dropped booster hint; this
            // ends it too.
            ResetHighlight();
            return;
        }

        // The first hint comes after InitialHintTime. A HintTime of 5, for example, then gives 7.5
        // seconds from one hint to the next.
        _hintTimer = Rx.InvokeRepeating(config.InitialHintTime, config.HintTime + AdditionalHintDelay, _ => ShowNextHint());
        TryLaunchSpecialHint();
    }

    public void ResetAllHints()
    {
        ResetPowerUpHint();
        // The next hint starts again with the first of the moves that the picker returns.
        _index = 0;
        if (_currentMove is { } move)
            CancelShowPossibleMove(move);

        _currentMove = null;
        _highlightSystem.ResetHighlightCells();
    }

    /// <summary>Nudges the tiles of a move towards where they would go.</summary>
    public void ShowPossibleMove(PossibleMove move, bool isHighlighted, float hintMoveDistance, int loops)
    {
        if (isHighlighted)
            _highlightSystem.HighlightCells(move.GetAllInvolvedCoords());

        // A double tap has no direction, so only its first cell is animated, with a zero vector.
        if (move.Type == PossibleMoveType.DoubleTap)
        {
            FindView(move.FirstCell.Coords, allowLogError: true)?.Animator.Hint(default, hintMoveDistance, loops);
            return;
        }

        foreach (Coords coords in move.GetAllInvolvedCoords())
        {
            // Tiles that are swapped get a vector towards their destination. The other tiles
            // involved play the same animation with a zero vector.
            System.Numerics.Vector2 way = move.HasCoord(coords)
                ? move.GetMoveDirectionForTile(coords).ToVector2() * _tilesResources.CellSize
                : default;
            FindView(coords)?.Animator.Hint(new System.Numerics.Vector3(way, 0), hintMoveDistance, loops);
        }
    }

    public void CancelShowPossibleMove(PossibleMove move)
    {
        foreach (Coords coords in move.GetAllInvolvedCoords())
            FindView(coords)?.Animator.KillAnyTransformTweening();
    }

    public void ClearScheduledTimer()
    {
        _hintTimer?.Dispose();
        _hintTimer = null;
    }

    private void ShowNextHint()
    {
        if (ShowHint(out bool isHighlighted) is not { } move)
            return;

        // Kept so that ResetAllHints can stop the tweens of these tiles.
        _currentMove = move;
        ShowPossibleMove(move, isHighlighted, HintMoveDistance, HintLoops);
    }

    /// <summary>Shows the next of the best moves, starting over after the last one.</summary>
    private PossibleMove? ShowHint(out bool isHighlighted)
    {
        isHighlighted = true;
        if (_gameController.IsInputLocked || IsSpecialHintPending || _gameController.Grid is not { } grid)
            return null;

        // The index grows only when a move is shown, and the remainder wraps it: with 3 moves,
        // successive hints take 0, 1, 2 and 0 again. The moves are searched anew each time, so the
        // count may differ between hints.
        if (ShowAIBestHint(grid, out isHighlighted) is { Count: > 0 } moves)
            return moves[_index++ % moves.Count];

        QzvDebug.LogWarning(LogCat.Match3, "Hint not found");
        return null;
    }

    private PossibleMoveSet? ShowAIBestHint(Grid grid, out bool isHighlighted)
    {
        PossibleMoveSet moves = new();
        bool isFound = HintSystemMovePicker.GetBestPossibleMoves(moves, out isHighlighted, grid, _goalsSystem, _gameController);
        return isFound ? moves : null;
    }

    private IReadOnlyCollection<Coords> FindTargets(string booster) =>
        _gameController.Grid is { } grid && _powerUpHintConditions.GetValueOrDefault(booster) is { } condition
            ? condition.FindTargets(grid, _goalsSystem)
            : [];

    private TileView? FindView(Coords coords, bool allowLogError = false) =>
        _tileController.GetTileViewByCoord(coords, allowLogError) as TileView;

    private void SetupHintConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // The first call passes null, which is not equal to false and so always loads. An update
        // that names other config types is ignored.
        if (updatedConfigs?.Contains(typeof(HintSystemConfig)) == false)
            return;

        // Cleared first, so that a missing row leaves null and SetHintsActive refuses to start. A
        // timer that already runs keeps its old times until the next restart.
        _config = null;
        if (config.Get<HintSystemConfig>() is { } rows && rows.TryGetValue(ConfigRow, out HintSystemConfig row))
            _config = row;
        else
            QzvDebug.LogError(LogCat.Match3, "HintConfig is not found");
    }

    /// <summary>
    /// Detaches the handlers and clears the fields, so a second call in a row does nothing.
    /// </summary>
    private void StopListening()
    {
        if (_screensManager is not null)
            _screensManager.OnScreenChangingStarted -= OnScreenChanging;

        _screensManager = null;
        if (_settings is not null)
            _settings.HintsSettingsChanged -= RefreshHintsActiveState;

        _settings = null;
        if (_inputController is null)
            return;

        _inputController.OnTileSelected -= OnTouched;
        _inputController.OnEndTouchEvent -= OnTouched;
        _inputController = null;
    }

    private void OnScreenChanging(ScreenType next, IScreensController? controller)
    {
        // The timer stops as well, so no hint follows until something activates them again.
        ResetAllHints();
        ClearScheduledTimer();
    }

    /// <summary>
    /// The repeating timer isn't restarted by a touch: the next move hint still comes at its
    /// planned time. A booster hint that was waiting is used up.
    /// </summary>
    private void OnTouched(Coords coords) => ResetAllHints();

    private void OnRevealed(TileRevealFinishedEvent message) => RefreshHintsActiveState();

    private void OnMoved(RemainingMovesChanged message)
    {
        ResetAllHints();
        RefreshHintsActiveState();
    }

    private void OnResultPredicted(LevelResultPredicted message) => ResetAllHints();

    private void OnLevelEnded(LevelEndedEvent message) => SetHintsActive(false);

    private void OnLevelLeft(LevelEndedUnfinishedEvent message) => SetHintsActive(false);

    private void OnBoosterPressed(BoostButtonPressedEvent message) => ResetHighlight();

    /// <summary>
    /// Needs the lock manager from InitializeByContext, which also empties the unlocked list, so
    /// this must follow each initialization. Locks are read once here; a booster unlocked later
    /// isn't noticed until the next call.
    /// </summary>
    public void SetupForLevel(ILevel level)
    {
        _eligibleBoosts.Clear();
        _eligibleBoosts.AddRange(level.Config.TrueEligibleBoosts());
        _boostersUnlocked.Clear();
        _boostersUnlocked.AddRange(_eligibleBoosts.Where(name => !_lockManager.IsLocked(name, LockItemType.Booster)));
    }

    /// <summary>Plans the hint of one booster, if there is one that would help now.</summary>
    public void TryLaunchSpecialHint()
    {
        string[] candidates = [.. _eligibleBoosts.Where(name => !_specialHintsDoneThisMatch.Contains(name))];
        if (candidates.Length == 0 || _config is not { } config)
            return;

        // One booster is drawn per call, locked ones included. If it fails a test below, no other
        // is tried and nothing is planned this time.
        string booster = candidates[ShowRandom.Between(0, candidates.Length)];
        // The booster must be unlocked, have a delay and a move limit in the config, and have a
        // target on the board now. With a limit of 10, 12 remaining moves are too many, while 10
        // are few enough.
        if (!_boostersUnlocked.Contains(booster)
            || Find(config.PowerUpHintTimesFb, config.PowerUpHintTimesFbLength, booster) is not { } delay
            || Find(config.PowerUpHintMovesLeftFb, config.PowerUpHintMovesLeftFbLength, booster) is not { } mostMoves
            || mostMoves < _gameController.RemainingMoves
            || FindTargets(booster).Count == 0)
            return;

        // The field holds one timer only; an earlier one that was not stopped would still fire.
        _specialHint?.Timer.Stop();
        ScheduleSpecialHint(booster, delay);
    }

    /// <summary>Ends a booster's hint. One that was only scheduled is dropped for this level: the player didn't need it.</summary>
    public void ResetPowerUpHint()
    {
        // The lights may belong to a booster that the player is aiming.
        if (!IsSpecialHintPending)
            return;

        // Must precede UseUpSpecialHint, which stores a new closing timer in the same field.
        ResetHighlight();
        if (_specialHint is { } scheduled)
        {
            scheduled.Timer.Stop();
            UseUpSpecialHint(scheduled.Booster);
        }

        _highlightSystem.Reset();
        _boostButtonsController?.StopHint();
    }

    public void ResetHighlight()
    {
        _highlightEnd?.Finish();
        _highlightEnd = null;
    }

    /// <summary>
    /// Returns the value of the first row with the booster's name, or null if there is none or it
    /// says Never. Zero is an ordinary value, not a missing one.
    /// </summary>
    private static int? Find(Func<int, DictStringInt?> rows, int count, string booster)
    {
        for (int i = 0; i < count; i++)
        {
            if (rows(i) is { } row && row.Key == booster)
                return row.Value == Never ? null : row.Value;
        }

        return null;
    }

    private void ScheduleSpecialHint(string booster, float delay) =>
        _specialHint = (booster, Rx.Invoke(delay, _ => ShowSpecialHint(booster, delay)));

    private void ShowSpecialHint(string booster, float delay)
    {
        if (_gameController.IsInputLocked)
        {
            // A long cascade still plays. The player gets the whole pause after it.
            ScheduleSpecialHint(booster, delay);
            return;
        }

        // Searched again because the board may have changed during the delay. If no target is
        // left, the booster isn't marked as done and can be planned again later.
        IReadOnlyCollection<Coords> targets = FindTargets(booster);
        if (targets.Count == 0)
        {
            _specialHint = null;
            return;
        }

        _highlightSystem.Highlight(targets, CycleSeconds, Cycles);
        _boostButtonsController?.Hint(booster, CycleSeconds, Cycles);
        UseUpSpecialHint(booster);
    }

    /// <summary>Keeps the hints of moves away for as long as the booster's hint lasts, and never plans that one again.</summary>
    private void UseUpSpecialHint(string booster)
    {
        _specialHint = null;
        _specialHintsDoneThisMatch.Add(booster);
        // 1 second times 6 cycles gives 6 seconds, as long as the lights and the button's pulse
        // are asked to last. Clearing the field lets move hints appear again.
        _highlightEnd = Rx.Invoke(CycleSeconds * Cycles, _ =>
        {
            _highlightEnd = null;
            _highlightSystem.Reset();
        });
    }
}
