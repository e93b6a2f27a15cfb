using Engine.Devices;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.GameEvents;

namespace Tilewind.DevTools.Bots;

/// <summary>Reads the messages that come while the window is minimised, and checks that the events which they announce run.</summary>
internal sealed class ReminderCheck(Journey journey, EventPlan plan, BotFindings findings)
{
    /// <summary>Minimises the window for that long, and brings it back.</summary>
    public void StayAway(TimeSpan time)
    {
        var tray = new NotificationTray();
        tray.Arrived += Check;
        Notifications.Display = tray;
        journey.StayAway(time);
        journey.ComeBack();
    }

    private void Check(string title)
    {
        IEnumerable<INotifiableEvents> events =
            [.. journey.Resolve<IGameEventManager>().GetEvents(static _ => true), .. journey.Races.GetAllEvents()];
        if (events.FirstOrDefault(known => known.GetStartNotificationTitle() == title) is { } announced && !plan.Runs(announced.Uid))
            findings.Report($"\"{title}\" comes on {journey.Now:dddd HH:mm}, when {announced.Uid} does not run");
    }
}
