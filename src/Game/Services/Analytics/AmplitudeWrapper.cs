/*
 * Passes events, purchases and user properties to the product-analytics client, and holds events
 * and properties back until a user id has been set. Initialize configures and starts the client;
 * SetUserId then schedules BecomeReady, which raises the ready flag, replays the caches and
 * uploads. From then on LogEvent and SetOrCache go straight to the client. Purchases are not
 * cached: they are refused until the service is ready.
 */
using Tilewind.App.Constants;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.Analytics.Events.Purchases;

namespace Tilewind.Services.Analytics;

/// <summary>The product-analytics service.</summary>
/// <remarks>It is ready at the end of the frame after <see cref="SetUserId"/>; until then it caches what it is given.</remarks>
public sealed class AmplitudeWrapper(IProductAnalyticsClient client) : IAnalyticsService
{
    private static readonly string[] s_trackingOptions =
        ["disableCity", "disableIPAddress", "disableIDFV", "disableIDFA", "disableCountry", "disableCarrier", "disableADID"];

    /// <summary>
    /// Parameters are kept as they were when the event was logged, so hardware readings are not
    /// taken again at replay. Events replay in the order they were added; the event is the key, so
    /// Add throws if it is already held.
    /// </summary>
    private readonly OrderedDictionary<BaseEvent, IReadOnlyDictionary<string, object?>> _cachedEvents = [];
    /// <summary>
    /// Analytics passes properties on without caching them, so these lists are what keeps values
    /// set before the service is ready. There is one list for each type, so a value keeps its type
    /// until replay.
    /// </summary>
    private readonly List<(string Name, string? Value)> _cachedUserPropertiesString = [];
    private readonly List<(string Name, bool Value)> _cachedUserPropertiesBool = [];
    private readonly List<(string Name, double Value)> _cachedUserPropertiesDouble = [];
    private readonly List<(string Name, int Value)> _cachedUserPropertiesInt = [];
    private readonly List<(string Name, long Value)> _cachedUserPropertiesLong = [];
    private readonly List<(string Name, float Value)> _cachedUserPropertiesFloat = [];
    /// <summary>
    /// Nothing here sets it back to false, so the caches fill only before the first BecomeReady.
    /// </summary>
    private bool _isInitialized;

    public void Initialize()
    {
        client.TracksSessionEvents = true;
        // Every option is passed with the value false, before the client is started.
        client.SetTrackingOptions(s_trackingOptions.ToDictionary(static option => option, static _ => false));
        if (!AppDefinesConverter.QzvDebugBuild)
        {
            client.Start(ServiceSettings.Current.AmplitudeApiKey);
            return;
        }

        client.IsLogging = AppDefinesConverter.AmplitudeLogs;
        client.Start(ServiceSettings.Current.AmplitudeDebugApiKey);
    }

    public void SetUserId(string userId)
    {
        // The id reaches the client now, ahead of the replay, so cached events are logged after it
        // is set.
        client.SetUserId(userId);
        client.UsesAdvertisingIdForDeviceId = true;
        client.UploadEvents();
        GameLoop.Current.PostToEndOfFrame(() =>
        {
            // A later change of user finds the flag set and replays nothing. Two calls before
            // readiness can both schedule BecomeReady; the second run finds empty caches and only
            // uploads again.
            if (!_isInitialized)
                GameLoop.Current.PostToEndOfFrame(BecomeReady);
        });
    }

    public async Task LogEvent(BaseEvent logEvent)
    {
        IReadOnlyDictionary<string, object?> parameters = await Analytics.GetExtendedEventParamsWithPerformanceInfo(logEvent);
        // Checked after the await, so an event that was begun before the service became ready but
        // finishes later goes straight to the client.
        if (_isInitialized)
            client.LogEvent(logEvent.EventName, Analytics.ConvertEventParams(parameters));
        else
            _cachedEvents.Add(logEvent, parameters);
    }

    public void LogIapCurrency(IAPPurchaseEvent iapEvent)
    {
        // The purchase is dropped here with an error in the log, so the user id has to be set well
        // before the first purchase is reported.
        if (!_isInitialized)
        {
            EngineLog.Error("Tracking IAP when Amplitude is not initialized yet");
            return;
        }

        (string? receipt, string? signature) = AppDefinesConverter.EngineIos
            ? (iapEvent.Payload, null)
            : (iapEvent.PurchaseDataJson, iapEvent.Signature);
        // On iOS the receipt is the payload and there is no signature; elsewhere it is the
        // purchase data JSON with its signature.
        client.LogRevenue(
            new Revenue(iapEvent.StoreProductId, iapEvent.Amount, iapEvent.Price, receipt, signature),
            new OrderedDictionary<string, object?>
            {
                [CustomEventParameters.PurchaseSource] = iapEvent.PurchaseSource,
                [CustomEventParameters.PurchasePath] = iapEvent.PurchasePathString,
                [CustomEventParameters.ProductId] = iapEvent.ProductId,
            });
    }

    public void SetUserProperty(string propertyName, string? propertyValue) =>
        SetOrCache(_cachedUserPropertiesString, propertyName, propertyValue);

    public void SetUserProperty(string propertyName, bool propertyValue) =>
        SetOrCache(_cachedUserPropertiesBool, propertyName, propertyValue);

    public void SetUserProperty(string propertyName, double propertyValue) =>
        SetOrCache(_cachedUserPropertiesDouble, propertyName, propertyValue);

    public void SetUserProperty(string propertyName, float propertyValue) =>
        SetOrCache(_cachedUserPropertiesFloat, propertyName, propertyValue);

    public void SetUserProperty(string propertyName, int propertyValue) =>
        SetOrCache(_cachedUserPropertiesInt, propertyName, propertyValue);

    public void SetUserProperty(string propertyName, long propertyValue) =>
        SetOrCache(_cachedUserPropertiesLong, propertyName, propertyValue);

    public void PushEvents() => client.UploadEvents();

    private void SetOrCache<T>(List<(string Name, T Value)> cache, string name, T value)
    {
        if (_isInitialized)
            client.SetUserProperty(name, value);
        else
            cache.Add((name, value));
    }

    private void BecomeReady()
    {
        // Raised before the loops, so a call made during the replay goes to the client instead of
        // changing a collection that is being enumerated.
        _isInitialized = true;
        foreach ((BaseEvent cached, IReadOnlyDictionary<string, object?> parameters) in _cachedEvents)
            client.LogEvent(cached.EventName, parameters);

        _cachedEvents.Clear();
        // Properties replay type by type, not in the order of the calls. If a name was set to the
        // int 1 and then to the double 1.5, the double goes out first and the int last, so keep to
        // one type for each name.
        Replay(_cachedUserPropertiesString);
        Replay(_cachedUserPropertiesBool);
        Replay(_cachedUserPropertiesDouble);
        Replay(_cachedUserPropertiesInt);
        Replay(_cachedUserPropertiesLong);
        Replay(_cachedUserPropertiesFloat);
        client.UploadEvents();
    }

    private void Replay<T>(List<(string Name, T Value)> cache)
    {
        foreach ((string name, T value) in cache)
            client.SetUserProperty(name, value);

        cache.Clear();
    }
}
