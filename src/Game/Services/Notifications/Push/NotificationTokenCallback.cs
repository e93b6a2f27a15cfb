namespace Tilewind.Services.Notifications.Push;

/// <summary>Receives the push tokens.</summary>
/// <param name="status">Whether there is a token.</param>
/// <param name="token">The address under which servers reach this device.</param>
/// <param name="fcmToken">The push service's registration token; may be empty.</param>
public delegate void NotificationTokenCallback(bool status, string token, string fcmToken);
