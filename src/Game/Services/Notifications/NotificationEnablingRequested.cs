using Tilewind.App.Messages;

namespace Tilewind.Services.Notifications;

/// <summary>The player may be asked to allow notifications.</summary>
[PooledMessage]
public sealed class NotificationEnablingRequested : Message;
