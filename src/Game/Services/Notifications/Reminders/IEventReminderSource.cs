using Tilewind.Meta.GameEvents;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>
/// Provides the timed events to the reminders. Times are on the clock of <c>TimeManager.GetCurrentDateTime</c>.
/// </summary>
public interface IEventReminderSource
{
    /// <summary>The seconds before an event's end at which its reminder comes.</summary>
    int TimeBeforeEventEndNotification { get; }

    IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureStarts();

    IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureEnds();
}
