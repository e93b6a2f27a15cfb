/*
 * Connects the game to the marketing client for one context at a time. InitializeByContext
 * attaches to the client's events, then either starts the client or, if a start has already
 * succeeded, refreshes the user id and publishes the config overrides through the event
 * dispatcher. The static values record that start across managers. User attributes take a separate
 * path: SetUserProperty stores them, and the first of a batch schedules one delayed send.
 */
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.App.Platform;
using Tilewind.Services.Analytics.Clients;

namespace Tilewind.Services.Analytics;

/// <summary>Starts the marketing library once per process, batches user attributes, and publishes config overrides.</summary>
public sealed class LeanplumManager(IMarketingClient client) : IContextInitializable, IContextReleasable
{
    public const string ConfigOverridesVariable = "Config_Overrides";

    private const double BatchSeconds = 0.1;

    /// <summary>
    /// Written by OnStarted. A failed start leaves it false, so the next InitializeByContext tries
    /// again.
    /// </summary>
    private static readonly ProcessValue<bool> s_initialized = new(false);
    private static readonly ProcessValue<bool> s_initializationPending = new(false);

    /// <summary>Never emptied: every update sends all attributes.</summary>
    private readonly Dictionary<string, object?> _cachedUserProperties = [];

    private IEventDispatcher? _eventDispatcher;
    private bool _pendingUpdate;

    public void InitializeByContext(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Removing the handler first leaves one subscription when the same manager is initialized
        // twice.
        client.VariablesChanged -= PublishVariables;
        client.VariablesChanged += PublishVariables;
        if (s_initialized.Value)
        {
            if (client.UserId != MultiDevice.GetUserId())
                client.UserId = MultiDevice.GetUserId();

            // The client may hold variables from the earlier start already, so this manager does
            // not wait for a change to publish them.
            PublishVariables();
        }
        else if (!s_initializationPending.Value)
        {
            Start();
        }
    }

    /// <summary>The library outlives a restart of the game, and must not keep this manager alive.</summary>
    public void ReleaseByContext(IContext context) => client.VariablesChanged -= PublishVariables;

    /// <summary>Sends the attribute together with all others that are set within 100 ms. A null value is ignored.</summary>
    public void SetUserProperty(string name, object? value)
    {
        if (value is null)
            return;

        _cachedUserProperties[name] = value;
        if (!_pendingUpdate)
            TryUpdateUserProperties().Forget();
    }

    /// <summary>Sends all attributes now.</summary>
    public void UpdateUserProperties()
    {
        if (_cachedUserProperties.Count > 0)
            client.SetUserAttributes(_cachedUserProperties);
    }

    /// <summary>
    /// Being static, this handler ties no manager to the client. The pending mark is cleared on
    /// failure too, which is what permits a retry.
    /// </summary>
    private static void OnStarted(bool success)
    {
        s_initialized.Value = success;
        s_initializationPending.Value = false;
    }

    private void Start()
    {
        // Set before the client starts, so a context that is initialized before the answer arrives
        // does not start it again.
        s_initializationPending.Value = true;
        client.SetAppVersion(PlatformUtil.GetAppVersion());
        client.SetAppIdForProductionMode(ServiceSettings.Current.LeanPlumAppId, ServiceSettings.Current.LeanPlumProductionKey);
        client.Started -= OnStarted;
        client.Started += OnStarted;
        client.Start(MultiDevice.GetUserId());
    }

    private async Task TryUpdateUserProperties()
    {
        _pendingUpdate = true;
        await Frames.Delay(BatchSeconds);
        // Cleared before the send, so an attribute set from here on schedules a batch of its own.
        _pendingUpdate = false;
        UpdateUserProperties();
    }

    private void PublishVariables()
    {
        // A missing variable, or one that is not a dictionary, publishes nothing.
        if (_eventDispatcher is null
            || client.Variables.GetValueOrDefault(ConfigOverridesVariable) is not IReadOnlyDictionary<string, object?> overrides)
            return;

        LeanplumVariablesChangedEvent message = _eventDispatcher.GetMessage<LeanplumVariablesChangedEvent>();
        message.Set(overrides);
        _eventDispatcher.TriggerEvent(message);
    }
}
