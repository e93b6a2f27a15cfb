using FBConfig;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Core;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Meta.Wallet;
using Tilewind.Player.Saving;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Player;

/// <summary>Holds the player of the account, and saves what has changed.</summary>
public sealed class PlayerManager : IPlayerManager, IWalletTransactionObserver, IContextInitializable
{
    public const string StarUid = "star";


    private const int SaveDelayInMilliseconds = 100;
    private const int RetryDelayInMilliseconds = 500;
    private const double MillisecondsPerSecond = 1000;

    /// <summary>A win with fewer moves left than these was a near one.</summary>
    private const int MovesOfClearWin = 4;

    private const int FallBackDebounceDelay = 15;
    private const int FallBackMaxDelay = 30;

    private static readonly HashSet<Type> s_requiredConfigs = [typeof(SystemConfig)];

    private bool _initialized;
    private IWalletManager? _walletManager;
    private ProtobufSerializer _serializer = null!;
    private IAccountManager? _accountManager;
    private IRpcComm _rpcComm = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IBundleManager _assetBundleManager = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private TimeManager _timeManager = null!;
    private IConfig _config = null!;

    private bool _pendingSave;

    /// <summary>A forced save begins when this frame ends.</summary>
    private bool _isForcedSaveDue;

    private int _debounceDelay = FallBackDebounceDelay;
    private int _maxDelay = FallBackMaxDelay;
    private DateTimeOffset _lastChangeTime = DateTimeOffset.MinValue;
    private DateTimeOffset _lastServerSaveTime = DateTimeOffset.MinValue;
    private bool _isDirty;
    private bool _isSaving;
    private PlayerSavedGame _lastSavedGame;

    /// <summary>
    /// Counts the calls of <see cref="DropWaitingUpload"/>, so that a store that was running then is not uploaded either.
    /// </summary>
    private int _dropCount;

    public IPlayer? Player => _accountManager?.LocalPlayer;

    public IInventory? PlayerInventory => Player?.Inventory;

    public ILevel? CurrentLevel { get; private set; }

    public bool IgnoreVisualTransactions => false;

    public int StarCount => PlayerInventory?.GetItemCount(StarUid) ?? 0;

    public bool DisableSave { get; set; }

    private bool CanSave => !ResetPlayer.IsPlayerResetInThisSession
        && _initialized
        && !DisableSave
        && Player is not null
        && _accountManager?.RemoteProgressSelected == false;

    public void InitializeByContext(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _accountManager.ProfileUpdated += _ => DropWaitingUpload();
        _rpcComm = context.Resolve<IRpcComm>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _assetBundleManager = context.Resolve<IBundleManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _timeManager = context.Resolve<TimeManager>();
        _config = context.Resolve<IConfig>();
        SetupConfigs(_config, changedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupConfigs;
        Config.Config.OnConfigUpdated += SetupConfigs;
        IUpdateDispatcher updates = context.Resolve<IUpdateDispatcher>();
        updates.OnUpdate -= UploadWhenDue;
        updates.OnUpdate += UploadWhenDue;
    }

    /// <summary>Starts saving the player.</summary>
    public void Init(IWalletManager? walletManager, ProtobufSerializer serializer)
    {
        _walletManager = walletManager;
        _serializer = serializer;
        _initialized = true;
    }

    public void TransactionMade(Transaction transaction) => MarkDirty(force: false);

    public void SetCurrentLevel(ILevel? level) => CurrentLevel = level;

    public void AddStar(int amount) => PlayerInventory?.AddItem(StarUid, amount);

    public void SpendStar(int amount) => PlayerInventory?.SpendItem(StarUid, amount);

    public void IncSessionsNumber()
    {
        if (Player?.PlayerDO.Stats is { } stats)
            stats.SessionsNumber++;
    }

    public int GetSessionNumber() => Player?.GetNumberOfSessions() ?? 0;

    /// <summary>Calls back when the clock has been compared with the server's, or could not be.</summary>
    public void ResumeAppFromBackground(Action callback) => ResumeAsync(callback).Forget();

    public void RestartApp()
    {
        // The game was saved just before, or was reset and must not be saved.
        _isForcedSaveDue = false;
        RestartAsync().Forget();
    }

    private async Task ResumeAsync(Action callback)
    {
        await RpcCommands.SendAsync<ResumeCommand>("");

        // The Apple and Google ids are identity tokens, so analytics gets empty texts in their place.
        Profile profile = _accountManager!.Profile;
        Analytics.LogEvent(new ResumeEvent(
            _accountManager.GetAuthSources(),
            profile.FacebookId ?? "",
            profile.FacebookName ?? "",
            appleId: "",
            profile.AppleGivenName ?? "",
            googleId: "",
            profile.GoogleDisplayName ?? ""));
        _brainCloudManager.SyncTimeManager(callback, callback);
    }

    private async Task RestartAsync()
    {
        string? sessionId = _rpcComm.GetSessionId();
        _accountManager!.Logout();
        await RpcCommands.SendAsync<LogoutCommand>([sessionId]);
        Reset();
    }

    private void Reset()
    {
        _lastSavedGame = default;
        _lastChangeTime = DateTimeOffset.MinValue;
        _lastServerSaveTime = DateTimeOffset.MinValue;
        _isDirty = false;
        _isSaving = false;
    }

    /// <remarks>
    /// A forced save waits for the end of the frame. Many are asked for in the midst of a change, such as a new league whose
    /// prize is paid next, and a save of one half would lose the other half when the program ends.
    /// </remarks>
    public void MarkDirty(bool force)
    {
        if (!force)
        {
            MarkDirtyAsync(force: false).Forget();
            return;
        }

        if (_isForcedSaveDue || !CanSave)
            return;

        _isForcedSaveDue = true;
        GameLoop.Current.PostToEndOfFrame(SaveIfDue);
    }

    public async Task<(bool IsStored, PlayerSavedGame SavedGame)> TryToSave(bool force)
    {
        if (!CanSave || (!force && _pendingSave))
            return default;

        if (!force)
        {
            _pendingSave = true;
            await Frames.Delay(SaveDelayInMilliseconds / MillisecondsPerSecond);

            // A synchronous save may have come first, and the player may be gone.
            if (!IsSaveStillDue())
                return default;
        }

        PrepareForSaving();
        PlayerSavedGame savedGame = Serialize();
        if (savedGame.Bytes is null)
        {
            await Frames.Delay(RetryDelayInMilliseconds / MillisecondsPerSecond);
            if (!IsSaveStillDue())
                return default;

            savedGame = Serialize();
        }

        _pendingSave = false;
        if (savedGame.Bytes is not null)
            return (await LocalGameSave.TryStoreAsync(savedGame.Bytes), savedGame);

        QzvDebug.LogError(LogCat.General, "Sync: Failed to save game: serialized game state is null.");
        return default;
    }

    /// <summary>Saves before the game may end at any moment.</summary>
    public void SendAppToBackground()
    {
        SaveSync();
        ForceSave();
    }

    private void SaveSync()
    {
        if (!CanSave)
            return;

        PrepareForSaving();
        PlayerSavedGame savedGame = Serialize();
        _pendingSave = false;
        _assetBundleManager.SerializeBackgroundDownloadList();
        if (savedGame.Bytes is null)
            return;

        // A game that the disk refuses still goes to the server.
        LocalGameSave.TryStoreSync(savedGame.Bytes);
        DropWaitingUpload();
        _accountManager!.LocalGameSaved(savedGame).Forget();
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<OnSyncSavedEvent>());
    }

    private void SaveIfDue()
    {
        if (!_isForcedSaveDue)
            return;

        _isForcedSaveDue = false;
        MarkDirtyAsync(force: true).Forget();
    }

    private async Task MarkDirtyAsync(bool force)
    {
        int dropCount = _dropCount;
        (bool isStored, PlayerSavedGame savedGame) = await TryToSave(force);
        if (!isStored || dropCount != _dropCount)
            return;

        _lastSavedGame = savedGame;
        _isDirty = true;
        _lastChangeTime = GameLoop.Current.Clock.GetUtcNow();
    }

    /// <summary>A pending save that has become impossible is given up, so that it does not hold back later ones.</summary>
    private bool IsSaveStillDue() => _pendingSave &= CanSave;

    private void PrepareForSaving()
    {
        if (_walletManager is null)
            QzvDebug.LogError(LogCat.General, "Couldn't save wallet, IWalletBalance is null");

        _walletManager?.Balance.SaveWallet();
        Player!.PlayerDO.SaveTime = Util.UnixUtcTimestamp();
        _accountManager!.ValidatePlayerState(Player);
    }

    /// <summary>
    /// Serialises the player on the main thread, so that it cannot change meanwhile. Only the bytes go to a worker.
    /// </summary>
    private PlayerSavedGame Serialize()
    {
        byte[]? bytes = _serializer.SerializeToBytes<PBPlayer, GameSerializer>(Player!.PlayerDO);
        bool couldGetProgress = _accountManager!.TryGetPlayerProgress(Player, out PlayerProgress progress);
        return new PlayerSavedGame(bytes, couldGetProgress, progress);
    }

    public float GetOnAimToWinSkillModifier() => Player?.PlayerDO.OnAimToWinSkillModifier ?? 0;

    public float GetOnAimToLoseSkillModifier() => Player?.PlayerDO.OnAimToLoseSkillModifier ?? 0;

    public void SetOnAimToWinSkillModifier(float value)
    {
        if (Player is { } player)
            player.PlayerDO.OnAimToWinSkillModifier = value;
    }

    public void SetOnAimToLoseSkillModifier(float value)
    {
        if (Player is { } player)
            player.PlayerDO.OnAimToLoseSkillModifier = value;
    }

    public void OnLevelEnded(ILevel level, LevelOutcome outcome, int movesLeft, int plus5MovesUsed, AssistParams assistParams)
    {
        if (Player is not { } player || outcome is LevelOutcome.ExitWithoutPlaying or LevelOutcome.ShuffleFailed)
            return;

        if (AssistParams.UsingAssistAfterIap)
            player.DecreaseAssistAfterIap();

        PlayerSkillConfig config = _config.TryGetDefaultFromDictionary<PlayerSkillConfig>();
        if (config.IsNull() || level.TargetWinRate >= config.WinRateThreshold)
            return;

        PBLevelOutcomeStreaks streaks = player.PlayerDO.LevelOutcomeStreaks ??= new PBLevelOutcomeStreaks();
        bool isGoalNear = assistParams.WinValue >= config.WinValueForNearLoss;
        EvaluatePlayerSkill(streaks, outcome == LevelOutcome.Win, movesLeft, plus5MovesUsed, isGoalNear);
        CalculatePlayerSkill(streaks, config);
    }

    public void RecordIap(IAPStoreMarketItemConfig item, string? transactionId = null)
    {
        if (Player is not { } player)
            return;

        player.AddIAPRecord(item.Uid, item.PriceUsd, _timeManager.CurrentTimeStamp(), transactionId);
        SystemConfig system = _config.TryGetDefaultFromDictionary<SystemConfig>();
        if (!system.IsNull())
            player.SetAssistAfterIap(system);
    }

    private static void EvaluatePlayerSkill(
        PBLevelOutcomeStreaks streaks, bool isWon, int movesLeft, int purchases, bool isGoalNear)
    {
        if (AssistParams.OriginalAimAtWinningLevel)
            CountWhenAimingToWin(streaks, isWon && purchases == 0, movesLeft);
        else
            CountWhenAimingToLose(streaks, isWon, purchases, isGoalNear);
    }

    private static void CountWhenAimingToWin(PBLevelOutcomeStreaks streaks, bool isWonByPlay, int movesLeft)
    {
        if (!isWonByPlay)
        {
            streaks.LoseWhenAimingToWin++;
            return;
        }

        streaks.LoseWhenAimingToWin = 0;
        streaks.NotNearWin = movesLeft < MovesOfClearWin ? 0 : streaks.NotNearWin + 1;
    }

    private static void CountWhenAimingToLose(PBLevelOutcomeStreaks streaks, bool isWon, int purchases, bool isGoalNear)
    {
        if (isWon && purchases == 0)
        {
            streaks.WinWhenAimingToLose++;
            return;
        }

        bool isNearLoss = isWon ? purchases == 1 : purchases == 0 && isGoalNear;
        streaks.WinWhenAimingToLose = 0;
        streaks.NotNearLoss = isNearLoss ? 0 : streaks.NotNearLoss + 1;
    }

    private void CalculatePlayerSkill(PBLevelOutcomeStreaks streaks, PlayerSkillConfig config)
    {
        (float lowestWin, float highestWin) = GetBounds(config.WinSkillModifierCap, config.WinSkillModifierCapLength);
        (float lowestLose, float highestLose) = GetBounds(config.LoseSkillModifierCap, config.LoseSkillModifierCapLength);
        float win = GetOnAimToWinSkillModifier();
        float lose = GetOnAimToLoseSkillModifier();

        if (streaks.NotNearWin >= config.NotNearWinThreshold)
            (win, streaks.NotNearWin) = (Math.Min(highestWin, win + config.WinSkillStep), 0);

        if (streaks.NotNearLoss >= config.NotNearLossThreshold)
            (lose, streaks.NotNearLoss) = (Math.Max(lowestLose, lose - config.LoseSkillStep), 0);

        if (streaks.WinWhenAimingToLose >= config.WinWhenAimToLoseThreshold)
            (lose, streaks.WinWhenAimingToLose) = (Math.Min(highestLose, lose + config.LoseSkillStep), 0);

        if (streaks.LoseWhenAimingToWin >= config.LoseWhenAimToWinThreshold)
            (win, streaks.LoseWhenAimingToWin) = (Math.Max(lowestWin, win - config.WinSkillStep), 0);

        SetOnAimToWinSkillModifier(win);
        SetOnAimToLoseSkillModifier(lose);
    }

    /// <summary>Both bounds are 0 unless the cap has exactly two values.</summary>
    private static (float Lowest, float Highest) GetBounds(Func<int, float> cap, int length) =>
        length == 2 ? (cap(0), cap(1)) : (0, 0);

    public Task SaveDataToRemote(PlayerSavedGame savedGame) => _accountManager!.LocalGameSaved(savedGame);

    private void SetupConfigs(IConfig config, IReadOnlySet<Type>? changedConfigs)
    {
        if (changedConfigs?.Overlaps(s_requiredConfigs) == false)
            return;

        SystemConfig system = config.TryGetDefaultFromDictionary<SystemConfig>();
        if (system.IsNull() || system.SaveGameProgressConfig is not { } delays)
            return;

        if (delays.DebounceDelay != 0)
            _debounceDelay = delays.DebounceDelay;

        if (delays.MaxDelay != 0)
            _maxDelay = delays.MaxDelay;
    }

    private void UploadWhenDue()
    {
        if (!_isDirty)
            return;

        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        if ((now - _lastChangeTime).TotalSeconds >= _debounceDelay || (now - _lastServerSaveTime).TotalSeconds >= _maxDelay)
            ExecuteServerSave().Forget();
    }

    /// <summary>Forgets the record that waits for its upload, because a newer one or a server copy has overtaken it.</summary>
    private void DropWaitingUpload()
    {
        _dropCount++;
        _isDirty = false;
        _lastSavedGame = default;
    }

    private void ForceSave()
    {
        if (_isDirty)
            ExecuteServerSave().Forget();
    }

    private async Task ExecuteServerSave()
    {
        if (_isSaving)
            return;

        _isSaving = true;
        try
        {
            await SaveDataToRemote(_lastSavedGame);
            _lastServerSaveTime = GameLoop.Current.Clock.GetUtcNow();
            _isDirty = false;
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.General, $"Error during scheduled server save: {failure.Message}");
        }
        finally
        {
            _isSaving = false;
        }
    }
}
