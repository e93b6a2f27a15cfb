using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Chat;
using Tilewind.Core.Connectivity;
using Tilewind.Player;

namespace Tilewind.Backend;

/// <summary>Keeps the session at the backend and the chat of the player's team alive.</summary>
/// <remarks>
/// It waits while there is no network. Otherwise it signs in whenever there is no session, and then connects the chat whenever
/// that is not connected. Attempts in a row are spaced by growing pauses, which end when the network returns. Screens don't
/// retry: they listen to <see cref="Changed"/>.
/// </remarks>
public sealed class ConnectionKeeper : IContextInitializable, IContextReleasable
{
    private const double FirstPauseSeconds = 1;
    private const double LongestPauseSeconds = 30;
    private const double LongestWaitForSessionSeconds = 10;

    private readonly RepeatedAttempt _signIn = new(FirstPauseSeconds, LongestPauseSeconds);
    private readonly RepeatedAttempt _chatConnection = new(FirstPauseSeconds, LongestPauseSeconds);
    private BrainCloudManager _backend = null!;
    private IChatManager _chat = null!;
    private IAccountManager _account = null!;
    private IEventDispatcher _messages = null!;
    private IUpdateDispatcher? _updates;
    private (bool IsReachable, bool HasSession, bool HasChat) _state;
    private bool _isAccountChanging;

    /// <summary>Raised when the network, the session or the chat has come or gone.</summary>
    public event Action? Changed;

    /// <summary>Whether the backend can be asked: there is a network and a session.</summary>
    public bool IsReady => ConnectivityStatusManager.ConnectivityReachable && _backend.HasSession;

    public void InitializeByContext(IContext context)
    {
        _backend = context.Resolve<BrainCloudManager>();
        _chat = context.Resolve<IChatManager>();
        _account = context.Resolve<IAccountManager>();
        _messages = context.Resolve<IEventDispatcher>();
        ReleaseByContext(context);
        _updates = context.Resolve<IUpdateDispatcher>();
        _updates.OnUpdate += KeepAlive;
        _account.ProfileProcessingStateChanged += OnAccountChanging;
    }

    public void ReleaseByContext(IContext context)
    {
        _updates?.OnUpdate -= KeepAlive;
        _account?.ProfileProcessingStateChanged -= OnAccountChanging;
    }

    /// <summary>Ends the pause before the next attempt, as when the player opens a screen that needs the connection.</summary>
    public void TryNow()
    {
        _signIn.Reset();
        _chatConnection.Reset();
    }

    /// <summary>
    /// Waits a little for a new session if there is none. Returns whether one has come, so that the call which found the old one
    /// expired can be made again.
    /// </summary>
    public async Task<bool> RegainSessionAsync()
    {
        if (!ConnectivityStatusManager.ConnectivityReachable || _backend.HasSession)
            return false;

        double end = FrameTime.UnscaledNow + LongestWaitForSessionSeconds;
        await Frames.Until(() => IsReady || FrameTime.UnscaledNow >= end);
        return IsReady;
    }

    /// <summary>Changing the account brings its own sign-in, which must not meet another.</summary>
    private void OnAccountChanging(bool isChanging) => _isAccountChanging = isChanging;

    private void KeepAlive()
    {
        bool isReachable = ConnectivityStatusManager.ConnectivityReachable;
        if (isReachable != _state.IsReachable)
            OnNetworkChanged(isReachable);

        bool canSignIn = isReachable && !_isAccountChanging;
        if (_signIn.ShouldBegin(_backend.IsAuthenticating, canSignIn && !_backend.HasSession))
            _messages.TriggerEvent(_messages.GetMessage<SessionRenewEvent>());

        bool needsChat = IsReady && _account.IsInTeam && !_chat.IsChatConnected();
        if (_chatConnection.ShouldBegin(_chat.IsConnecting, needsChat))
            _chat.UpdateChatConnection();

        var state = (isReachable, _backend.HasSession, _chat.IsChatConnected());
        if (state == _state)
            return;

        _state = state;
        Changed?.Invoke();
    }

    private void OnNetworkChanged(bool isReachable)
    {
        if (isReachable)
            TryNow();
        else
            _chat.HandleNoInternetConnection();
    }
}
