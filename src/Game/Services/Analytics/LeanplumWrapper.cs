/*
 * Passes analytics events, purchases and user properties to the marketing client, the properties
 * by way of LeanplumManager. Before InitializeWithContext has run, events and properties go into
 * two caches; that method resolves the manager, opens the direct path and then replays both
 * caches. It also subscribes to the account's email changes, and Restart ends that subscription.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Player;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.Analytics.Events.Purchases;

namespace Tilewind.Services.Analytics;

/// <summary>The marketing-automation service.</summary>
/// <remarks>It is ready after <see cref="InitializeWithContext"/>; until then it caches what it is given.</remarks>
public sealed class LeanplumWrapper(IMarketingClient client) : IAnalyticsService
{
    private const string PurchaseName = "Purchase";

    /// <summary>
    /// Holds the parameters as they were computed when the event was logged, in the order in which
    /// they are replayed.
    /// </summary>
    private readonly OrderedDictionary<BaseEvent, IReadOnlyDictionary<string, object?>> _cachedEvents = [];
    private readonly Dictionary<string, object> _cachedUserProperties = [];
    private LeanplumManager? _leanplumManager;
    private IAccountManager? _accountManager;
    private bool _isInitialized;

    public void InitializeWithContext(IContext appController)
    {
        _leanplumManager = appController.Resolve<LeanplumManager>();
        _accountManager = appController.Resolve<IAccountManager>();
        _accountManager.ProfileEmailUpdated -= OnProfileEmailUpdated;
        _accountManager.ProfileEmailUpdated += OnProfileEmailUpdated;
        // On the first initialization the flag below is still false, so the email joins the cached
        // properties and reaches the manager in the second loop.
        OnProfileEmailUpdated(_accountManager.Profile?.Email);

        // Set after the manager is resolved, because InnerSetUserProperty uses the manager without
        // a null check once this is true.
        _isInitialized = true;
        foreach ((BaseEvent cached, IReadOnlyDictionary<string, object?> parameters) in _cachedEvents)
            client.Track(cached.EventName, parameters);

        _cachedEvents.Clear();
        foreach ((string name, object value) in _cachedUserProperties)
            _leanplumManager.SetUserProperty(name, value);

        _cachedUserProperties.Clear();
    }

    public async Task LogEvent(BaseEvent logEvent)
    {
        // The flag is tested after this wait, so an event logged before initialization is tracked
        // directly if its parameters are ready later.
        IReadOnlyDictionary<string, object?> parameters = await Analytics.GetExtendedEventParamsWithPerformanceInfo(logEvent);
        if (_isInitialized)
            client.Track(logEvent.EventName, Analytics.ConvertEventParams(parameters));
        else
            _cachedEvents.Add(logEvent, parameters);
    }

    public void LogIapCurrency(IAPPurchaseEvent iapEvent)
    {
        // A purchase is not cached as events and properties are: before initialization it is
        // logged as an error and dropped.
        if (!_isInitialized)
        {
            QzvDebug.LogError(LogCat.Leanplum, "Tracking IAP when Leanplum is not initialized yet");
            return;
        }

        // The service converts the value by the currency code, so the two must belong together.
        var parameters = new Dictionary<string, object?> { [CustomEventParameters.ProductId] = iapEvent.ProductId };
        client.TrackPurchase(PurchaseName, (double)iapEvent.LocalizePrice, iapEvent.IsoCurrency, parameters);
    }

    /// <summary>
    /// All the overloads end in InnerSetUserProperty. A null string is ignored there and does not
    /// clear an earlier value.
    /// </summary>
    public void SetUserProperty(string propertyName, string? propertyValue) => InnerSetUserProperty(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, bool propertyValue) => InnerSetUserProperty(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, double propertyValue) => InnerSetUserProperty(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, float propertyValue) => InnerSetUserProperty(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, int propertyValue) => InnerSetUserProperty(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, long propertyValue) => InnerSetUserProperty(propertyName, propertyValue);

    public void Restart()
    {
        // Null when the restart comes before InitializeWithContext, and then there is nothing to
        // detach.
        if (_accountManager is not null)
            _accountManager.ProfileEmailUpdated -= OnProfileEmailUpdated;
    }

    public void OnPauseChanged(bool pause)
    {
        // Sends the attributes without waiting for the manager's batch delay.
        if (pause)
            _leanplumManager?.UpdateUserProperties();
    }

    private void OnProfileEmailUpdated(string? email)
    {
        // An empty email leaves the property as it was.
        if (!string.IsNullOrEmpty(email))
            InnerSetUserProperty(AnalyticUserProperties.Email, email);
    }

    private void InnerSetUserProperty(string name, object? value)
    {
        if (value is null)
            return;

        // In the cache a later value replaces an earlier one of the same name, so one value per
        // name is replayed.
        if (_isInitialized)
            _leanplumManager!.SetUserProperty(name, value);
        else
            _cachedUserProperties[name] = value;
    }
}
