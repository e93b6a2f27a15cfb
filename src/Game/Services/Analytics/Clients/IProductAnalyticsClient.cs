namespace Tilewind.Services.Analytics.Clients;

/// <summary>What <see cref="AmplitudeWrapper"/> needs of the client library of the product-analytics service.</summary>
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
