using Engine.Devices;
using Engine.Storage;
using Tilewind.App.Constants;
using Tilewind.App.Crashes;

namespace Tilewind.App.Platform;

/// <summary>Who plays, and on which device.</summary>
public static class MultiDevice
{
    public const string UserIdKey = "user/userid";
    public const string UserOldIdKey = "user/oldUserid";
    public const string DeviceIdKey = "user/udid";
    public const string CountryKey = "user/country";

    private const int LongestDeviceId = 36;
    private const string UserIdFile = "uid.txt";

    // Many devices of one maker bear it.
    private const string SharedDeviceId = "cd9e459ea708a948d5c2f5a6ca8838cf";

    private static bool IsDesktop => AppDefinesConverter.EngineEditor || AppDefinesConverter.EngineStandalone;

    /// <summary>Makes an id for a new player.</summary>
    public static string GetUserId()
    {
        string stored = Preferences.GetString(UserIdKey);
        if (stored.Length > 0)
            return stored;

        string made = ReadUserIdFile() ?? Guid.NewGuid().ToString();
        Store(UserIdKey, made);
        return made;
    }

    public static void SetUserId(string userId)
    {
        CrashLoggerService.Log($"MultiDevice.SetUserId:{userId}");
        Store(UserIdKey, userId);
    }

    /// <summary>Takes over the id under which the player has signed in.</summary>
    public static void ValidateAuthUser(string? authUserId)
    {
        if (string.IsNullOrEmpty(authUserId))
            return;

        string userId = GetUserId();
        if (authUserId == userId)
            return;

        CrashLoggerService.Log($"Different UserId authUserId: {authUserId}, userId:{userId}");
        Store(UserIdKey, authUserId);
    }

    /// <summary>Empty when there was none.</summary>
    public static string GetOldUserId() => Preferences.GetString(UserOldIdKey);

    public static void SetOldUserId(string userId)
    {
        CrashLoggerService.Log($"MultiDevice.SetOldUserId:{userId}");
        Store(UserOldIdKey, userId);
    }

    public static void ResetOldUserId()
    {
        CrashLoggerService.Log("MultiDevice.ResetOldUserId");
        Delete(UserOldIdKey);
    }

    /// <summary>The next question for the id makes a new one.</summary>
    public static void ResetPlayer()
    {
        CrashLoggerService.Log("MultiDevice.ResetPlayer");
        Delete(UserIdKey);
    }

    public static bool HasDeviceId() => Preferences.Has(DeviceIdKey);

    /// <summary>Always in small letters; a desktop knows its own and stores nothing.</summary>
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

    /// <summary>Lets testers choose whom they play as.</summary>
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
