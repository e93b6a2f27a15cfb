using Tilewind.Services.Notifications.Reminders;

namespace Tilewind.Meta.GameEvents;

/// <summary>Tells the reminders when the timed events start and end that the player has unlocked.</summary>
internal sealed class GameEventReminderSource(IGameEventManager manager) : IEventReminderSource
{
    public int TimeBeforeEventEndNotification => manager.TimeBeforeEventEndNotification;

    public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureStarts() =>
        manager.GetFutureNotifiableEvents(static gameEvent =>
            gameEvent.AvailableForHighestPassedLevel() ? gameEvent.GetNextStartTime() : DateTime.MinValue);

    public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureEnds() =>
        manager.GetFutureNotifiableEvents(static gameEvent =>
            gameEvent.AvailableForHighestPassedLevel() ? gameEvent.GetNextEndTime() : DateTime.MinValue);
}
