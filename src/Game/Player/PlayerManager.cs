/*
 * Gives the rest of the game one place to reach the account's player, and passes the work on:
 * saving to PlayerSaver, the evaluation of ended levels to PlayerSkill, login state to the account
 * manager. InitializeByContext must run first, since it creates both helpers, and Init then lets
 * the saver begin. The player is looked up in the account manager on each use and not kept here.
 * Without a player, the counts and modifiers read as 0 and changes to stars, skill or purchases do
 * nothing.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Rpc;
using Tilewind.Config;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Wallet;
using Tilewind.Player.Saving;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Player;

/// <summary>Holds the player of the account. <see cref="PlayerSaver"/> saves what has changed.</summary>
public sealed class PlayerManager : IPlayerManager, IWalletTransactionObserver, IContextInitializable
{
    public const string StarUid = "star";

    private PlayerSaver _saver = null!;
    private PlayerSkill _skill = null!;
    /// <summary>
    /// Nullable, unlike the other services, so that Player can be read before InitializeByContext
    /// and is then null.
    /// </summary>
    private IAccountManager? _accountManager;
    private IRpcComm _rpcComm = null!;
    private BrainCloudManager _brainCloudManager = null!;
    private TimeManager _timeManager = null!;
    private IConfig _config = null!;

    /// <summary>
    /// Looked up each time, so a new LocalPlayer is seen at once. Callers that keep the result may
    /// hold the player of an earlier login.
    /// </summary>
    public IPlayer? Player => _accountManager?.LocalPlayer;

    public IInventory? PlayerInventory => Player?.Inventory;

    public ILevel? CurrentLevel { get; private set; }

    public bool IgnoreVisualTransactions => false;

    /// <summary>
    /// Stars are an ordinary inventory item under StarUid, so there is no separate counter to keep
    /// in step.
    /// </summary>
    public int StarCount => PlayerInventory?.GetItemCount(StarUid) ?? 0;

    /// <summary>
    /// The flag lives in the saver, so it can't be read or set before InitializeByContext has
    /// created one.
    /// </summary>
    public bool DisableSave
    {
        get => _saver.IsDisabled;
        set => _saver.IsDisabled = value;
    }

    public void InitializeByContext(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _rpcComm = context.Resolve<IRpcComm>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _timeManager = context.Resolve<TimeManager>();
        _config = context.Resolve<IConfig>();
        // Needs _config, so it must stay below the line that resolves it.
        _skill = new PlayerSkill(_config);
        _saver = new PlayerSaver(context);
    }

    /// <summary>Starts saving the player.</summary>
    public void Init(IWalletManager? walletManager, ProtobufSerializer serializer) => _saver.Begin(walletManager, serializer);

    /// <summary>
    /// A wallet transaction asks for an unforced save, so the wallet's own code need not ask for
    /// one.
    /// </summary>
    public void TransactionMade(Transaction transaction) => MarkDirty(force: false);

    public void MarkDirty(bool force) => _saver.MarkDirty(force);

    public Task<(bool IsStored, PlayerSavedGame SavedGame)> TryToSave(bool force) => _saver.TryToSave(force);

    public Task<bool> SaveFrameAsync() => _saver.SaveFrameAsync();

    /// <summary>
    /// Hands over the given game as it is, without going through the saver. It needs
    /// InitializeByContext to have run.
    /// </summary>
    public Task SaveDataToRemote(PlayerSavedGame savedGame) => _accountManager!.LocalGameSaved(savedGame);

    /// <summary>Saves before the game may end at any moment.</summary>
    public void SendAppToBackground() => _saver.SaveNow();

    /// <summary>Calls back when the clock has been compared with the server's, or could not be.</summary>
    public void ResumeAppFromBackground(Action callback) => ResumeAsync(callback).Forget();

    /// <summary>
    /// The forced save is cancelled before the logout starts, since RestartAsync runs at once up to
    /// its first await and logs out on the way.
    /// </summary>
    public void RestartApp()
    {
        _saver.CancelForcedSave();
        RestartAsync().Forget();
    }

    public void SetCurrentLevel(ILevel? level) => CurrentLevel = level;

    /// <summary>
    /// Without an inventory the stars are dropped, not kept for later. The same goes for SpendStar.
    /// </summary>
    public void AddStar(int amount) => PlayerInventory?.AddItem(StarUid, amount);

    public void SpendStar(int amount) => PlayerInventory?.SpendItem(StarUid, amount);

    public void IncSessionsNumber()
    {
        // Skips the count if there is no player or the record has no statistics.
        if (Player?.PlayerDO.Stats is { } stats)
            stats.SessionsNumber++;
    }

    public int GetSessionNumber() => Player?.GetNumberOfSessions() ?? 0;

    public float GetOnAimToWinSkillModifier() => Player?.PlayerDO.OnAimToWinSkillModifier ?? 0;

    public float GetOnAimToLoseSkillModifier() => Player?.PlayerDO.OnAimToLoseSkillModifier ?? 0;

    /// <summary>
    /// The assignment happens only if there is a player. Otherwise the value is lost and the getter
    /// still gives 0.
    /// </summary>
    public void SetOnAimToWinSkillModifier(float value) => Player?.PlayerDO.OnAimToWinSkillModifier = value;

    public void SetOnAimToLoseSkillModifier(float value) => Player?.PlayerDO.OnAimToLoseSkillModifier = value;

    public void OnLevelEnded(ILevel level, LevelOutcome outcome, int movesLeft, int plus5MovesUsed, AssistParams assistParams)
    {
        // The player is passed along with each call, so PlayerSkill holds none that could go stale
        // after a new login.
        if (Player is { } player)
            _skill.OnLevelEnded(player, level, outcome, movesLeft, plus5MovesUsed, assistParams);
    }

    public void RecordIap(IAPStoreMarketItemConfig item, string? transactionId = null)
    {
        if (Player is not { } player)
            return;

        // The transaction id goes into the purchase history, where HasIAPTransaction can find it
        // again. A purchase recorded without an id can't be found that way.
        player.AddIAPRecord(item.Uid, item.PriceUsd, _timeManager.CurrentTimeStamp(), transactionId);
        SystemConfig system = _config.TryGetDefaultFromDictionary<SystemConfig>();
        // If the config is missing, the purchase stays recorded and only the assisted levels are
        // left unchanged.
        if (!system.IsNull())
            player.SetAssistAfterIap(system);
    }

    private async Task ResumeAsync(Action callback)
    {
        await RpcCommands.SendAsync<ResumeCommand>("");

        // The Apple and Google ids are identity tokens, so analytics gets empty texts in their place.
        Profile profile = _accountManager!.Profile;
        // Names and ids that the profile lacks are sent as empty texts, not as null.
        Analytics.LogEvent(new ResumeEvent(
            _accountManager.GetAuthSources(),
            profile.FacebookId ?? "",
            profile.FacebookName ?? "",
            appleId: "",
            profile.AppleGivenName ?? "",
            googleId: "",
            profile.GoogleDisplayName ?? ""));
        // The callback is given for both outcomes, so the caller goes on even if the clock could
        // not be compared.
        _brainCloudManager.SyncTimeManager(callback, callback);
    }

    private async Task RestartAsync()
    {
        // Read before Logout, so that the command sent afterwards names the session being ended,
        // whatever Logout does to it.
        string? sessionId = _rpcComm.GetSessionId();
        _accountManager!.Logout();
        await RpcCommands.SendAsync<LogoutCommand>([sessionId]);
        // Comes after the logout command has been awaited, so until then the saver keeps its
        // state.
        _saver.Reset();
    }
}
