using Tilewind.Meta.GameEvents;

namespace Tilewind.Services.Notifications.Reminders;

/// <summary>Provides the races to the reminders. Times are on the clock of <c>TimeManager.GetCurrentDateTime</c>.</summary>
public interface IRaceReminderSource
{
    IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureStarts();
}
