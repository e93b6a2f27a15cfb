using Tilewind.App.Contexts;
using Tilewind.Services.Analytics.Events.Purchases;

namespace Tilewind.Services.Analytics;

/// <summary>A destination of analytics. A service implements the operations that it has a use for; the rest do nothing.</summary>
public interface IAnalyticsService
{
    void Initialize()
    {
    }

    /// <summary>Called after the login, with the application context.</summary>
    void InitializeWithContext(IContext appController)
    {
    }

    void SetUserId(string userId)
    {
    }

    Task LogEvent(BaseEvent logEvent);

    void LogIapCurrency(IAPPurchaseEvent iapEvent)
    {
    }

    /// <summary>Called after a screen change, with the seconds that it took.</summary>
    void SetScreen(string screenName, float loadingTime)
    {
    }

    void SetUserProperty(string propertyName, string? propertyValue)
    {
    }

    void SetUserProperty(string propertyName, bool propertyValue)
    {
    }

    void SetUserProperty(string propertyName, double propertyValue)
    {
    }

    void SetUserProperty(string propertyName, float propertyValue)
    {
    }

    void SetUserProperty(string propertyName, int propertyValue)
    {
    }

    void SetUserProperty(string propertyName, long propertyValue)
    {
    }

    /// <summary>The game restarts, and this object will not be used again.</summary>
    void Restart()
    {
    }

    void OnPauseChanged(bool pause)
    {
    }

    void SetNotificationToken(string token)
    {
    }

    /// <summary>Sets the length of a pause, in seconds, after which a new session begins.</summary>
    void SetSessionTimeout(double maxSleptTime)
    {
    }

    /// <summary>Sends at once the events that the service has batched.</summary>
    void PushEvents()
    {
    }
}
