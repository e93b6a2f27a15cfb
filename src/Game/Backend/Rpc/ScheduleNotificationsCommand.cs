using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Hands the server the notifications that it shall schedule.</summary>
public sealed class ScheduleNotificationsCommand : RpcCommand<ScheduleNotifications>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments) => Dto.Notifications = (List<NotificationData>?)arguments[0];
}
