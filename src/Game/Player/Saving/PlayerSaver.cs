using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Content.Bundles;
using Tilewind.Core;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Wallet;

namespace Tilewind.Player.Saving;

/// <summary>Saves the player on the disk, and hands what was stored to <see cref="SavedGameUpload"/>.</summary>
/// <remarks>
/// It saves soon after <see cref="MarkDirty"/>. Every few seconds it also compares the player with the last save, because small
/// changes, such as that an introduction was seen, come from everywhere and are not marked.
/// </remarks>
internal sealed class PlayerSaver
{
    private const int SaveDelayInMilliseconds = 100;
    private const int RetryDelayInMilliseconds = 500;
    private const double MillisecondsPerSecond = 1000;
    private const double SecondsBetweenComparisons = 5;

    private readonly IAccountManager _accountManager;
    private readonly IEventDispatcher _eventDispatcher;
    private readonly IBundleManager _assetBundleManager;
    private readonly SavedGameUpload _upload;

    /// <summary>Null until saving begins.</summary>
    private ProtobufSerializer? _serializer;

    private IWalletManager? _walletManager;
    private bool _pendingSave;

    /// <summary>The player as last saved; null before the first save of this run.</summary>
    private byte[]? _savedBytes;

    private double _nextComparison;

    /// <summary>The save that begins when this frame ends; null if none is due.</summary>
    private TaskCompletionSource<bool>? _frameSave;

    public PlayerSaver(IContext context)
    {
        _accountManager = context.Resolve<IAccountManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _assetBundleManager = context.Resolve<IBundleManager>();
        _upload = new SavedGameUpload(_accountManager);
        _accountManager.ProfileUpdated += _ => _upload.Drop();
        _upload.SetupConfigs(context.Resolve<IConfig>(), changedConfigs: null);
        Config.Config.OnConfigUpdated += _upload.SetupConfigs;
        var updates = context.Resolve<IUpdateDispatcher>();
        updates.OnUpdate += SaveUnmarkedChanges;
        updates.OnUpdate += _upload.UploadWhenDue;
    }

    /// <summary>Suppresses saving while true.</summary>
    public bool IsDisabled { get; set; }

    private bool CanSave => !ResetPlayer.IsPlayerResetInThisSession
        && _serializer is not null
        && !IsDisabled
        && _accountManager is { LocalPlayer: not null, RemoteProgressSelected: false };

    public void Begin(IWalletManager? walletManager, ProtobufSerializer serializer)
    {
        _walletManager = walletManager;
        _serializer = serializer;
        _nextComparison = FrameTime.UnscaledNow + SecondsBetweenComparisons;
    }

    public void MarkDirty(bool force) => (force ? SaveFrameAsync() : MarkDirtyAsync(force: false)).Forget();

    /// <remarks>
    /// It waits for the end of the frame. Many saves are asked for in the midst of a change, such as a new league whose prize is
    /// paid next, and a save of one half would lose the other half when the program ends.
    /// </remarks>
    public Task<bool> SaveFrameAsync()
    {
        if (_frameSave is null && CanSave)
        {
            _frameSave = new TaskCompletionSource<bool>();
            GameLoop.Current.PostToEndOfFrame(SaveIfDue);
        }

        return _frameSave?.Task ?? Task.FromResult(false);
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
    public void SaveNow()
    {
        SaveSync();
        _upload.ForceSave();
    }

    /// <summary>Gives up the forced save of this frame, because the game was just saved, or reset.</summary>
    public void CancelForcedSave()
    {
        _frameSave?.SetResult(false);
        _frameSave = null;
    }

    /// <summary>Forgets what waits for its upload.</summary>
    public void Reset() => _upload.Reset();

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
        _upload.Drop();
        _upload.Schedule(savedGame);
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<OnSyncSavedEvent>());
    }

    private void SaveUnmarkedChanges()
    {
        if (FrameTime.UnscaledNow < _nextComparison || _pendingSave || _frameSave is not null || !CanSave)
            return;

        // The record still has the time of the last save, so that alone makes no difference.
        _nextComparison = FrameTime.UnscaledNow + SecondsBetweenComparisons;
        if (_savedBytes is null || SerializePlayer()?.AsSpan().SequenceEqual(_savedBytes) == false)
            MarkDirty(force: false);
    }

    private void SaveIfDue()
    {
        if (_frameSave is not { } due)
            return;

        _frameSave = null;
        SaveAsync().Forget();

        async Task SaveAsync()
        {
            bool isStored = false;
            try
            {
                isStored = await MarkDirtyAsync(force: true);
            }
            finally
            {
                due.SetResult(isStored);
            }
        }
    }

    private async Task<bool> MarkDirtyAsync(bool force)
    {
        int dropCount = _upload.DropCount;
        (bool isStored, PlayerSavedGame savedGame) = await TryToSave(force);
        if (isStored && dropCount == _upload.DropCount)
            _upload.Schedule(savedGame);

        return isStored;
    }

    /// <summary>A pending save that has become impossible is given up, so that it does not hold back later ones.</summary>
    private bool IsSaveStillDue() => _pendingSave &= CanSave;

    private void PrepareForSaving()
    {
        if (_walletManager is null)
            QzvDebug.LogError(LogCat.General, "Couldn't save wallet, IWalletBalance is null");

        _walletManager?.Balance.SaveWallet();
        IPlayer player = _accountManager.LocalPlayer!;
        player.PlayerDO.SaveTime = Util.UnixUtcTimestamp();
        _accountManager.ValidatePlayerState(player);
    }

    /// <summary>
    /// Serialises the player on the main thread, so that it cannot change meanwhile. Only the bytes go to a worker.
    /// </summary>
    private PlayerSavedGame Serialize()
    {
        IPlayer player = _accountManager.LocalPlayer!;
        byte[]? bytes = _savedBytes = SerializePlayer();
        bool couldGetProgress = _accountManager.TryGetPlayerProgress(player, out PlayerProgress progress);
        return new PlayerSavedGame(bytes, couldGetProgress, progress);
    }

    private byte[]? SerializePlayer() =>
        _serializer!.SerializeToBytes<PBPlayer, GameSerializer>(_accountManager.LocalPlayer!.PlayerDO);
}
