using System.Security.Cryptography;
using System.Text;
using Engine.Devices;
using Engine.Storage;
using Tilewind.App.Constants;
using Tilewind.App.Crashes;

namespace Tilewind.App.Platform;

/// <summary>Provides the ids of the player and the device.</summary>
public static class MultiDevice
{
    public const string UserIdKey = "user/userid";
    public const string UserOldIdKey = "user/oldUserid";
    public const string DeviceIdKey = "user/udid";
    public const string CountryKey = "user/country";

    private const int LongestDeviceId = 36;
    private const int MarkBytes = 4;
    private const string UserIdFile = "uid.txt";

    // Many devices of one manufacturer share this id.
    private const string SharedDeviceId = "cd9e459ea708a948d5c2f5a6ca8838cf";

    private static bool IsDesktop => AppDefinesConverter.EngineEditor || AppDefinesConverter.EngineStandalone;

    /// <summary>Returns the player's id. A new player gets one, which is stored.</summary>
    public static string GetUserId()
    {
        string stored = Preferences.GetString(UserIdKey);
        if (stored.Length > 0)
            return stored;

        string made = ReadUserIdFile() ?? Guid.NewGuid().ToString();
        Store(UserIdKey, made);
        return made;
    }

    /// <summary>Returns a mark that tells players apart in the logs. The backend's password follows from the id itself.</summary>
    public static string Mark(string userId) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(userId)).AsSpan(0, MarkBytes));

    public static void SetUserId(string userId)
    {
        CrashLoggerService.Log($"MultiDevice.SetUserId:{Mark(userId)}");
        Store(UserIdKey, userId);
    }

    /// <summary>Adopts the id under which the player has signed in.</summary>
    public static void ValidateAuthUser(string? authUserId)
    {
        if (string.IsNullOrEmpty(authUserId))
            return;

        string userId = GetUserId();
        if (authUserId == userId)
            return;

        CrashLoggerService.Log($"Different UserId authUserId: {Mark(authUserId)}, userId:{Mark(userId)}");
        Store(UserIdKey, authUserId);
    }

    /// <summary>Returns the previous user id, or an empty string if there was none.</summary>
    public static string GetOldUserId() => Preferences.GetString(UserOldIdKey);

    public static void SetOldUserId(string userId)
    {
        CrashLoggerService.Log($"MultiDevice.SetOldUserId:{Mark(userId)}");
        Store(UserOldIdKey, userId);
    }

    public static void ResetOldUserId()
    {
        CrashLoggerService.Log("MultiDevice.ResetOldUserId");
        Delete(UserOldIdKey);
    }

    /// <summary>Forgets the user id, so that the next request creates a new one.</summary>
    public static void ResetPlayer()
    {
        CrashLoggerService.Log("MultiDevice.ResetPlayer");
        Delete(UserIdKey);
    }

    public static bool HasDeviceId() => Preferences.Has(DeviceIdKey);

    /// <summary>Returns the device id in lower case. A desktop reads it from the system and does not store it.</summary>
    public static string GetDeviceId()
    {
        string own = Device.Info.Id;
        if (IsDesktop)
            return own[..Math.Min(own.Length, LongestDeviceId)].ToLowerInvariant();

        string stored = Preferences.GetString(DeviceIdKey);
        if (stored.Length > 0)
            return stored;

        string reported = PlatformUtil.GetDeviceId();
        string id = reported.Length > 0 ? reported : own;
        id = (id == SharedDeviceId ? Guid.NewGuid().ToString() : id).ToLowerInvariant();
        Store(DeviceIdKey, id);
        return id;
    }

    public static string GetCountryCode() => Preferences.GetString(CountryKey);

    /// <summary>Reads the file with which testers override the user id.</summary>
    private static string? ReadUserIdFile()
    {
        string file = Path.Combine(GameFolders.Packaged, UserIdFile);
        if (!AppDefinesConverter.QzvDebugBuild || !IsDesktop || !File.Exists(file))
            return null;

        string userId = File.ReadAllText(file);
        return userId.Length > 0 ? userId : null;
    }

    private static void Store(string key, string value)
    {
        Preferences.Set(key, value);
        Preferences.Save();
    }

    private static void Delete(string key)
    {
        Preferences.Delete(key);
        Preferences.Save();
    }
}
