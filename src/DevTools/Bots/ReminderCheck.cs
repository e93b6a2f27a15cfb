using Engine.Devices;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.GameEvents;

namespace Tilewind.DevTools.Bots;

/// <summary>Checks that the events run which messages announce while the window is minimised.</summary>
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

        // Events with a map of their own share a title.
        List<string> announced =
            [.. events.Where(known => known.GetStartNotificationTitle() == title).Select(static known => known.Uid)];
        if (announced.Count > 0 && !announced.Exists(plan.Runs))
            findings.Report($"\"{title}\" comes on {journey.Now:dddd HH:mm}, when none of its events runs");
    }
}
