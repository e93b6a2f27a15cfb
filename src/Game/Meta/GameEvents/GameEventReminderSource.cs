using Tilewind.App.Contexts;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.DailyLogin;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Services.Notifications.Reminders;

namespace Tilewind.Meta.GameEvents;

/// <summary>
/// Tells the reminders when the timed events start and end that the player has unlocked. The end of one that pays nothing more
/// is left out.
/// </summary>
internal sealed class GameEventReminderSource : IEventReminderSource, IContextInitializable
{
    private IGameEventManager _manager = null!;
    private DailyLoginManager _dailyLogin = null!;

    public int TimeBeforeEventEndNotification => _manager.TimeBeforeEventEndNotification;

    public void InitializeByContext(IContext context)
    {
        _manager = context.Resolve<IGameEventManager>();
        _dailyLogin = context.Resolve<DailyLoginManager>();
    }

    public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureStarts() =>
        _manager.GetFutureNotifiableEvents(static gameEvent =>
            gameEvent.AvailableForHighestPassedLevel() ? gameEvent.GetNextStartTime() : DateTime.MinValue);

    public IEnumerable<(INotifiableEvents Event, DateTime Time)> GetFutureEnds() =>
        _manager.GetFutureNotifiableEvents(gameEvent =>
            gameEvent.AvailableForHighestPassedLevel() && !HasPaidAll(gameEvent)
                ? gameEvent.GetNextEndTime()
                : DateTime.MinValue);

    /// <summary>Whether all goals of the running event are reached. A sweepstakes also pays for each day until it ends.</summary>
    private bool HasPaidAll(GameEventBase gameEvent) =>
        gameEvent.Status is GameEventStatus.Accomplished or GameEventStatus.AccomplishedAndAllMiletonesCollected
        && gameEvent.ActiveTimeNow
        && !(gameEvent is SweepstakesGameEvent && _dailyLogin.HasDaysLeft);
}
