namespace Tilewind.Services.Permissions;

/// <summary>The player's answer to a request for a permission.</summary>
public enum PermissionStatus
{
    Unknown = -1,
    NotRequested = 0,
    Denied = 1,
    Granted = 2,
    DeniedDontAskAgain = 3,
}
