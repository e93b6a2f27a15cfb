/*
 * Loads the saved player and falls back to a new one. LoadAsync first reports whose save is
 * expected, then lets a worker run ReadSigned, which finishes an interrupted store, reads the file
 * and checks its signature. Refused bytes, a null from the deserializer and an exception all lead
 * to the same fallback, so the caller gets a player in each of these cases.
 */
using Engine.Storage;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Core;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player.Saving;

public static partial class LocalGameSave
{
    /// <summary>
    /// Coins and lives enter the wallet as earned amounts. The booster count applies to each of the
    /// three kinds, which makes nine boosters in all.
    /// </summary>
    private const long FirstCoins = 1000;
    private const long FirstLives = 5;
    private const int FirstBoosters = 3;

    /// <summary>The saved player, or a new one if there is none or the file is damaged.</summary>
    public static async Task<PBPlayer> LoadAsync(ProtobufSerializer serializer)
    {
        // Stands outside the try, so an exception from it would reach the caller instead of giving
        // a new player.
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

        // The install date is set here and not in GetInitialPbPlayer, so whoever calls that method
        // directly gets a player without this date.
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
        // Has to come before the read. After an interrupted store the stored signature can belong
        // to the draft, while the main file still holds the older game.
        CompleteLastStore();
        byte[] bytes = File.ReadAllBytes(GetFilename());
        if (IsSigned(bytes))
            return bytes;

        // The next save would take its place, and perhaps only the signature is lost.
        File.Copy(GetFilename(), GetRefusedFilename(), overwrite: true);
        // Null means that a file was read but refused; a missing file throws above and is reported
        // by ReportFailedLoad.
        return null;
    }

    private static void ReportUser()
    {
        // Tells a missing key from a stored empty id. Without a key, the mismatch goes only to the
        // crash log; with a key for "a" and the user "b", it is logged as an error too.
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
}
