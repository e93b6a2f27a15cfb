/*
 * Implements IProductAnalyticsClient in memory: events and purchases become journal entries, user
 * properties keep their latest value, and the settings are stored for reading back.
 */
namespace Tilewind.Services.Analytics.Clients;

/// <summary>Keeps product analytics in a journal. Keys and receipts are discarded.</summary>
public sealed class LocalProductAnalyticsClient : IProductAnalyticsClient
{
    /// <summary>
    /// Purchases share the journal with events, and this name lets Journal.Named pick them out.
    /// </summary>
    public const string RevenueEntryName = "revenue";

    public AnalyticsJournal Journal { get; } = new();

    public bool TracksSessionEvents { get; set; }

    public bool IsLogging { get; set; }

    public bool UsesAdvertisingIdForDeviceId { get; set; }

    public IReadOnlyDictionary<string, bool>? TrackingOptions { get; private set; }

    public bool IsStarted { get; private set; }

    /// <summary>How often an upload was asked for.</summary>
    public int Uploads { get; private set; }

    public void SetTrackingOptions(IReadOnlyDictionary<string, bool> options) => TrackingOptions = options;

    public void Start(string apiKey) => IsStarted = true;

    public void SetUserId(string userId) => Journal.UserId = userId;

    public void SetUserProperty(string name, object? value) => Journal.SetUserProperty(name, value);

    public void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters) => Journal.Add(name, parameters);

    /// <summary>
    /// Copies the properties, so the caller's dictionary stays unchanged; product, quantity and
    /// price replace properties of the same name.
    /// </summary>
    public void LogRevenue(Revenue revenue, IReadOnlyDictionary<string, object?> properties) =>
        Journal.Add(RevenueEntryName, new OrderedDictionary<string, object?>(properties)
        {
            ["product"] = revenue.Product,
            ["quantity"] = revenue.Quantity,
            ["price"] = revenue.Price,
        });

    /// <summary>
    /// LogEvent has already written to the journal, so there is no queue to send and the request is
    /// just counted.
    /// </summary>
    public void UploadEvents() => Uploads++;
}
