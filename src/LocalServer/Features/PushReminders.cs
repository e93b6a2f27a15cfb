using FBConfig;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.LocalServer.Features;

/// <summary>Turns the reminders that a client has scheduled into push messages, once they are due and it is day.</summary>
public sealed class PushReminders : ServerFeature
{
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
        return [.. due.Where(entry => !entry.ParamsConfigBased || entry == invitation)
            .SelectMany(entry => Write(entry, language))];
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
