/*
 * Implements IAttributionClient in memory: events and purchases are added to the journal as
 * entries, while a global property or user id replaces its former value.
 */
using Engine.Devices;

namespace Tilewind.Services.Analytics.Clients;

/// <summary>Keeps attribution analytics in a journal. Receipts are discarded.</summary>
public sealed class LocalAttributionClient : IAttributionClient
{
    public AnalyticsJournal Journal { get; } = new();

    public bool IsStarted { get; private set; }

    public void Start() => IsStarted = true;

    public void SetCustomUserId(string userId) => Journal.UserId = userId;

    public void SetGlobalProperty(string name, string value) => Journal.SetUserProperty(name, value);

    public void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters) => Journal.Add(name, parameters);

    /// <summary>
    /// Works on a copy, so the caller's attributes stay unchanged. The indexers replace an
    /// attribute that is already named product or is_restored.
    /// </summary>
    public void LogPurchase(StoreProduct product, IReadOnlyDictionary<string, object?> attributes, bool isRestored) =>
        Journal.Add(EventNames.Iap, new OrderedDictionary<string, object?>(attributes)
        {
            ["product"] = product.StoreId,
            ["is_restored"] = isRestored,
        });
}
