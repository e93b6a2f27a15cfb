namespace Tilewind.Services.Analytics.Clients;

/// <summary>The client library of the product-analytics service, as <see cref="AmplitudeWrapper"/> uses it.</summary>
public interface IProductAnalyticsClient
{
    /// <summary>Whether the library logs the start and end of app sessions by itself.</summary>
    bool TracksSessionEvents { get; set; }

    bool IsLogging { get; set; }

    bool UsesAdvertisingIdForDeviceId { get; set; }

    void SetTrackingOptions(IReadOnlyDictionary<string, bool> options);

    void Start(string apiKey);

    void SetUserId(string userId);

    void SetUserProperty(string name, object? value);

    void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters);

    void LogRevenue(Revenue revenue, IReadOnlyDictionary<string, object?> properties);

    void UploadEvents();
}
