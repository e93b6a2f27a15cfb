using Tilewind.App.Messages;

namespace Tilewind.Services.Notifications;

/// <summary>The player may be asked to allow notifications.</summary>
public sealed class NotificationEnablingRequested : Message;
