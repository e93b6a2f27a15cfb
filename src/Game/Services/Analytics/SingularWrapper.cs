/*
 * Forwards analytics calls to an attribution client. Events and purchases pass through with their
 * parameters, while user properties become global properties of the client. The typed overloads of
 * SetUserProperty turn their value into text and end in the string overload, which alone decides
 * whether a property is sent.
 */
using System.Globalization;
using Tilewind.App.Platform;
using Tilewind.Services.Analytics.Clients;
using Tilewind.Services.Analytics.Events.Purchases;

namespace Tilewind.Services.Analytics;

/// <summary>The install-attribution service. It is always ready, and takes user properties as texts.</summary>
public sealed class SingularWrapper(IAttributionClient client) : IAnalyticsService
{
    public void Initialize()
    {
        // The user id is set first, so that the client already has it when it starts.
        client.SetCustomUserId(MultiDevice.GetUserId());
        client.Start();
    }

    public void SetUserId(string userId) => client.SetCustomUserId(userId);

    public Task LogEvent(BaseEvent logEvent)
    {
        client.LogEvent(logEvent.EventName, logEvent.EventParameters);
        // The method is not async, so an exception from the client reaches the caller directly and
        // not through the task.
        return Task.CompletedTask;
    }

    public void LogIapCurrency(IAPPurchaseEvent iapEvent) =>
        client.LogPurchase(iapEvent.Product, iapEvent.EventParameters, isRestored: false);

    public void SetUserProperty(string propertyName, string? propertyValue)
    {
        // An empty value is skipped and not sent, so it can't clear a property that was set
        // earlier.
        if (!string.IsNullOrEmpty(propertyName) && !string.IsNullOrEmpty(propertyValue))
            client.SetGlobalProperty(propertyName, propertyValue);
    }

    public void SetUserProperty(string propertyName, bool propertyValue) => SetAsText(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, double propertyValue) => SetAsText(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, float propertyValue) => SetAsText(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, int propertyValue) => SetAsText(propertyName, propertyValue);

    public void SetUserProperty(string propertyName, long propertyValue) => SetAsText(propertyName, propertyValue);

    /// <summary>
    /// The invariant culture keeps 0.5 as "0.5" where the device's language would write "0,5". The
    /// text then selects the string overload, so the call does not come back here.
    /// </summary>
    private void SetAsText<T>(string name, T value)
        where T : IConvertible =>
        SetUserProperty(name, value.ToString(CultureInfo.InvariantCulture));
}
