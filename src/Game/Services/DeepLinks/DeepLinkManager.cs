using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Backend.BrainCloud;
using Tilewind.Player;
using Tilewind.Services.Analytics.Events;

namespace Tilewind.Services.DeepLinks;

/// <summary>Keeps the links in their order of arrival, each once, and offers the first to its listeners.</summary>
/// <remarks>
/// Gift links survive the end of the program: the URL is in the saved game until the gift is granted, and from then on its uid,
/// until the backend has consumed it. The two lists are the manager's own until a player is loaded, and the player's afterwards.
/// </remarks>
public sealed class DeepLinkManager : IDeepLinkManager, IDeepLinkNotifier, IContextInitializable, IContextReleasable
{
    private const string ExecutedTwiceError =
        "Attempt to mark as executed already executed and pending to be consumed deeplink: ";

    private readonly HashSet<IDeepLinkProvider> _providers = [];
    private readonly HashSet<IDeepLinkListener> _listeners = [];
    private readonly List<DeepLinkData> _deepLinksQueue = [];

    private List<string> _pendingToBeExecuted = [];
    private List<string> _pendingToBeConsumed = [];
    private DeepLinkData _currentDeepLink;
    private bool _started;
    private BrainCloudManager _brainCloudManager = null!;
    private IPlayerManager? _playerManager;
    private IAccountManager? _accountManager;

    public IReadOnlyList<string> PendingToBeExecutedDeepLinks => _pendingToBeExecuted;

    public IReadOnlyList<string> PendingToBeConsumedDeepLinks => _pendingToBeConsumed;

    public void InitializeByContext(IContext context) => _brainCloudManager = context.Resolve<BrainCloudManager>();

    public void ReleaseByContext(IContext context)
    {
        _accountManager?.ProfileUpdated -= OnProfileUpdated;
        _deepLinksQueue.Clear();
        _currentDeepLink = default;
        foreach (IDeepLinkListener listener in _listeners.ToArray())
            listener.ReleaseByContext(context);

        foreach (IDeepLinkProvider provider in _providers)
            provider.Release();

        _listeners.Clear();
        _providers.Clear();
    }

    public void Init(IPlayerManager playerManager, IAccountManager accountManager)
    {
        (_playerManager, _accountManager) = (playerManager, accountManager);
        if (playerManager.Player is not null)
            OnProfileUpdated(accountManager.LocalPlayer!);
        else
            UpdateCurrentDeepLink();

        accountManager.ProfileUpdated -= OnProfileUpdated;
        accountManager.ProfileUpdated += OnProfileUpdated;
    }

    public void Start()
    {
        _started = true;

        // The game can't be saved while it loads, which is when its launch link arrives.
        if (_pendingToBeExecuted.Count > 0)
            _playerManager?.MarkDirty(force: true);

        UpdateCurrentDeepLink();
    }

    public void AddProvider(IDeepLinkProvider provider)
    {
        provider.Initialize(this);
        _providers.Add(provider);
    }

    public void AddListener(IDeepLinkListener listener) => _listeners.Add(listener);

    public void RemoveListener(IDeepLinkListener listener) => _listeners.Remove(listener);

    public void OnApplicationFocus(bool focus)
    {
        foreach (IDeepLinkProvider provider in _providers)
            provider.OnApplicationFocus(focus);
    }

    public void Notify(string url, DeepLinkSource source)
    {
        DeepLinkData link = DeepLinkFactory.GenerateFromUrl(url);
        if (link.Type == DeepLinkType.None)
        {
            LogError($"Couldn't generate deep link data from: {url}");
            return;
        }

        Analytics.Analytics.LogEvent(new DeepLinkReceivedEvent(link.Type.ToString(), url, source.ToString()));
        if (_deepLinksQueue.Contains(link))
        {
            LogError($"Attempt to apply already queued deeplink: {link}");

            // A gift stays queued while the backend has not decided on it, and the player asks for it again.
            UpdateCurrentDeepLink();
            return;
        }

        if (link.Type is DeepLinkType.BuddyGift or DeepLinkType.GenericGift && !_pendingToBeExecuted.Contains(url))
            _pendingToBeExecuted.Add(url);

        _deepLinksQueue.Add(link);
        if (_playerManager is null)
            return;

        _playerManager.MarkDirty(force: false);
        UpdateCurrentDeepLink();
    }

    public void UpdateCurrentDeepLink()
    {
        if (_listeners.Count == 0 || !_started)
            return;

        if (!_deepLinksQueue.Contains(_currentDeepLink))
        {
            RestorePendingGift();
            _currentDeepLink = _deepLinksQueue.FirstOrDefault();
        }

        DeepLinkData link = _currentDeepLink;
        if (link == default)
            return;

        foreach (IDeepLinkListener listener in _listeners.ToArray())
            listener.OnDeepLinkData(link);
    }

    public void MarkAsExecuted(DeepLinkData link, string consumeUid)
    {
        if (_pendingToBeExecuted.Remove(link.Url) && consumeUid.Length > 0)
        {
            if (_pendingToBeConsumed.Contains(consumeUid))
                LogError($"{ExecutedTwiceError}{link}, {consumeUid}");
            else
                _pendingToBeConsumed.Add(consumeUid);

            ConsumeDeeplinkAsync(consumeUid, onConsumed: null).Forget();
        }

        Finish(link);
    }

    public void MarkAsInvalid(DeepLinkData link)
    {
        _pendingToBeExecuted.Remove(link.Url);
        Finish(link);
    }

    private static void LogError(string message) => QzvDebug.LogError(LogCat.DeepLink, message);

    /// <summary>Moves the entries into the player's list, and goes on with that list. Returns whether it lacked any.</summary>
    private static bool Adopt(ref List<string> own, List<string> saved)
    {
        string[] missing = [.. own.Except(saved)];
        saved.AddRange(missing);
        own = saved;
        return missing.Length > 0;
    }

    /// <summary>Queues the oldest saved gift link, if no other link waits.</summary>
    private void RestorePendingGift()
    {
        if (_deepLinksQueue.Count > 0 || _pendingToBeExecuted.Count == 0)
            return;

        DeepLinkData saved = DeepLinkFactory.GenerateFromUrl(_pendingToBeExecuted[0]);
        if (saved != default)
            _deepLinksQueue.Add(saved);
    }

    private void Finish(DeepLinkData link)
    {
        _playerManager?.MarkDirty(force: false);
        if (_currentDeepLink == link)
            _currentDeepLink = default;
        else
            LogError($"Deeplink execution order was broken, current: {_currentDeepLink}, requested to remove: {link}");

        if (!_deepLinksQueue.Remove(link))
            LogError($"Attempt to mark as executed missing in queue to execute deeplink: {link}");

        UpdateCurrentDeepLink();
    }

    private void OnProfileUpdated(IPlayer player)
    {
        bool hasNewLinks = Adopt(ref _pendingToBeExecuted, player.PendingToBeExecutedDeepLinks);
        bool hasNewUids = Adopt(ref _pendingToBeConsumed, player.PendingToBeConsumedDeepLinks);
        if (hasNewLinks || hasNewUids)
            _playerManager!.MarkDirty(force: true);

        ConsumePending();
        UpdateCurrentDeepLink();
    }

    /// <summary>Consumes the pending uids one after another, until one fails.</summary>
    private void ConsumePending()
    {
        if (_pendingToBeConsumed.Count > 0)
            ConsumeDeeplinkAsync(_pendingToBeConsumed[0], ConsumePending).Forget();
    }

    /// <summary>Saves the game and then consumes the uid, so that a consumed gift is never missing from the save.</summary>
    private async Task ConsumeDeeplinkAsync(string uid, Action? onConsumed)
    {
        if (!CanConsume())
            await Frames.Until(CanConsume);

        if (!(await _playerManager!.TryToSave(force: true)).IsStored)
            return;

        _brainCloudManager.ConsumeDeeplink(uid, _ => OnConsumed(), () => LogError($"Couldn't consume deeplink: {uid}"));

        bool CanConsume() => _started && _brainCloudManager.IsAuthenticated && !_accountManager!.RemoteProgressSelected;

        void OnConsumed()
        {
            _pendingToBeConsumed.Remove(uid);
            onConsumed?.Invoke();
            _playerManager.MarkDirty(force: false);
        }
    }
}
