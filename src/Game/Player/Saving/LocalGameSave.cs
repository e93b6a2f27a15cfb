using System.Security.Cryptography;
using System.Text;
using Engine.Storage;
using Tilewind.App.Constants;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Core;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.City;

namespace Tilewind.Player.Saving;

/// <summary>The saved game on this machine: a file, and its signature among the preferences.</summary>
/// <remarks>
/// The signature reaches the disk while the new game still has its temporary name. Whenever the program ends, one of the two
/// files has the stored signature: the old game before that moment, the new one after it. The game that a
/// store replaces is kept as a backup with its own signature, and is loaded if the newest one is missing or damaged.
/// </remarks>
public static class LocalGameSave
{
    public const string SaveHmacKey = "SaveHMAC";
    public const string BackupHmacKey = "SaveBackupHMAC";
    public const string SaveUserKey = "SaveUser";
    public const string RemoteSavingNotFinishedKey = "RemoteSavingInProgress";

    private const int ThreadsAllowedToAccessStore = 1;

    private const long FirstCoins = 1000;
    private const long FirstLives = 5;
    private const int FirstBoosters = 3;

    private static readonly ProcessValue<SemaphoreSlim> s_storeLock = ProcessValue<SemaphoreSlim>.MadeBy(
        static () => new SemaphoreSlim(ThreadsAllowedToAccessStore, ThreadsAllowedToAccessStore));

    /// <summary>Held while the draft is written, which the main thread and a worker both do.</summary>
    private static readonly Lock s_draftLock = new();

    private static readonly ProcessValue<int> s_overtakingCount = new(0);
    private static readonly ProcessValue<bool> s_isStoreFailing = new(false);
    private static readonly ProcessValue<bool> s_isProgressLost = new(false);

    /// <summary>Whether the last store failed, as on a full or read-only disk.</summary>
    public static bool IsStoreFailing => s_isStoreFailing.Value;

    /// <summary>Whether the last load gave a new player although a game had been saved here.</summary>
    public static bool IsProgressLost => s_isProgressLost.Value;

    /// <summary>The player whose game is in use: after a sign-in to another account the former one, until the next game comes.</summary>
    private static string Owner => MultiDevice.GetOldUserId() is { Length: > 0 } oldUserId ? oldUserId : MultiDevice.GetUserId();

    private static SemaphoreSlim StoreLock => s_storeLock.Value;

    public static string GetFilename() => Path.Combine(GameFolders.Data, "Game.bin");

    public static string GetTempFilename() => Path.Combine(GameFolders.Data, "Game_Temp.bin");

    /// <summary>Holds the game that was saved before the last one.</summary>
    public static string GetBackupFilename() => GetFilename() + ".backup";

    /// <summary>Returns the path at which a rejected save is kept for inspection.</summary>
    public static string GetRefusedFilename() => GetFilename() + ".damaged";

    /// <summary>Deletes the saved game. It overtakes the stores that still run, which would bring the player back.</summary>
    public static void Delete()
    {
        using Lock.Scope draft = s_draftLock.EnterScope();
        s_overtakingCount.Value++;

        // If the program ends before the file is gone, the game can still be loaded. Afterwards the next start misses none.
        Preferences.Delete(SaveUserKey);
        Preferences.SaveNow();
        File.Delete(GetRefusedFilename());
        File.Delete(GetBackupFilename());
        File.Delete(GetFilename());
        File.Delete(GetTempFilename());
    }

    /// <summary>Stores the game now. Returns true if it was saved; a failure is logged.</summary>
    /// <remarks>
    /// It overtakes the stores that still run: their games are older, and a program that quits never ends them.
    /// </remarks>
    public static bool TryStoreSync(byte[] bytes)
    {
        using Lock.Scope draft = s_draftLock.EnterScope();
        s_overtakingCount.Value++;
        try
        {
            string hmac = GetSaveHmac(bytes);
            if (GetSaveHmac(WriteDraft(bytes)) != hmac)
            {
                QzvDebug.LogError(LogCat.General, "HMAC mismatch while saving game synchronously to local file.\n");
                return false;
            }

            TakeOver(hmac, Owner);
            return true;
        }
        catch (Exception failure)
        {
            LogFailedStore(failure);
            return false;
        }
    }

    /// <summary>Stores the game after any running store. Returns true if it was saved.</summary>
    public static async Task<bool> TryStoreAsync(byte[] bytes)
    {
        int overtakingCount = s_overtakingCount.Value;
        string owner = Owner;
        SemaphoreSlim storeLock = StoreLock;
        await storeLock.WaitAsync();
        try
        {
            // Each wait for a worker takes a frame, in which the program may end.
            Task<string> hashing = GetSaveHmacAsync(bytes);
            string writtenHmac = await Background.Run(WriteUnlessOvertaken);
            string hmac = await hashing;
            if (IsOvertaken())
                return false;

            if (writtenHmac != hmac)
            {
                QzvDebug.LogError(LogCat.General, "HMAC mismatch while saving game Asynchronously to local file.\n");
                return false;
            }

            // A player who was deleted meanwhile must not come back.
            if (ResetPlayer.IsPlayerResetInThisSession)
                return false;

            TakeOver(hmac, owner);
            return true;
        }
        catch (Exception failure)
        {
            LogFailedStore(failure);
            return false;
        }
        finally
        {
            storeLock.Release();
        }

        bool IsOvertaken() => s_overtakingCount.Value != overtakingCount;

        string WriteUnlessOvertaken()
        {
            lock (s_draftLock)
                return IsOvertaken() ? "" : GetSaveHmac(WriteDraft(bytes));
        }
    }

    /// <summary>Notes that the server does not have the saved game yet.</summary>
    public static void MarkRemoteSavingInProgress(bool inProgress) => Preferences.Set(RemoteSavingNotFinishedKey, inProgress);

    private static byte[] WriteDraft(byte[] bytes)
    {
        CompleteLastStore();
        SafeFile.Write(GetTempFilename(), bytes);
        return File.ReadAllBytes(GetTempFilename());
    }

    /// <summary>Promotes the written draft to the saved game.</summary>
    private static void TakeOver(string hmac, string owner)
    {
        string previousHmac = Preferences.GetString(SaveHmacKey);
        string previousBackupHmac = Preferences.GetString(BackupHmacKey);
        string previousOwner = Preferences.GetString(SaveUserKey, missing: owner);

        // Nobody gets the backup of another player, and a damaged game must not take the place of a sound one.
        if (previousOwner != owner)
            Preferences.Set(BackupHmacKey, "");
        else if (FindHmacOf(GetFilename()) == previousHmac)
            Preferences.Set(BackupHmacKey, previousHmac);

        Preferences.Set(SaveUserKey, owner);
        Preferences.Set(SaveHmacKey, hmac);
        if (!Preferences.SaveNow())
        {
            Preferences.Set(SaveUserKey, previousOwner);
            Preferences.Set(SaveHmacKey, previousHmac);
            Preferences.Set(BackupHmacKey, previousBackupHmac);
            throw new IOException("The signature of the saved game can't be written");
        }

        MoveDraftIntoPlace();
        s_isStoreFailing.Value = false;
    }

    /// <summary>
    /// Finishes an interrupted store. A draft whose signature is already stored is the player's only valid save.
    /// </summary>
    private static void CompleteLastStore()
    {
        if (FindHmacOf(GetTempFilename()) == Preferences.GetString(SaveHmacKey))
            MoveDraftIntoPlace();
    }

    private static void MoveDraftIntoPlace()
    {
        string? replacedHmac = FindHmacOf(GetFilename());
        if (replacedHmac == Preferences.GetString(BackupHmacKey))
            File.Move(GetFilename(), GetBackupFilename(), overwrite: true);
        else if (replacedHmac is null && File.Exists(GetFilename()))
            File.Move(GetFilename(), GetRefusedFilename(), overwrite: true);

        File.Move(GetTempFilename(), GetFilename(), overwrite: true);
    }

    /// <summary>The signature that a file's content has, or null if there is no such file or it can't be read.</summary>
    private static string? FindHmacOf(string file)
    {
        try
        {
            return File.Exists(file) ? GetSaveHmac(File.ReadAllBytes(file)) : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private static bool IsSigned(byte[] bytes)
    {
        string hmac = GetSaveHmac(bytes);
        return hmac == Preferences.GetString(SaveHmacKey) || hmac == Preferences.GetString(BackupHmacKey);
    }

    private static void LogFailedStore(Exception failure)
    {
        // The store is tried again until it works, and each try would fail alike.
        if (IsStoreFailing)
            return;

        s_isStoreFailing.Value = true;
        QzvDebug.LogError(LogCat.General, "Error saving game to local file");
        EngineLog.Exception(failure);
    }

    /// <summary>The saved player, else the one of the backup, else a new one.</summary>
    public static async Task<PBPlayer> LoadAsync(ProtobufSerializer serializer)
    {
        ReportUser();
        NoteOwner();
        PBPlayer? player = await TryLoadAsync(serializer, ReadNewest);
        if (player is null && File.Exists(GetBackupFilename()))
            player = await TryLoadAsync(serializer, static () => ReadSigned(GetBackupFilename()));

        s_isProgressLost.Value = player is null
            && (Preferences.Has(SaveUserKey) || File.Exists(GetFilename()) || File.Exists(GetBackupFilename()));
        if (player is not null)
            return player;

        PBPlayer initial = GetInitialPbPlayer();
        initial.InstallDate = Util.UnixUtcTimestamp();
        return initial;
    }

    /// <summary>Creates the save of a new player.</summary>
    public static PBPlayer GetInitialPbPlayer() => new()
    {
        Wallet = new PBWallet
        {
            WalletCurrency = new Dictionary<string, PBWalletCurrency?>
            {
                ["regular"] = new() { Earned = FirstCoins },
                ["life"] = new() { Earned = FirstLives },
            },
        },
        Inventory = new PBInventory
        {
            Boosters = new Dictionary<string, int>
            {
                ["shovel"] = FirstBoosters,
                ["vertical"] = FirstBoosters,
                ["horizontal"] = FirstBoosters,
            },
        },
        WorldCity = new PBWorldCity(),
        UpdatedEconomy = true,
        IsLocalDailyTrivia = true,
    };

    private static async Task<PBPlayer?> TryLoadAsync(ProtobufSerializer serializer, Func<byte[]?> readSigned)
    {
        try
        {
            if (await Background.Run(readSigned) is { } bytes)
                return serializer.DeserializeBytes<PBPlayer, GameSerializer>(bytes);

            const string mismatch = "HMAC mismatch while loading game from the local file.\n";
            QzvDebug.LogError(LogCat.General, mismatch);
            CrashLoggerService.Log(mismatch);
        }
        catch (Exception failure)
        {
            ReportFailedLoad(failure);
        }

        return null;
    }

    private static byte[]? ReadNewest()
    {
        try
        {
            CompleteLastStore();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // In a read-only folder the signed draft keeps its name.
            return ReadSigned(GetTempFilename());
        }

        byte[]? bytes = ReadSigned(GetFilename());

        // The next save would take its place, and perhaps only the signature is lost.
        if (bytes is null)
            SafeFile.TryCopy(GetFilename(), GetRefusedFilename());

        return bytes;
    }

    /// <summary>Reads a save file. Returns null if its signature does not match.</summary>
    private static byte[]? ReadSigned(string file)
    {
        byte[] bytes = File.ReadAllBytes(file);
        return IsSigned(bytes) ? bytes : null;
    }

    private static void ReportUser()
    {
        bool hasKey = Preferences.Has(SaveUserKey);
        string cached = Preferences.GetString(SaveUserKey);
        string user = MultiDevice.GetUserId();
        (string cachedMark, string userMark) = (MultiDevice.Mark(cached), MultiDevice.Mark(user));
        CrashLoggerService.Log($"LocalSaveGame.LoadAsync cachedUid:{cachedMark} userId:{userMark}");
        if (hasKey && cached == user)
            return;

        string mismatch = $"UserId Miss-match uId:{userMark} cached:{cachedMark} hasKey:{hasKey}";
        if (hasKey)
            QzvDebug.LogError(LogCat.General, mismatch);

        CrashLoggerService.Log(mismatch);
    }

    /// <summary>Goes on with a change of accounts that ended before the next game was stored.</summary>
    private static void NoteOwner()
    {
        string owner = Preferences.GetString(SaveUserKey);
        if (owner.Length > 0 && owner != MultiDevice.GetUserId() && MultiDevice.GetOldUserId().Length == 0)
            MultiDevice.SetOldUserId(owner);
    }

    private static void ReportFailedLoad(Exception failure)
    {
        string message =
            $"Sync: Couldn't load local save. exception occured: {failure.Message};\nstacktrace:\n{failure.StackTrace}";

        // A game that was never saved has no file.
        if (failure is not (FileNotFoundException or DirectoryNotFoundException) || Preferences.Has(SaveUserKey))
        {
            QzvDebug.LogError(LogCat.General, message);
            EngineLog.Exception(failure);
        }

        CrashLoggerService.Log(message);
    }

    public static string GetSaveHmac(byte[] bytes)
    {
        using HMACMD5 hmac = GetHmac();
        return Convert.ToBase64String(hmac.ComputeHash(bytes));
    }

    public static Task<string> GetSaveHmacAsync(byte[] bytes) => Background.Run(() => GetSaveHmac(bytes));

    private static HMACMD5 GetHmac() => new(Encoding.ASCII.GetBytes(ServiceSettings.Current.SaveSigningKey));
}
