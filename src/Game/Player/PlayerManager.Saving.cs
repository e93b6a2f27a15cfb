/*
 * Writes the player's record to local storage, either after a short delay or at once. MarkDirty
 * and TryToSave take the delayed path, where calls that come close together share one write, while
 * SaveSync blocks until the write is done. Both paths check CanSave, then run PrepareForSaving and
 * Serialize in that order, because the first changes the record that the second turns into bytes.
 * They share _pendingSave: a save that clears it makes another one that is still waiting give up.
 * After a stored save, MarkDirtyAsync leaves the result in the fields that the upload reads.
 */
using Tilewind.App.Logging;
using Tilewind.Core;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

public sealed partial class PlayerManager
{
    private const int SaveDelayInMilliseconds = 100;
    private const int RetryDelayInMilliseconds = 500;
    private const double MillisecondsPerSecond = 1000;

    /// <summary>
    /// True while an unforced save waits or is being prepared. It is cleared before the bytes are
    /// stored, so a change made during the write can ask for a new save.
    /// </summary>
    private bool _pendingSave;

    public bool DisableSave { get; set; }

    /// <summary>
    /// A missing account manager also forbids saving, since null == false is false. Where this
    /// holds, Player and _accountManager are not null, which PrepareForSaving and Serialize rely
    /// on.
    /// </summary>
    private bool CanSave => !ResetPlayer.IsPlayerResetInThisSession
        && _initialized
        && !DisableSave
        && Player is not null
        && _accountManager?.RemoteProgressSelected == false;

    public void MarkDirty(bool force) => MarkDirtyAsync(force).Forget();

    public async Task<(bool IsStored, PlayerSavedGame SavedGame)> TryToSave(bool force)
    {
        // An unforced call during the wait returns IsStored false and loses nothing: the waiting
        // save reads the record only after its delay, so it includes the newer change.
        if (!CanSave || (!force && _pendingSave))
            return default;

        if (!force)
        {
            _pendingSave = true;
            // Frames.Delay takes seconds: 100 / 1000 gives 0.1. The divisor is a double, as an
            // integer division would give 0.
            await Frames.Delay(SaveDelayInMilliseconds / MillisecondsPerSecond);

            // A save in one go may have come first, and the player may be gone.
            if (!_pendingSave || !CanSave)
                return default;
        }

        PrepareForSaving();
        PlayerSavedGame savedGame = Serialize();
        if (savedGame.Bytes is null)
        {
            await Frames.Delay(RetryDelayInMilliseconds / MillisecondsPerSecond);
            if (!_pendingSave || !CanSave)
                return default;

            // Reads the record afresh, but the wallet and SaveTime in it are still those from
            // PrepareForSaving before the first try.
            savedGame = Serialize();
        }

        // Cleared even if both tries gave null, as otherwise later unforced saves would be turned
        // away as duplicates.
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
        // A delayed save that still waits now returns without storing, because this one already
        // holds its changes.
        _pendingSave = false;
        _assetBundleManager.SerializeBackgroundDownloadList();
        if (savedGame.Bytes is null)
            return;

        if (!LocalGameSave.TryStoreSync(savedGame.Bytes))
        {
            // The save that still runs is older than this one.
            MarkDirty(force: true);
            return;
        }

        // Not awaited, so the event below is triggered once the call hands back its task, not when
        // that task completes.
        _accountManager!.LocalGameSaved(savedGame).Forget();
        _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<OnSyncSavedEvent>());
    }

    private async Task MarkDirtyAsync(bool force)
    {
        (bool isStored, PlayerSavedGame savedGame) = await TryToSave(force);
        if (!isStored)
            return;

        // Only a stored save gets here. The new change time restarts the quiet period that
        // UploadWhenDue waits for.
        _lastSavedGame = savedGame;
        _isDirty = true;
        _lastChangeTime = GameLoop.Current.Clock.GetUtcNow();
    }

    /// <summary>
    /// Must run before Serialize, or the bytes would hold an old wallet and time. Without a wallet
    /// manager the save goes on with the wallet as it last stood in the record.
    /// </summary>
    private void PrepareForSaving()
    {
        if (_walletManager is null)
            QzvDebug.LogError(LogCat.General, "Couldn't save wallet, IWalletBalance is null");

        _walletManager?.Balance.SaveWallet();
        Player!.PlayerDO.SaveTime = Util.UnixUtcTimestamp();
        _accountManager!.ValidatePlayerState(Player);
    }

    /// <summary>On the main thread, so that nothing changes the record meanwhile. Only the bytes go to a worker.</summary>
    private PlayerSavedGame Serialize()
    {
        byte[]? bytes = _serializer.SerializeToBytes<PBPlayer, GameSerializer>(Player!.PlayerDO);
        bool couldGetProgress = _accountManager!.TryGetPlayerProgress(Player, out PlayerProgress progress);
        return new PlayerSavedGame(bytes, couldGetProgress, progress);
    }
}
