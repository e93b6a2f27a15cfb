/*
 * Gathers the values of a notification in chained calls, each of which changes the one held object
 * at once through With and returns the builder. Build neither copies nor checks, so a setter
 * called after it still alters the notification that was handed out, and a second notification
 * needs a new builder. What is not set keeps its default, such as 0 seconds for the delay.
 */
namespace Tilewind.Services.Notifications;

/// <summary>Fills one <see cref="Notification"/>. <see cref="Build"/> returns that same object each time.</summary>
public sealed class NotificationBuilder
{
    private readonly Notification _notification = new();

    public NotificationBuilder WitId(string? id) => With(notification => notification.Id = id);

    public NotificationBuilder WitType(string? type) => With(notification => notification.NotifType = type);

    public NotificationBuilder Title(string? title) => With(notification => notification.Title = title);

    public NotificationBuilder Message(string? message) => With(notification => notification.Message = message);

    public NotificationBuilder Subtitle(string? subtitle) => With(notification => notification.Subtitle = subtitle);

    public NotificationBuilder ScheduleIn(int seconds) => With(notification => notification.Time = seconds);

    /// <summary>
    /// Counts from the same moment as the delay. NotificationManager drops a notification whose
    /// expiry is not later than its delay, so 3600 for both means that it is not posted.
    /// </summary>
    public NotificationBuilder ExpiresIn(int? seconds) => With(notification => notification.ExpiresIn = seconds);

    public NotificationBuilder WithLargeIcon(string? icon) => With(notification => notification.LargeIcon = icon);

    public NotificationBuilder Priority(int priority) => With(notification => notification.Priority = priority);

    public NotificationBuilder WithCategory(string? category) => With(notification => notification.Category = category);

    public NotificationBuilder WithImage(string? image) => With(notification => notification.Image = image);

    public NotificationBuilder WithBadgeNumber(int number) => With(notification => notification.BadgeNumber = number);

    public NotificationBuilder WithSound(string? sound) => With(notification => notification.SoundName = sound);

    /// <summary>
    /// Sets both together, so that a new action can't keep the parameters of the former one.
    /// </summary>
    public NotificationBuilder WithLoadingAction(string? action, string? actionParams) =>
        With(notification => (notification.LoadingAction, notification.LoadingActionParams) = (action, actionParams));

    public NotificationBuilder WithCustomParameters(IReadOnlyDictionary<string, object?>? custom) =>
        With(notification => notification.Custom = custom);

    public Notification Build() => _notification;

    private NotificationBuilder With(Action<Notification> change)
    {
        change(_notification);
        return this;
    }
}
