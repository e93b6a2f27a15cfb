/*
 * Joins the game to the messaging service, from start-up to the unread count. Initialize resolves
 * the managers and must come first; it subscribes to connectivity and backend sign-in, and starts
 * the service at once or when the connection returns. Success sets a flag shared by the whole
 * process, starts the polling loop, signs the player in and answers the count requests that had to
 * wait. The methods that open a screen sign in and refresh the conversation's fields beforehand.
 * Restart ends the loop and the subscriptions, so that an instance left behind by a game restart
 * stops reacting.
 */
using Engine.Web;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Backend.BrainCloud;
using Tilewind.Core.Connectivity;
using Tilewind.Player;
using Tilewind.Services.HelpDesk.Messaging;

namespace Tilewind.Services.HelpDesk;

/// <summary>The help desk on a messaging service: starts it, fills the conversation's fields, and polls for replies.</summary>
/// <remarks>
/// The service is initialised once for the process, and tried again at each reconnection until that succeeds. Every restart of
/// the game makes a new instance of this class.
/// </remarks>
public sealed class ZendeskHelpDeskImplementation(IMessagingService service) : IHelpDeskImpl
{
    private const double MessageFetchIntervalInSeconds = 5;
    private const double RegionCheckSeconds = 10;

    private static readonly HashSet<string> s_zendeskSuspendedRegions = ["RU", "BY"];
    /// <summary>
    /// Static, so a new instance after a game restart finds it true and skips the service's own
    /// initialisation, but still starts its polling and sign-in.
    /// </summary>
    private static readonly ProcessValue<bool> s_initialized = new(false);

    /// <summary>The handlers that asked for the count before the service was initialised.</summary>
    private readonly List<Action<int>?> _onCountChangedList = [];
    private readonly HelpDeskSignIn _signIn = new(service);

    private IPlayerManager _playerManager = null!;
    private IAccountManager _accountManager = null!;
    private BrainCloudManager? _brainCloudManager;
    private Action<int>? _onCountChanged;
    private CancellationTokenSource? _pollingCts;

    private static bool IsConnected => ConnectivityStatusManager.ConnectivityReachable;

    public bool IsInitialized() => s_initialized.Value;

    /// <summary>
    /// Null keeps the handler that is set already. Polling asks for no count until there is one.
    /// </summary>
    public void SetUnreadCountChangedHandler(Action<int>? handler) => _onCountChanged = handler ?? _onCountChanged;

    public void Initialize(IContext context)
    {
        _playerManager = context.Resolve<IPlayerManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _brainCloudManager = context.Resolve<BrainCloudManager>();
        _signIn.Init(_accountManager, _brainCloudManager);
        // Drops the subscriptions of an earlier call, so that a second Initialize does not make
        // each event run its handler twice.
        Unsubscribe();
        ConnectivityStatusManager.ConnectivityChanged += OnConnectivityChanged;
        _brainCloudManager.OnAuthenticationFinished += OnBackendSignedIn;
        if (IsConnected)
            InitializeAsync().Forget();
    }

    public void Restart(bool logout)
    {
        StopPolling();
        Unsubscribe();
        if (IsInitialized() && logout)
            _signIn.Logout();
    }

    public Task ShowHelpCenter() => ShowAsync(service.ShowHomeAsync);

    public Task ShowRequestList() => ShowAsync(service.ShowMessagingAsync);

    /// <summary>
    /// The tags reach the service only if it is initialised and the device is online, because the
    /// condition stops before the call otherwise.
    /// </summary>
    public void AddTags(IReadOnlyList<string> tags)
    {
        if (CanExecuteOperation() && service.SetConversationTags(tags) is { IsSuccess: false } result)
            LogError($"Zendesk Failed to Set Conversation Tags: {string.Join(", ", tags)}! Error Message: {result.ErrorMessage}");
    }

    public void ClearTags()
    {
        if (CanExecuteOperation())
            service.ClearConversationTags();
    }

    /// <summary>
    /// False can also mean that the count is not known: before initialisation, offline or after a
    /// failure the count is 0.
    /// </summary>
    public async Task<bool> HasUnreadMessage(Action<int>? handler) => await GetUnreadCountAsync(handler) > 0;

    /// <summary>
    /// Before initialisation the handler is queued and gets its count later, while the caller gets
    /// 0 at once. HelpConversationController also calls this without a handler, just for the
    /// sign-in it may renew.
    /// </summary>
    public async Task<int> GetUnreadCountAsync(Action<int>? handler)
    {
        if (!IsInitialized())
        {
            _onCountChangedList.Add(handler);
            return 0;
        }

        if (!IsConnected)
            return 0;

        UnreadCountResult result = await service.GetUnreadMessageCountAsync(handler, subscribe: true);
        // Without a user the sign-in is tried and the count is asked for once more. A second
        // failure is not retried and ends as 0.
        if (result.Error == UnreadCountError.NoUser && await _signIn.TryLogin())
            result = await service.GetUnreadMessageCountAsync(handler, subscribe: true);

        if (result.Error == UnreadCountError.FailedToFetch)
            LogError($"Zendesk: Failed to fetch unread count. Error Message: {result.ErrorMessage}");

        // The handler is not called here after a failure, so that an unknown count is not reported
        // as zero unread messages.
        if (!result.IsSuccess)
            return 0;

        handler?.Invoke(result.UnreadCount);
        return result.UnreadCount;
    }

    private static void LogError(string message) => QzvDebug.LogError(LogCat.HelpDesk, message);

    /// <summary>Returns the device's country code, or an empty text if it can't be found out.</summary>
    private static async Task<string> GetRegionCodeAsync()
    {
        if (!IsConnected || GameConstants.RegionCheckUrl.Length == 0)
            return "";

        try
        {
            using var request = new WebRequest(GameConstants.RegionCheckUrl) { TimeoutSeconds = RegionCheckSeconds };
            // Trimmed because the set is searched for the exact code: "RU" followed by a line
            // break would not be found.
            return await request.Send() == WebResult.Success ? request.Text.Trim() : "";
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            QzvDebug.LogErrorFormat(LogCat.HelpDesk, "Error while checking for Region: {0}", failure);
            return "";
        }
    }

    private static string DescribeFailure(InitialisationStatus status) => status switch
    {
        InitialisationStatus.InvalidChannelId => "Invalid Channel Id",
        InitialisationStatus.Failure => "Failure",
        InitialisationStatus.MessagingNotEnabled => "Messaging not Enabled",
        _ => "Unknown Initialization Status",
    };

    /// <summary>
    /// Offline is an ordinary state and gives false without a log entry; only a missing
    /// initialisation is logged.
    /// </summary>
    private bool CanExecuteOperation()
    {
        if (!IsInitialized())
            LogError("Zendesk not initialized.");

        return IsInitialized() && IsConnected;
    }

    private void Unsubscribe()
    {
        // Removing a handler that was not added does nothing, and before Initialize the manager is
        // null and skipped, so this can run at any time.
        ConnectivityStatusManager.ConnectivityChanged -= OnConnectivityChanged;
        _brainCloudManager?.OnAuthenticationFinished -= OnBackendSignedIn;
    }

    private void OnConnectivityChanged(bool isConnected)
    {
        if (isConnected)
            InitializeAsync().Forget();
    }

    /// <summary>The token comes from the backend, and the account may be another one now.</summary>
    private void OnBackendSignedIn()
    {
        // Before initialisation there is nothing to do, because HandleInitializationSuccessAsync
        // signs in itself.
        if (IsInitialized())
            _signIn.TryLogin().Forget();
    }

    private async Task InitializeAsync()
    {
        // A reconnection also leads here when the service is running; the status then counts as
        // success, and polling and sign-in start afresh. If the SDK settings can't be fetched, the
        // region is looked up, and a log entry is written only if it is a suspended one.
        InitialisationStatus status =
            IsInitialized() ? InitialisationStatus.Success : await service.InitializeAsync(GameConstants.ZendeskChannelId);
        if (status == InitialisationStatus.Success)
            await HandleInitializationSuccessAsync();
        else if (status != InitialisationStatus.FailedToRetrieveSdkSettings)
            LogError("Zendesk Initialization Failed! Reason: " + DescribeFailure(status));
        else if (s_zendeskSuspendedRegions.Contains(await GetRegionCodeAsync()))
            CrashLoggerService.Log("The help desk is suspended in this region");
    }

    private async Task HandleInitializationSuccessAsync()
    {
        // Must be set before the waiting handlers are served: GetUnreadCountAsync would otherwise
        // add them to the very list that is being walked, which throws.
        s_initialized.Value = true;
        StartPolling();
        await _signIn.TryLogin();
        _onCountChangedList.ForEach(handler => GetUnreadCountAsync(handler).Forget());
        _onCountChangedList.Clear();
    }

    private async Task ShowAsync(Func<Task> show)
    {
        if (!CanExecuteOperation())
            return;

        // The result of the sign-in is not checked, and fields that the service refuses are only
        // logged, so in both cases the screen still opens.
        await _signIn.TryLogin();
        await SetCustomPropertiesAsync();
        await show();
    }

    private async Task SetCustomPropertiesAsync()
    {
        ServiceResult result = await service.SetConversationFieldsAsync(new Dictionary<string, string?>
        {
            [GameConstants.ZendeskKeyPayerStatusId] = GetPlayerType(),
            [GameConstants.ZendeskKeyLevelId] = _accountManager.Profile.HighestPassedLevelId,
            [GameConstants.ZendeskKeyGameId] = GameConstants.GameName,
            [GameConstants.ZendeskKeyUserId] = _accountManager.Profile.Uid,
            [GameConstants.ZendeskKeyAppVersion] = PlatformUtil.GetAppVersion(),
            [GameConstants.ZendeskKeyPlatform] = PlatformUtil.GetPlatform(),
        });
        if (!result.IsSuccess)
            LogError($"Zendesk Failed to Set Conversation Fields! Error Message: {result.ErrorMessage}");
    }

    /// <summary>
    /// The first match wins, so the order runs from the narrowest group to the widest: a player who
    /// is a whale and a payer is "Fan", not "Payer".
    /// </summary>
    private string GetPlayerType() => _playerManager.Player switch
    {
        { IsSuperWhale: true } => "Super Fan",
        { IsWhale: true } => "Fan",
        { IsPayer: true } => "Payer",
        _ => "Non Payer",
    };

    private void StartPolling()
    {
        // Each reconnection comes through here, and without this stop the loops would pile up,
        // each asking for the count.
        StopPolling();
        _pollingCts = new CancellationTokenSource();
        PollLoop(_pollingCts.Token).Forget();
    }

    private void StopPolling()
    {
        _pollingCts?.Cancel();
        _pollingCts?.Dispose();
        _pollingCts = null;
    }

    /// <summary>
    /// Waits before the first request and for the end of each one, so the loop's requests don't
    /// overlap: if one takes 2 seconds, the next starts about 7 seconds after it did. Rounds that
    /// are offline or have no handler are skipped without ending the loop.
    /// </summary>
    private async Task PollLoop(CancellationToken cancel)
    {
        while (!cancel.IsCancellationRequested)
        {
            await Frames.Delay(MessageFetchIntervalInSeconds, cancel);
            if (IsConnected && _onCountChanged is not null)
                await GetUnreadCountAsync(_onCountChanged);
        }
    }
}
