using Engine.Devices;
using Engine.Storage;
using Tilewind.Core.Components;

namespace Tilewind.Services.Permissions;

/// <summary>
/// Asks for the permissions that a phone grants at run time, and remembers the answers. A desktop has them all.
/// </summary>
public sealed class AndroidPermissionsController : QzvComponent
{
    /// <summary>The API level from which permissions have to be requested.</summary>
    private const int APIPostNotificationsPermissionRequired = 33;
    private const string KeyPrefix = "QZV.Permission.";

    private static readonly ProcessValue<AndroidPermissionsController?> s_instance = new(null);

    /// <summary>Raised with a permission and the answer to its request, which is <c>Granted</c> or <c>Denied</c>.</summary>
    public event Action<string, PermissionStatus>? OnPermissionStatusChanged;

    /// <summary>Raised when the player refuses a permission for good.</summary>
    public event Action<string>? OnPermissionForbidden;

    /// <summary>Raised before the first request for a permission. The handler says whether to go on with it.</summary>
    public event Action<string, Action<bool>>? OnShowPermissionRequestRationale;

    /// <summary>Created on first use, and kept across restarts of the game.</summary>
    public static AndroidPermissionsController Instance => s_instance.Value = s_instance.Value.OrNull()
        ?? new SceneObject("AndroidPermissionsObject") { KeepAcrossScenes = true }.Add<AndroidPermissionsController>();

    public static bool ShouldShowRequestPermissionRationale(string permission) =>
        RuntimePermissions.Host?.ApiLevel >= APIPostNotificationsPermissionRequired;

    public static void CachePermissionsResults(string permission, PermissionStatus status)
    {
        Preferences.Set(KeyPrefix + permission, (int)status);
        Preferences.Save();
    }

    public bool HasPermission(string permission) =>
        !ShouldShowRequestPermissionRationale(permission) || RuntimePermissions.Host!.IsGranted(permission);

    /// <summary>Returns the last answer. A permission that was granted and has been revoked counts as not requested.</summary>
    public PermissionStatus GetPermissionCached(string permission)
    {
        if (HasPermission(permission))
        {
            CachePermissionsResults(permission, PermissionStatus.Granted);
            return PermissionStatus.Granted;
        }

        var stored = (PermissionStatus)Preferences.GetInt(KeyPrefix + permission);
        return stored == PermissionStatus.Granted ? PermissionStatus.NotRequested : stored;
    }

    /// <summary>
    /// Asks the player, unless they have refused before. If the permission is there, the callback is not called.
    /// </summary>
    public void RequestPermission(string permission, Action<PermissionStatus>? callback)
    {
        if (HasPermission(permission))
            return;

        PermissionStatus stored = GetPermissionCached(permission);
        OnPermissionStatusChanged += OnAnswer;
        if (stored is PermissionStatus.Denied or PermissionStatus.DeniedDontAskAgain)
            Report(permission, stored);
        else if (OnShowPermissionRequestRationale is { } explain)
            explain(permission, Proceed);
        else
            Proceed(true);

        void Proceed(bool isWanted)
        {
            if (isWanted)
                RuntimePermissions.Host!.Request(permission, answer => OnPlatformAnswer(permission, answer));
            else
                CachePermissionsResults(permission, PermissionStatus.Denied);
        }

        void OnAnswer(string answered, PermissionStatus status)
        {
            if (answered != permission)
                return;

            OnPermissionStatusChanged -= OnAnswer;
            callback?.Invoke(status);
        }
    }

    private void OnPlatformAnswer(string permission, PermissionAnswer answer)
    {
        if (answer == PermissionAnswer.DeniedForGood)
            OnPermissionForbidden?.Invoke(permission);

        Report(permission, answer switch
        {
            PermissionAnswer.Granted => PermissionStatus.Granted,
            PermissionAnswer.Denied => PermissionStatus.Denied,
            _ => PermissionStatus.DeniedDontAskAgain,
        });
    }

    private void Report(string permission, PermissionStatus status)
    {
        OnPermissionStatusChanged?.Invoke(permission, status == PermissionStatus.Granted ? status : PermissionStatus.Denied);
        CachePermissionsResults(permission, status);
    }
}
