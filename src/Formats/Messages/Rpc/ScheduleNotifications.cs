using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Rpc;

/// <summary>Notifications that the server sends to the device later.</summary>
[Message]
public partial class ScheduleNotifications : CommandBase
{
    [Field(1)] public List<NotificationData>? Notifications { get; set; }
}
