using Tilewind.App.Messages;

namespace Tilewind.Services.Notifications;

/// <summary>Sent when the player may be asked to allow notifications.</summary>
[PooledMessage]
public sealed class NotificationEnablingRequested : Message;
