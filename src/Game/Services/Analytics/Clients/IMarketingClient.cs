namespace Tilewind.Services.Analytics.Clients;

/// <summary>The client library of the marketing service, as the game uses it. It outlives a restart.</summary>
public interface IMarketingClient
{
    /// <summary>Raised when <see cref="Start"/> has ended, with whether it succeeded.</summary>
    event Action<bool>? Started;

    event Action? VariablesChanged;

    string? UserId { get; set; }

    /// <summary>The values that operators have set in the service's console.</summary>
    IReadOnlyDictionary<string, object?> Variables { get; }

    void SetAppVersion(string version);

    void SetAppIdForProductionMode(string appId, string productionKey);

    void Start(string userId);

    void SetUserAttributes(IReadOnlyDictionary<string, object?> attributes);

    void Track(string name, IReadOnlyDictionary<string, object?> parameters);

    void TrackPurchase(string name, double value, string? currencyCode, IReadOnlyDictionary<string, object?> parameters);
}
