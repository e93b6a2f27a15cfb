using Tilewind.App.Platform;

namespace Tilewind.Services.Permissions;

/// <summary>Asks for the permissions that a phone grants at run time. A desktop has them all.</summary>
public static class AndroidPermissionsController
{
    private const int FirstLevelThatAsks = 33;

    public static bool HasPermission(string permission) => PlatformUtil.GetSDKLevel() < FirstLevelThatAsks;

    public static void RequestPermission(string permission, Action<PermissionStatus> callback) =>
        callback(HasPermission(permission) ? PermissionStatus.Granted : PermissionStatus.Denied);
}
