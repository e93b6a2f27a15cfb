namespace Tilewind.Services.DeepLinks;

/// <summary>Where a link came from.</summary>
public enum DeepLinkSource
{
    ApplicationUrl = 0,
    NotificationService = 1,
    PlatformNotificationManager = 2,
    Debug = 3,
    Singular = 4,
}
