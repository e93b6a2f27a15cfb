using Tilewind.App.Logging;

namespace Tilewind.Services.Analytics;

/// <summary>The marketing service. No account is set for it, so what it gets ends in the log.</summary>
public sealed class LeanplumWrapper : IAnalyticsService
{
    public void Initialize()
    {
        // Nothing has to be reached.
    }

    public Task LogEvent(BaseEvent logEvent)
    {
        QzvDebug.Log(LogCat.Leanplum, logEvent.EventName);
        return Task.CompletedTask;
    }

    public void SetScreen(string screenName, float loadingTime)
    {
        // Screens are of no interest to it.
    }

    public void SetNotificationToken(string token)
    {
        // It sends no notifications.
    }

    public void Restart()
    {
        // It keeps nothing.
    }

    public void PushEvents()
    {
        // Nothing waits.
    }
}
