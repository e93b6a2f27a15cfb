namespace Tilewind.Services.Analytics;

/// <summary>A service that records what happens in the game.</summary>
public interface IAnalyticsService
{
    void Initialize();

    Task LogEvent(BaseEvent logEvent);

    void SetScreen(string screenName, float loadingTime);

    /// <summary>Where servers reach this device.</summary>
    void SetNotificationToken(string token);

    void Restart();

    /// <summary>Sends at once what the service has gathered.</summary>
    void PushEvents();
}
