using FBConfig;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.LocalServer.Features;

/// <summary>Turns the reminders that a client has scheduled into push messages, once they are due and it is day.</summary>
/// <remarks>A reminder that the night or a sleep of the computer has held up too long is dropped.</remarks>
public sealed class PushReminders : ServerFeature
{
    private const string EndIdPrefix = "GAME_EVENT_END_NOTIFICATION_";
    private const double SecondsPerDay = 86_400;

    private bool IsDay
    {
        get
        {
            int hour = World.Options.Clock.GetLocalNow().Hour;
            var timings = World.Tables.Rows<LocalPushNotificationsTimingConfig>();
            return !timings.TryGetValue("default", out LocalPushNotificationsTimingConfig timing)
                || (hour >= timing.MinHour && hour < timing.MaxHour);
        }
    }

    /// <summary>Returns the messages that are due for a player who is away, each only once.</summary>
    /// <param name="userId">The device's user id.</param>
    /// <param name="language">The code of a text table, such as "DE".</param>
    public IReadOnlyList<Push> TakeDue(string userId, string language)
    {
        Devices.Device device = Feature<Devices>().Of(Accounts.KeyOf(userId));
        if (!device.IsAway || !IsDay)
            return [];

        List<NotificationData> due = device.Notifications.FindAll(entry => device.NotificationsSentAt + entry.Time <= World.Now);
        device.Notifications.RemoveAll(due.Contains);

        // A computer that has slept for a week is not greeted with seven invitations to come back.
        NotificationData? invitation = due.Where(static entry => entry.ParamsConfigBased).MaxBy(static entry => entry.Time);
        return [.. due.Where(entry => entry.ParamsConfigBased ? entry == invitation : IsFresh(entry, device.NotificationsSentAt))
            .SelectMany(entry => Write(entry, language))];
    }

    /// <summary>The reminder of an event's end is void with the event. Other news lasts a day.</summary>
    private bool IsFresh(NotificationData entry, double sentAt)
    {
        bool isOfEnd = entry.Id?.StartsWith(EndIdPrefix, StringComparison.Ordinal) == true;
        double seconds = isOfEnd && World.Tables.Rows<GameEventMetaConfig>().TryGetValue("default", out GameEventMetaConfig events)
            ? events.TimeBeforeEventEndNotification
            : SecondsPerDay;
        return World.Now < sentAt + entry.Time + seconds;
    }

    /// <summary>Yields nothing for an entry whose configuration row is missing.</summary>
    private IEnumerable<Push> Write(NotificationData entry, string language)
    {
        string id = entry.Id ?? "";
        if (!entry.ParamsConfigBased)
        {
            yield return new Push(id, entry.CustomTitle, entry.CustomMessage, entry.CustomAction, entry.CustomActionParams);
        }
        else if (World.Tables.Rows<LocalNotificationsConfig>().TryGetValue(id, out LocalNotificationsConfig row))
        {
            yield return new Push(
                id,
                World.Tables.Text(language, row.Title ?? ""),
                World.Tables.Text(language, row.Message ?? ""),
                string.IsNullOrEmpty(entry.CustomAction) ? row.Action : entry.CustomAction,
                string.IsNullOrEmpty(entry.CustomActionParams) ? row.ActionParams : entry.CustomActionParams);
        }
    }

    /// <summary>A message with its final texts, and the deep link that a tap follows.</summary>
    public sealed record Push(string Id, string? Title, string? Text, string? Action, string? ActionParams);
}
