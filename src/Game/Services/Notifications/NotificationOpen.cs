namespace Tilewind.Services.Notifications;

/// <summary>The content of a notification that was opened.</summary>
public sealed record NotificationOpen(
    string? Id, string? Action, string? ActionParams, string? NotifType, string? Title, string? Message);
