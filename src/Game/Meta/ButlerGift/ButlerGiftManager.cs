/*
 * Turns consecutive wins into a step of gifts, read from configuration rows whose ids are the step
 * numbers. InitializeByContext resolves the services, reads the rows and subscribes to config
 * updates and level events; it has to run before the streak members are used. At level start the
 * streaks are copied from the player to memory and the gifts equipped, and the first move zeroes
 * the saved copy. The level's outcome then writes a new streak from the copy in memory, or clears
 * both.
 */
using System.Globalization;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Levels.Play;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.ButlerGift;

/// <summary>Counts levels won in a row, and equips the gifts of the step that the player has reached.</summary>
public sealed class ButlerGiftManager : IButlerGiftManager, IContextInitializable, IContextReleasable
{
    public const string ButlerSubText = "_butler";
    public const string LockButlerGiftUid = "butlergift";

    private static readonly HashSet<Type> s_requiredConfigs = [typeof(ButlerGiftConfig)];

    private IDictionary<string, ButlerGiftConfig> _cachedButlerConfig = new Dictionary<string, ButlerGiftConfig>();
    private IPlayerManager _playerManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private ILockManager _lockManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IScreensBuilder _screensBuilder = null!;

    /// <summary>
    /// These two hold the streaks while the save says 0, between the first move and the end of the
    /// level.
    /// </summary>
    private int _cachedCurrentStreak;
    private int _cachedButlerWinStreak;
    private int _movesValue;
    private bool _movesAvailable;
    /// <summary>
    /// Set at level start and kept until the next one, so a level that began locked neither raises
    /// nor resets the streak, even if the gifts unlock meanwhile.
    /// </summary>
    private bool _startedLocked;

    /// <summary>
    /// A saved streak of 1 or more is capped at MaxStreak: 5 saved with 3 steps gives 3. With 0
    /// saved, or no player, the remembered value is returned, which keeps the step readable after
    /// the first move has zeroed the save.
    /// </summary>
    public int CurrentStreak =>
        _playerManager.Player is { ButlerStreak: >= 1 } player ? Math.Min(player.ButlerStreak, MaxStreak) : _cachedCurrentStreak;

    public int ButlerWinStreak => _playerManager.Player?.ButlerWinStreak ?? 0;

    public int InitialStreak { get; private set; }

    public IEnumerable<LevelStake> Stakes =>
        !_startedLocked && CurrentStreak >= 1 ? [new LevelStake(LevelStakeKind.DeduriPerks, CurrentStreak)] : [];

    public bool ShowGlobeIntro => true;

    public int MaxStreak { get; private set; }

    public IReadOnlyList<string>? CurrentButlerGifts
    {
        // Returns the booster ids without their amounts. The row is looked up anew, so the extra
        // moves are listed too, although OnLevelStarted takes them out of its own result.
        get
        {
            if (TryGetGifts(out Dictionary<string, int> gifts))
                return [.. gifts.Keys];

            QzvDebug.LogError(LogCat.General, "Deduri's Perks gift is NULL");
            return null;
        }
    }

    public void InitializeByContext(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _lockManager = context.Resolve<ILockManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _screensBuilder = context.Resolve<IScreensBuilder>();
        SetupButlerStreakConfig(context.Resolve<IConfig>(), updatedConfigs: null);
        // Unsubscribing first keeps a repeated initialisation from adding the handlers twice. It
        // uses the event dispatcher, which must therefore be resolved by now.
        Unsubscribe();
        Config.Config.OnConfigUpdated += SetupButlerStreakConfig;
        _eventDispatcher.AddListener<LevelStarted>(OnLevelStarted);
        _eventDispatcher.AddListener<TileRevealFinishedEvent>(OnTileRevealFinished);
    }

    public void ReleaseByContext(IContext context) => Unsubscribe();

    /// <summary>Whether the gifts are unlocked and at least one streak step is configured.</summary>
    public bool IsUnlockedAndAvailable() => MaxStreak > 0 && (IsEndOfContent() || IsUnlocked());

    public bool IsButlerGift(string? boosterId)
    {
        // The marker may stand anywhere in the id, and case matters: "x_butler" matches,
        // "x_Butler" does not.
        if (!string.IsNullOrEmpty(boosterId))
            return boosterId.Contains(ButlerSubText, StringComparison.Ordinal);

        QzvDebug.LogError(LogCat.Match3, $"Invalid booster id to check in {nameof(ButlerGiftManager)}");
        return false;
    }

    public void ShowInfoModal(ShowMode showMode) => _modalsBuilder.ShowInfo(new ButlerGiftIntroModel(), showMode);

    /// <summary>
    /// On the side map with the end-of-content event active, the gifts are available without asking
    /// the lock manager.
    /// </summary>
    private bool IsEndOfContent() =>
        _screensBuilder.CurrentScreenType == ScreenType.SideMapScreen && _gameEventManager.IsEndOfContentActive();

    /// <summary>
    /// A lock without configuration counts as locked, so a missing entry keeps the gifts off.
    /// </summary>
    private bool IsUnlocked() =>
        !_lockManager.IsLocked(LockButlerGiftUid, LockItemType.Other, out bool isExistConfig) && isExistConfig;

    private void Unsubscribe()
    {
        Config.Config.OnConfigUpdated -= SetupButlerStreakConfig;
        _eventDispatcher.Unsubscribe(this);
    }

    /// <summary>Reads the streak rows, which are numbered from "1" and end at the first gap.</summary>
    private void SetupButlerStreakConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // A null set of updates, as at initialisation, passes the first test and reads the rows.
        // If an update does not concern them, or no table is found, the previous rows and
        // MaxStreak stay in use.
        if (updatedConfigs?.Overlaps(s_requiredConfigs) == false || config.Get<ButlerGiftConfig>() is not { } rows)
            return;

        _cachedButlerConfig = rows;
        MaxStreak = 0;
        // Rows "1", "2" and "4" give 2. Without a row "1" the result is 0, which makes
        // IsUnlockedAndAvailable false.
        while (rows.ContainsKey(ToUid(MaxStreak + 1)))
            MaxStreak++;
    }

    private bool TryGetGifts(out Dictionary<string, int> gifts)
    {
        bool isFound = _cachedButlerConfig.TryGetValue(ToUid(CurrentStreak), out ButlerGiftConfig row);
        gifts = isFound ? FlatBufferHelper.ToDict(row.Gifts, row.GiftsLength) : [];
        return isFound;
    }

    private static string ToUid(int streak) => streak.ToString(CultureInfo.InvariantCulture);

    public void ProcessOnFirstMove()
    {
        if (_startedLocked)
            return;

        RememberStreaks();
        SaveStreaks(streak: 0, winStreak: 0);
    }

    void ILevelCompanion.ProcessOnLevelWin() => IncrementStreak();

    void ILevelCompanion.ProcessOnLevelLose() => ResetStreak();

    /// <summary>
    /// Leaving a level costs the streak just as losing does, whether or not a move was made.
    /// </summary>
    void ILevelCompanion.ProcessOnExit() => ResetStreak();

    public void IncrementStreak()
    {
        if (_startedLocked || _playerManager.Player is not { } player)
            return;

        // The count is not capped here. With 3 steps, a win at 3 saves 4, CurrentStreak still
        // reads 3, and the next level start remembers 3 again. The win streak is passed from
        // memory because the first move has zeroed the saved one.
        _cachedCurrentStreak++;
        player.ButlerStreak = _cachedCurrentStreak;
        player.IncrementCurrentButlerWinStreak(_cachedButlerWinStreak);
        _playerManager.MarkDirty(force: false);
    }

    public void ResetStreak()
    {
        if (_startedLocked)
            return;

        // The remembered step must be cleared as well, since CurrentStreak falls back to it when
        // the save holds 0.
        _cachedCurrentStreak = 0;
        _cachedButlerWinStreak = 0;
        SaveStreaks(streak: 0, winStreak: 0);
    }

    public void ProcessOnShuffleFailed()
    {
        // Undoes the zeroing of the first move, so a board that cannot be shuffled does not cost
        // the player the streak.
        if (!_startedLocked)
            SaveStreaks(_cachedCurrentStreak, _cachedButlerWinStreak);
    }

    private void RememberStreaks()
    {
        _cachedCurrentStreak = CurrentStreak;
        _cachedButlerWinStreak = ButlerWinStreak;
    }

    private void SaveStreaks(int streak, int winStreak)
    {
        if (_playerManager.Player is not { } player)
            return;

        player.ButlerStreak = streak;
        player.ButlerWinStreak = winStreak;
        _playerManager.MarkDirty(force: false);
    }

    private void OnLevelStarted(LevelStarted message)
    {
        InitialStreak = CurrentStreak;
        RememberStreaks();
        _movesAvailable = false;
        _startedLocked = !IsUnlockedAndAvailable();
        if (_startedLocked || CurrentStreak < 1 || !TryGetGifts(out Dictionary<string, int> gifts))
            return;

        _movesAvailable = gifts.Remove(InventoryBoosters.ExtraMovesButler, out _movesValue);
        foreach (string booster in gifts.Keys)
            _playerManager.PlayerInventory?.EquipInfiniteAutoBooster(booster);
    }

    private void OnTileRevealFinished(TileRevealFinishedEvent message)
    {
        if (!_movesAvailable)
            return;

        // Cleared before the event is sent, so that further reveals in the same level add no more
        // moves.
        _movesAvailable = false;
        MoreMovesAddedEvent moves = _eventDispatcher.GetMessage<MoreMovesAddedEvent>();
        moves.Set(_movesValue, "", default, false);
        _eventDispatcher.TriggerEvent(moves);
    }
}
