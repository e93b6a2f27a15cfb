using Engine.Devices;

namespace Tilewind.DevTools.Journeys;

/// <summary>The steps of a <see cref="Journey"/> that happen while the window is minimised. No frame runs in them.</summary>
internal static class JourneyNotifications
{
    private static readonly TimeSpan s_timerInterval = TimeSpan.FromMinutes(1);

    extension(Journey journey)
    {
        /// <summary>Minimises the window, or leaves it so, for that long, and returns the tray with what has come.</summary>
        public NotificationTray StayAway(TimeSpan time)
        {
            var tray = Notifications.Display as NotificationTray ?? new NotificationTray();
            Notifications.Display = tray;
            AppEvents.SetPaused(true);
            for (TimeSpan passed = TimeSpan.Zero; passed < time; passed += s_timerInterval)
            {
                journey.MoveClock(s_timerInterval);
                Notifications.ShowDue();
            }

            return tray;
        }

        /// <summary>Brings the window back, by a click on the notification with that id if one is given.</summary>
        public void ComeBack(int? clickedId = null)
        {
            if (clickedId is { } id && !Notifications.Open(id))
                throw journey.Fail($"There is no notification {id} to click");

            AppEvents.SetPaused(false);
            journey.Run(1);
        }
    }
}
