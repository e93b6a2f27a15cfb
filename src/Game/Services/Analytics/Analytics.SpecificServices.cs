namespace Tilewind.Services.Analytics;

public static partial class Analytics
{
    /// <summary>Hands an event to one kind of service alone; without such a service it is dropped.</summary>
    public static void LogEventIntoSpecificService<TService>(BaseEvent logEvent)
        where TService : IAnalyticsService
    {
        if (!s_initialized.Value)
        {
            s_cachedEvents.Value.Add(() => LogEventIntoSpecificService<TService>(logEvent));
            return;
        }

        if (Services.Find(static service => service is TService) is { } service)
            Send(service, logEvent).Forget();
    }
}
