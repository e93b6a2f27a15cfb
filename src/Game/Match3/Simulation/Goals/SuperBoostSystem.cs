/*
 * Keeps the charge of the super boost, decides when it is full and spends it. Combinations of
 * boosters and setter messages both end in AddProgress(float, Vector2), which caps the meter,
 * locks the input and schedules SuperBoostReadyEvent. UseSuperBoost then empties the meter and,
 * during play, starts a coroutine that places the booster and unlocks the input.
 * InitializeByContext has to come first, since it resolves the services and loads the tables;
 * ReleaseByContext ends the subscriptions.
 */
using System.Collections;
using System.Collections.Immutable;
using System.Numerics;
using Engine.Motion;
using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;

namespace Tilewind.Match3.Simulation.Goals;

/// <summary>The meter that combined boosters fill, and the tiles that it brought to the board.</summary>
public sealed class SuperBoostSystem : IContextInitializable, IContextReleasable
{
    /// <summary>
    /// A meter that gets this far is rounded up to 1, so rounding errors in the sums cannot leave
    /// it just short of full.
    /// </summary>
    private const float FullFrom = 0.98f;

    /// <summary>Seconds after the meter's animation until the player is told.</summary>
    private const float ReadyPause = 0.65f;

    /// <summary>The id of the lock that opens the super boost.</summary>
    internal const string LockUid = "superboost";

    public static readonly ImmutableArray<Type> RequiredConfigs =
        [typeof(SuperBoostConfig), typeof(SuperBoostProgressConfig)];

    // The end of a level asks for the super boost of whatever level is played.
    private static readonly ProcessValue<SuperBoostSystem?> s_instance = new(null, endsWithScene: true);

    /// <summary>
    /// Ids of tiles, not cells, so a mark stays with its tile when that moves. Initialization and
    /// retry empty the set, so that marks do not carry over to the next board.
    /// </summary>
    private readonly HashSet<int> _superBoostTiles = [];

    /// <summary>
    /// Read from the lock manager once, in InitializeByContext; a lock that opens later counts from
    /// the next initialization.
    /// </summary>
    private bool _enabled;
    private bool _debugMode;

    /// <summary>
    /// Worth of each pair, in shares of the meter, keyed in the order in which the config row names
    /// the two.
    /// </summary>
    private readonly Dictionary<(TileSpeciality First, TileSpeciality Second), float> _specToProgressMap = [];

    private IMatch3BoostProgressProvider _progressProvider = null!;
    private IGridController _gridController = null!;
    private IGameController _gameController = null!;
    private ITileRevealer _tileRevealer = null!;
    private ICoroutineExecutor _routineExecutor = null!;
    private IEventDispatcher _eventDispatcher = null!;

    /// <summary>
    /// Raised after the new value is stored, and only if the meter rose; a setter message that
    /// lowers it stays silent.
    /// </summary>
    public event Action? OnProgressIncreasedEvent;

    /// <summary>
    /// Raised by ResetProgress, thus also by UseSuperBoost, but not by ResetOnRetry or
    /// InitializeByContext.
    /// </summary>
    public event Action? OnProgressResetEvent;

    /// <summary>Whether the meter is full and may be used.</summary>
    public bool AllowedToUse { get; private set; }

    /// <summary>The world position from which the last progress came.</summary>
    public Vector2 LastVec { get; private set; }

    /// <summary>The share of the meter that its animation fills in a second.</summary>
    public float FillSpeed { get; private set; }

    /// <summary>The charge of the super boost, from 0 to 1.</summary>
    public float CurrentProgress
    {
        // The value lives in the provider, so it can be read only after InitializeByContext. The
        // setter does not limit it; AddProgress does the capping at 1.
        get => _progressProvider.GetValue();
        private set => _progressProvider.SetValue(value);
    }

    /// <summary>
    /// Changes the permission alone: the meter, the input lock and the events are left as they are.
    /// </summary>
    public void SetAllowedToUse(bool isAllowed) => AllowedToUse = isAllowed;

    /// <summary>Credits all progress, also in bonus time and while the super boost is locked.</summary>
    public void TransitToDebugMode() => _debugMode = true;

    public void RegisterSuperBoostTile(int tileId) => _superBoostTiles.Add(tileId);

    public void UnRegisterSuperBoostTile(int tileId) => _superBoostTiles.Remove(tileId);

    public bool IsTileCreatedBySuperBoost(int tileId) => _superBoostTiles.Contains(tileId);

    /// <summary>Adds what a combination of two boosters is worth.</summary>
    public void AddProgress(
        TileSpeciality firstSpeciality,
        TileSpeciality secondSpeciality,
        Coords firstCoords,
        Coords secondCoords,
        bool isBonusTime)
    {
        // Debug mode overrides both conditions; otherwise bonus time or a locked super boost earns
        // nothing.
        if (!_debugMode && (isBonusTime || !_enabled))
            return;

        // The order of the swap does not matter: a row for (Bomb, Propeller) also serves
        // (Propeller, Bomb). If the table has both orders, the one that matches the arguments
        // wins. A pair without a row adds nothing.
        if (_specToProgressMap.TryGetValue((firstSpeciality, secondSpeciality), out float amount)
            || _specToProgressMap.TryGetValue((secondSpeciality, firstSpeciality), out amount))
            AddProgress(amount, GetWorldPosition(firstCoords, secondCoords));
    }

    public void AddProgress(float amount, Vector2 lastPosition)
    {
        float previous = CurrentProgress;
        // A full meter takes no more until it is reset, so the input is not locked and the ready
        // message not scheduled a second time.
        if (previous >= 1)
            return;

        // The sum may pass 1 for a moment; the check below brings it back. From 0.8, an amount of
        // 0.3 gives 1.1, which becomes 1.
        CurrentProgress = previous + amount;
        LastVec = lastPosition;

        if (CurrentProgress >= FullFrom)
        {
            CurrentProgress = 1;
            _gameController.LockInput(true);
            // Passes the part that was still missing before this call, not the amount: from 0.8 it
            // is 0.2, even if 0.3 was added.
            HandleProgressReachedMax(1 - previous);
        }

        // Comes after the full meter has been handled, so listeners already see AllowedToUse and
        // the capped value.
        if (previous < CurrentProgress)
            OnProgressIncreasedEvent?.Invoke();
    }

    /// <summary>Empties the meter and, unless the level is over, puts its booster on the board.</summary>
    public void UseSuperBoost(AutoBoostInstance booster, bool isEndGame)
    {
        // The meter is emptied before the booster is placed, so it is at 0 while the coroutine
        // runs. AllowedToUse is not checked here; that is up to the caller.
        ResetProgress();
        if (!isEndGame)
            _routineExecutor.StartCoroutine(Settle(booster));
    }

    public void ResetProgress()
    {
        // Both values are cleared before the event, so that its listeners read the empty state.
        AllowedToUse = false;
        CurrentProgress = 0;
        OnProgressResetEvent?.Invoke();
    }

    public void ResetOnRetry(ILevel level)
    {
        // Unlike ResetProgress this raises no event, and it also forgets the marked tiles and the
        // last position. Debug mode and the loaded tables stay.
        CurrentProgress = 0;
        AllowedToUse = false;
        LastVec = Vector2.Zero;
        _superBoostTiles.Clear();
    }

    private Vector2 GetWorldPosition(Coords first, Coords second)
    {
        // A coordinate outside the grid stands for a missing partner, and the other one is then
        // used alone. Two different cells give the point halfway: local positions (1, 2) and (2,
        // 2) give (1.5, 2).
        Vector2 position;
        if (first == Coords.OutOfGrid)
            position = _gridController.ToDisplacedLocalPosition(second);
        else if (first == second || second == Coords.OutOfGrid)
            position = _gridController.ToDisplacedLocalPosition(first);
        else
        {
            position = Vector2.Lerp(
                _gridController.ToDisplacedLocalPosition(first),
                _gridController.ToDisplacedLocalPosition(second),
                0.5f);
        }

        // The grid controller returns positions local to the grid, while LastVec is in world
        // space.
        Vector3 world = _gridController.Transform.ToWorld(new Vector3(position, 0));
        return new Vector2(world.X, world.Y);
    }

    private void HandleProgressReachedMax(float lastDelta)
    {
        // Allowed at once, not after the delay: a level that ends during the animation can still
        // spend the super boost.
        AllowedToUse = true;
        // Waits for the rest of the bar to fill: a missing 0.2 at a speed of 0.5 takes 0.4
        // seconds, so the message goes out after 1.05. A speed of 0, as when the settings were not
        // found, would divide by zero and leaves just the pause.
        float fillSeconds = FillSpeed > 0 ? lastDelta / FillSpeed : 0;
        Tweens.Delay(
            fillSeconds + ReadyPause,
            () => _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<SuperBoostReadyEvent>()));
    }

    private IEnumerator Settle(AutoBoostInstance booster)
    {
        // Without a grid there is nowhere to put the booster, but the coroutine still goes on to
        // unlock the input.
        if (_gameController.Grid is { } grid)
            yield return _tileRevealer.SettleExtraBoosters(grid, [booster], false, isSuperBoost: true, false);

        // Undoes the lock that AddProgress set when the meter became full. A game that ended while
        // the booster was being placed keeps its input locked.
        if (!_gameController.GameEnded)
            _gameController.LockInput(false);
    }

    /// <param name="changedConfigs">The tables that have changed; null for all.</param>
    public void SetupBoosterConfig(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        // Updates for other tables are ignored, which spares a parse; null, as passed on
        // initialization, loads everything.
        if (changedConfigs is not null && !changedConfigs.Overlaps(RequiredConfigs))
            return;

        if (config.Get<SuperBoostConfig>() is { } settings && settings.ContainsKey("default"))
            FillSpeed = 0.5f;
        else
            LogError("SuperBoostConfig config not found");

        // If the table is missing, the map keeps the entries of the last successful load.
        if (config.Get<SuperBoostProgressConfig>() is { } progress)
            ParseConfig(progress);
        else
            LogError("SuperBoostProgressConfig config not found");
    }

    private static void LogError(string text) => QzvDebug.LogError(LogCat.Match3, text);

    /// <summary>
    /// Fails for null and for unknown names. IsDefined is needed because Enum.TryParse takes any
    /// number that fits the type.
    /// </summary>
    private static bool TryParse(string? name, out TileSpeciality speciality) =>
        Enum.TryParse(name, out speciality) && Enum.IsDefined(speciality);

    private void ParseConfig(IDictionary<string, SuperBoostProgressConfig> rows)
    {
        // Emptied first, so that rows dropped from an updated table do not live on, and so that
        // TryAdd fails just for duplicates within this table.
        _specToProgressMap.Clear();
        if (rows.Count == 0)
            LogError("SuperBoostProgressConfig dict is empty");

        foreach ((string uid, SuperBoostProgressConfig row) in rows)
        {
            // A bad row is logged and skipped, and the others still load. Of two rows with the
            // same pair in the same order the first one read stays; the reversed pair is a key of
            // its own.
            if (!TryParse(row.FirstSpeciality, out TileSpeciality first)
                || !TryParse(row.SecondSpeciality, out TileSpeciality second)
                || !_specToProgressMap.TryAdd((first, second), row.ProgressAmount))
                LogError($"SuperBoostProgressConfig row '{uid}' names no tiles, or those of another row");
        }
    }

    /// <summary>
    /// False also when no system has been initialized.
    /// </summary>
    public static bool IsAllowedToUse() => s_instance.Value is { AllowedToUse: true };

    public void InitializeByContext(IContext context)
    {
        LastVec = Vector2.Zero;
        FillSpeed = 0;
        _debugMode = false;

        // Resolved before StopListening, which uses this field and may be called on this very
        // object if it is initialized again.
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        s_instance.Value?.StopListening();
        s_instance.Value = this;

        _progressProvider = context.Resolve<IMatch3BoostProgressProvider>();
        _gridController = context.Resolve<IGridController>();
        _gameController = context.Resolve<IGameController>();
        _tileRevealer = context.Resolve<ITileRevealer>();
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        _eventDispatcher.AddListener<SuperBoostProgressSetterEvent>(UpdateProgress);

        // Must follow the reset of FillSpeed above, which would otherwise wipe the loaded value.
        SetupBoosterConfig(context.Resolve<IConfig>(), changedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupBoosterConfig;
        Config.Config.OnConfigUpdated += SetupBoosterConfig;
        _enabled = !context.Resolve<ILockManager>().IsLocked(LockUid, LockItemType.Booster);
        // Needs _progressProvider, so it cannot move up to the other resets at the top.
        CurrentProgress = 0;
        AllowedToUse = false;
        _superBoostTiles.Clear();
    }

    public void ReleaseByContext(IContext context)
    {
        Config.Config.OnConfigUpdated -= SetupBoosterConfig;
        StopListening();
    }

    private void UpdateProgress(SuperBoostProgressSetterEvent message)
    {
        // Turns the wanted level into a difference. Once the super boost may be used, messages are
        // ignored, so they cannot lower a full meter.
        if (!AllowedToUse)
            AddProgress(message.Arg0 - CurrentProgress, Vector2.Zero);
    }

    private void StopListening() => _eventDispatcher.RemoveListener<SuperBoostProgressSetterEvent>(UpdateProgress);
}
