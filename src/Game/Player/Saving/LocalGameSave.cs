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

namespace Tilewind.Player.Saving;

/// <summary>The saved game on this machine: a file, and its signature among the preferences.</summary>
/// <remarks>
/// The signature reaches the disk while the new game still has its temporary name. Whenever the program ends, one of the two
/// files has the stored signature: the old game before that moment, the new one after it.
/// </remarks>
public static class LocalGameSave
{
    public const string SaveHmacKey = "SaveHMAC";
    public const string SaveUserKey = "SaveUser";
    public const string RemoteSavingNotFinishedKey = "RemoteSavingInProgress";

    private const int ThreadsAllowedToAccessStore = 1;

    private const long FirstCoins = 1000;
    private const long FirstLives = 5;
    private const int FirstBoosters = 3;

    private static readonly ProcessValue<SemaphoreSlim> s_storeLock = ProcessValue<SemaphoreSlim>.MadeBy(
        static () => new SemaphoreSlim(ThreadsAllowedToAccessStore, ThreadsAllowedToAccessStore));

    private static SemaphoreSlim StoreLock => s_storeLock.Value;

    public static string GetFilename() => Path.Combine(GameFolders.Data, "Game.bin");

    public static string GetTempFilename() => Path.Combine(GameFolders.Data, "Game_Temp.bin");

    /// <summary>Keeps a game that was refused, for whoever wants to look at it.</summary>
    public static string GetRefusedFilename() => GetFilename() + ".damaged";

    public static void Delete()
    {
        File.Delete(GetRefusedFilename());
        File.Delete(GetFilename());
        File.Delete(GetTempFilename());
    }

    /// <summary>False only if another store is still running; a store that failed is in the log.</summary>
    public static bool TryStoreSync(byte[] bytes)
    {
        if (!StoreLock.Wait(0))
            return false;

        try
        {
            CompleteLastStore();
            string hmac = GetSaveHmac(bytes);
            SafeFile.Write(GetTempFilename(), bytes);
            if (GetSaveHmac(File.ReadAllBytes(GetTempFilename())) == hmac)
                TakeOver(hmac);
            else
                QzvDebug.LogError(LogCat.General, "HMAC mismatch while saving game synchronously to local file.\n");
        }
        catch (Exception failure)
        {
            LogFailedStore(failure);
        }
        finally
        {
            StoreLock.Release();
        }

        return true;
    }

    /// <summary>Waits for a store that still runs. True if the game is saved.</summary>
    public static async Task<bool> TryStoreAsync(byte[] bytes)
    {
        SemaphoreSlim storeLock = StoreLock;
        await storeLock.WaitAsync();
        try
        {
            string hmac = await GetSaveHmacAsync(bytes);
            byte[] written = await Background.Run(() => WriteDraft(bytes));
            if (await GetSaveHmacAsync(written) != hmac)
            {
                QzvDebug.LogError(LogCat.General, "HMAC mismatch while saving game Asynchronously to local file.\n");
                return false;
            }

            // A player who was deleted meanwhile must not come back.
            if (ResetPlayer.IsPlayerResetInThisSession)
                return false;

            TakeOver(hmac);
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
    }

    /// <summary>Notes that the server does not have the saved game yet.</summary>
    public static void MarkRemoteSavingInProgress(bool inProgress) => Preferences.Set(RemoteSavingNotFinishedKey, inProgress);

    private static byte[] WriteDraft(byte[] bytes)
    {
        CompleteLastStore();
        SafeFile.Write(GetTempFilename(), bytes);
        return File.ReadAllBytes(GetTempFilename());
    }

    /// <summary>Makes the written draft the saved game.</summary>
    private static void TakeOver(string hmac)
    {
        string previousHmac = Preferences.GetString(SaveHmacKey);
        Preferences.Set(SaveUserKey, MultiDevice.GetUserId());
        Preferences.Set(SaveHmacKey, hmac);
        if (!Preferences.SaveNow())
        {
            Preferences.Set(SaveHmacKey, previousHmac);
            throw new IOException("The signature of the saved game can't be written");
        }

        File.Move(GetTempFilename(), GetFilename(), overwrite: true);
    }

    /// <summary>Gives a draft whose signature is already stored its name: it is the player's only valid game.</summary>
    private static void CompleteLastStore()
    {
        if (File.Exists(GetTempFilename()) && IsSigned(File.ReadAllBytes(GetTempFilename())))
            File.Move(GetTempFilename(), GetFilename(), overwrite: true);
    }

    private static bool IsSigned(byte[] bytes) => GetSaveHmac(bytes) == Preferences.GetString(SaveHmacKey);

    private static void LogFailedStore(Exception failure)
    {
        QzvDebug.LogError(LogCat.General, "Error saving game to local file");
        EngineLog.Exception(failure);
    }

    /// <summary>The saved player, or a new one if there is none or the file is damaged.</summary>
    public static async Task<PBPlayer> LoadAsync(ProtobufSerializer serializer)
    {
        ReportUser();
        try
        {
            byte[]? bytes = await Background.Run(ReadSigned);
            if (bytes is null)
            {
                const string mismatch = "HMAC mismatch while loading game from the local file.\n";
                QzvDebug.LogError(LogCat.General, mismatch);
                CrashLoggerService.Log(mismatch);
            }
            else if (serializer.DeserializeBytes<PBPlayer, GameSerializer>(bytes) is { } player)
            {
                return player;
            }
        }
        catch (Exception failure)
        {
            ReportFailedLoad(failure);
        }

        PBPlayer initial = GetInitialPbPlayer();
        initial.InstallDate = Util.UnixUtcTimestamp();
        return initial;
    }

    /// <summary>What a new player begins with.</summary>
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

    /// <summary>Null for a file with another signature.</summary>
    private static byte[]? ReadSigned()
    {
        CompleteLastStore();
        byte[] bytes = File.ReadAllBytes(GetFilename());
        if (IsSigned(bytes))
            return bytes;

        // The next save would take its place, and perhaps only the signature is lost.
        File.Copy(GetFilename(), GetRefusedFilename(), overwrite: true);
        return null;
    }

    private static void ReportUser()
    {
        bool hasKey = Preferences.Has(SaveUserKey);
        string cached = Preferences.GetString(SaveUserKey);
        string user = MultiDevice.GetUserId();
        CrashLoggerService.Log($"LocalSaveGame.LoadAsync cachedUid:{cached} userId:{user}");
        if (hasKey && cached == user)
            return;

        string mismatch = $"UserId Miss-match uId:{user} cached:{cached} hasKey:{hasKey}";
        if (hasKey)
            QzvDebug.LogError(LogCat.General, mismatch);

        CrashLoggerService.Log(mismatch);
    }

    private static void ReportFailedLoad(Exception failure)
    {
        string message =
            $"Sync: Couldn't load local save. exception occured: {failure.Message};\nstacktrace:\n{failure.StackTrace}";

        // A game that was never saved has no file.
        if (failure is not FileNotFoundException || Preferences.Has(SaveUserKey))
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
