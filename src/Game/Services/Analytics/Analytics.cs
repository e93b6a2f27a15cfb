using System.Collections;
using System.Text.Json;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;
using Tilewind.Services.Analytics.Events.Purchases;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Services.Analytics;

/// <summary>The entry point for all analytics: it hands each call to every service, in the order they were added.</summary>
/// <remarks>
/// Events are cached until <see cref="InitializeAsync"/> has finished, and again after <see cref="Restart"/>. Everything here
/// is meant for the main thread.
/// </remarks>
public static class Analytics
{
    /// <summary>The cache key that means all services.</summary>
    public const string BaseServiceName = nameof(IAnalyticsService);

    private static readonly ProcessValue<List<IAnalyticsService>> s_services =
        ProcessValue<List<IAnalyticsService>>.MadeBy(static () => []);

    private static readonly ProcessValue<List<CachedEventEntry>> s_cachedEvents =
        ProcessValue<List<CachedEventEntry>>.MadeBy(static () => []);

    private static readonly ProcessValue<bool> s_initialized = new(false);

    private static List<IAnalyticsService> Services => s_services.Value;

    private static List<CachedEventEntry> CachedEvents => s_cachedEvents.Value;

    public static void AddService(IAnalyticsService service)
    {
        if (!Services.Contains(service))
            Services.Add(service);
    }

    /// <summary>Initialises the services, one a frame, and then sends the cached events.</summary>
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
        foreach (CachedEventEntry entry in CachedEvents)
            Send(entry);

        CachedEvents.Clear();
    }

    public static void InitializeWithContext(IContext appController) =>
        Services.ForEach(service => Guard(() => service.InitializeWithContext(appController)));

    /// <summary>Drops the services; the next start of the game adds new ones. Cached events are kept for those.</summary>
    public static void Restart()
    {
        s_initialized.Value = false;
        Services.ForEach(static service => service.Restart());
        Services.Clear();
    }

    /// <summary>Does not wait for the services. A failure of one is logged and does not affect the others.</summary>
    public static void LogEvent(BaseEvent logEvent) =>
        SendOrCache(new CachedEventEntry(BaseServiceName, logEvent), nameof(LogEvent));

    /// <summary>Sends an event to one service alone. Without such a service the event is dropped.</summary>
    public static void LogEventIntoSpecificService<TService>(BaseEvent logEvent)
        where TService : IAnalyticsService =>
        SendOrCache(new CachedEventEntry(typeof(TService).Name, logEvent), nameof(LogEventIntoSpecificService));

    public static void LogIapCurrency(IAPPurchaseEvent iapEvent) =>
        Services.ForEach(service => Guard(() => service.LogIapCurrency(iapEvent)));

    public static void SetUserId(string userId) => Services.ForEach(service => service.SetUserId(userId));

    /// <summary>Reports the screen that is shown now and the seconds that the change took.</summary>
    public static void SetScreen(string screenName, float loadingTime) =>
        Services.ForEach(service => service.SetScreen(screenName, loadingTime));

    public static void SetUserProperty(string name, string? value) =>
        Services.ForEach(service => service.SetUserProperty(name, value));

    public static void SetUserProperty(string name, bool value) =>
        Services.ForEach(service => service.SetUserProperty(name, value));

    public static void SetUserProperty(string name, double value) =>
        Services.ForEach(service => service.SetUserProperty(name, value));

    public static void SetUserProperty(string name, float value) =>
        Services.ForEach(service => service.SetUserProperty(name, value));

    public static void SetUserProperty(string name, int value) =>
        Services.ForEach(service => service.SetUserProperty(name, value));

    public static void SetUserProperty(string name, long value) =>
        Services.ForEach(service => service.SetUserProperty(name, value));

    public static void OnPauseChanged(bool pause) => Services.ForEach(service => service.OnPauseChanged(pause));

    public static void SetNotificationToken(string token) => Services.ForEach(service => service.SetNotificationToken(token));

    /// <summary>Sets the length of a pause, in seconds, after which a new session begins.</summary>
    public static void SetSessionTimeout(double maxSleptTime) =>
        Services.ForEach(service => service.SetSessionTimeout(maxSleptTime));

    public static void PushEvents() => Services.ForEach(static service => service.PushEvents());

    /// <summary>Returns a random id followed by the local time in ticks.</summary>
    public static string GenerateEventId() => $"{Guid.NewGuid()}_{GameLoop.Current.Clock.GetLocalNow().Ticks}";

    /// <summary>Returns the parameters as one line for the log.</summary>
    public static string GetEventParametersToLog(BaseEvent logEvent) => logEvent.HasParameters
        ? string.Join(',', logEvent.EventParameters.Select(static parameter => $"{parameter.Key}:{parameter.Value}"))
        : "No Params";

    /// <summary>Returns a copy in which lists and dictionaries are replaced by their JSON text.</summary>
    public static IReadOnlyDictionary<string, object?> ConvertEventParams(IReadOnlyDictionary<string, object?> parameters)
    {
        var converted = new OrderedDictionary<string, object?>(parameters.Count);
        foreach ((string key, object? value) in parameters)
            converted.Add(key, value is IList or IDictionary ? JsonSerializer.Serialize(value, GameJson.Options) : value);

        return converted;
    }

    /// <summary>Returns a copy of the event's parameters, followed by the current hardware usage.</summary>
    /// <exception cref="ArgumentException">The event has a parameter with the name of a hardware reading.</exception>
    public static async Task<IReadOnlyDictionary<string, object?>> GetExtendedEventParamsWithPerformanceInfo(BaseEvent logEvent)
    {
        if (AppDefinesConverter.EngineEditor || !logEvent.HasParameters)
            return logEvent.EventParameters;

        var extended = new OrderedDictionary<string, object?>(logEvent.EventParameters);
        foreach ((string key, object value) in await PerformanceMetricsManager.GetHardwareUsageInformation())
            extended.Add(key, value);

        return extended;
    }

    private static void SendOrCache(CachedEventEntry entry, string caller)
    {
        if (!GameLoop.Current.OnMainThread)
            EngineLog.Warning($"Calling Analytics {caller} from non-main thread");

        if (s_initialized.Value)
            Send(entry);
        else
            CachedEvents.Add(entry);
    }

    private static void Send(CachedEventEntry entry)
    {
        if (entry.ServiceName == BaseServiceName)
            Services.ForEach(service => DeliverAsync(service, entry.Event).Forget());
        else if (Services.Find(service => service.GetType().Name == entry.ServiceName) is { } only)
            DeliverAsync(only, entry.Event).Forget();
    }

    private static async Task DeliverAsync(IAnalyticsService service, BaseEvent logEvent)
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
}
