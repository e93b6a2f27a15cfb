using Tilewind.App.Logging;

namespace Tilewind.Services.Analytics;

/// <summary>Hands every event to all analytics services; those that come before the services are ready wait for them.</summary>
public static class Analytics
{
    private static readonly ProcessValue<List<IAnalyticsService>> s_services =
        ProcessValue<List<IAnalyticsService>>.MadeBy(static () => []);

    /// <summary>The calls that wait for the services.</summary>
    private static readonly ProcessValue<List<Action>> s_cachedEvents = ProcessValue<List<Action>>.MadeBy(static () => []);

    private static readonly ProcessValue<bool> s_initialized = new(false);

    private static List<IAnalyticsService> Services => s_services.Value;

    public static void AddService(IAnalyticsService service)
    {
        if (!Services.Contains(service))
            Services.Add(service);
    }

    /// <summary>Starts the services, one a frame, and then sends what has waited for them.</summary>
    public static async Task InitializeAsync()
    {
        if (s_initialized.Value)
            return;

        foreach (IAnalyticsService service in Services.ToArray())
        {
            Guard(service.Initialize);
            await Frames.Next();
        }

        s_initialized.Value = true;
        foreach (Action sendCached in s_cachedEvents.Value)
            sendCached();

        s_cachedEvents.Value.Clear();
    }

    public static void LogEvent(BaseEvent logEvent)
    {
        if (!s_initialized.Value)
        {
            s_cachedEvents.Value.Add(() => LogEvent(logEvent));
            return;
        }

        foreach (IAnalyticsService service in Services)
            Send(service, logEvent).Forget();
    }

    public static void PushEvents()
    {
        foreach (IAnalyticsService service in Services)
            service.PushEvents();
    }

    public static void SetNotificationToken(string token)
    {
        foreach (IAnalyticsService service in Services)
            service.SetNotificationToken(token);
    }

    /// <summary>Forgets the services; the next start of the game adds them again.</summary>
    public static void Restart()
    {
        s_initialized.Value = false;
        foreach (IAnalyticsService service in Services)
            service.Restart();

        Services.Clear();
    }

    private static async Task Send(IAnalyticsService service, BaseEvent logEvent)
    {
        try
        {
            await service.LogEvent(logEvent);
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Analytics, $"service={service.GetType().Name} message={failure.Message}");
        }
    }

    private static void Guard(Action call)
    {
        try
        {
            call();
        }
        catch (Exception failure)
        {
            QzvDebug.LogError(LogCat.Analytics, failure.Message);
        }
    }

    /// <summary>Tells which screen shows now and how many seconds it took.</summary>
    public static void SetScreen(string screenName, float loadingTime)
    {
        foreach (IAnalyticsService service in Services)
            service.SetScreen(screenName, loadingTime);
    }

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
