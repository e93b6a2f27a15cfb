/*
 * Implements IMarketingClient in memory: Start stores the user and reports success at once,
 * tracked events and attributes go to the journal, and SetVariable makes the change that the game
 * learns of through VariablesChanged.
 */
namespace Tilewind.Services.Analytics.Clients;

/// <summary>Keeps marketing analytics in a journal. Keys are discarded.</summary>
public sealed class LocalMarketingClient : IMarketingClient
{
    private readonly Dictionary<string, object?> _variables = [];

    public event Action<bool>? Started;

    public event Action? VariablesChanged;

    public AnalyticsJournal Journal { get; } = new();

    public string? UserId
    {
        get => Journal.UserId;
        set => Journal.UserId = value;
    }

    public IReadOnlyDictionary<string, object?> Variables => _variables;

    public string? AppVersion { get; private set; }

    public bool IsInProductionMode { get; private set; }

    /// <summary>How often the user's attributes were sent.</summary>
    public int AttributeUpdates { get; private set; }

    /// <summary>Does what an operator does in the service's console.</summary>
    public void SetVariable(string name, object? value)
    {
        _variables[name] = value;
        // Raised after the value is stored, so a handler that reads Variables sees it. Setting an
        // equal value raises it too.
        VariablesChanged?.Invoke();
    }

    public void SetAppVersion(string version) => AppVersion = version;

    public void SetAppIdForProductionMode(string appId, string productionKey) => IsInProductionMode = true;

    public void Start(string userId)
    {
        // Set before the event, so that its handlers can read the user id. They run inside this
        // call and must be attached before it.
        UserId = userId;
        Started?.Invoke(true);
    }

    public void SetUserAttributes(IReadOnlyDictionary<string, object?> attributes)
    {
        // Counts calls, not attributes: one call with five attributes adds 1.
        AttributeUpdates++;
        foreach ((string name, object? value) in attributes)
            Journal.SetUserProperty(name, value);
    }

    public void Track(string name, IReadOnlyDictionary<string, object?> parameters) => Journal.Add(name, parameters);

    public void TrackPurchase(string name, double value, string? currencyCode, IReadOnlyDictionary<string, object?> parameters) =>
        Journal.Add(name, new OrderedDictionary<string, object?>(parameters) { ["value"] = value, ["currency"] = currencyCode });
}
