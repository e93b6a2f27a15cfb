using Engine.Devices;

namespace Tilewind.Services.Analytics.Clients;

/// <summary>The client library of the install-attribution service, as <see cref="SingularWrapper"/> uses it.</summary>
public interface IAttributionClient
{
    void Start();

    void SetCustomUserId(string userId);

    /// <summary>Sets a property that goes with every event, replacing one of the same name.</summary>
    void SetGlobalProperty(string name, string value);

    void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters);

    void LogPurchase(StoreProduct product, IReadOnlyDictionary<string, object?> attributes, bool isRestored);
}
