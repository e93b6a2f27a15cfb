using System.Security.Cryptography;
using System.Text;
using FBConfig;
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Crashes;
using Tilewind.App.Logging;
using Tilewind.App.Platform;
using Tilewind.Backend.BrainCloud.Client;
using Tilewind.Backend.Records;
using Tilewind.Backend.Records.Account;
using Tilewind.Backend.Records.Chat;
using Tilewind.Config;
using Tilewind.Core.Bus;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.Player;

namespace Tilewind.Backend.BrainCloud;

/// <summary>The game's one gateway to the backend service: it signs in, tracks the session and processes every error.</summary>
/// <remarks>
/// The calls are extension methods, by subject: <see cref="AccountCalls"/>, <see cref="TeamCalls"/> and the others in this
/// folder. Each returns at once and ends in one of its two callbacks, either of which may be null. Nothing is retried, but
/// <see cref="ConnectionKeeper"/> signs in again when a session has ended.
/// </remarks>
public sealed class BrainCloudManager : QzvComponent, IContextInitializable, IContextReleasable
{
    /// <summary>The reason code that a team call reports when nobody is signed in.</summary>
    public const int NotAuthenticated = -1;

    internal const string EmptyJson = "{}";

    private const double MillisecondsPerSecond = 1000;

    private static readonly ProcessValue<bool> s_debugIgnoreDeeplinkValidation = new(false);

    private BrainCloudWrapper _brainCloudWrapper = null!;
    private IGameMessenger? _gameMessenger;
    private bool _initialized;

    public BrainCloudManager() => Uploads = new ChatUploads(this);

    /// <summary>Raised after every successful sign-in, before its success callback.</summary>
    public event Action? OnAuthenticationFinished;

    public event Action<BCRTTChatResponse>? RTTChatCallbackReceived;

    public event Action<BCRTTPresenceResponse>? RTTPresenceCallbackReceived;

    /// <summary>In a debug build, makes every link count as valid.</summary>
    public static bool DebugIgnoreDeeplinkValidation
    {
        get => s_debugIgnoreDeeplinkValidation.Value;
        set => s_debugIgnoreDeeplinkValidation.Value = value;
    }

    public bool IsAuthenticated { get; private set; }

    public bool SessionExpired { get; private set; }

    /// <summary>True from the start of a sign-in until its answer.</summary>
    public bool IsAuthenticating { get; private set; }

    /// <summary>Whether calls can be made.</summary>
    /// <remarks>
    /// Unlike <see cref="IsAuthenticated"/>, it turns false as soon as the server refuses the session, even if the refused call
    /// reports no error here, as those of the real-time channel do.
    /// </remarks>
    public bool HasSession => IsAuthenticated && SessionId.Length > 0;

    public string SessionId => Client.SessionID;

    /// <summary>The id by which other players know this one; empty before the first sign-in.</summary>
    public string ProfileId => _brainCloudWrapper.GetStoredProfileId();

    /// <summary>The underlying client, for calls that have no method here.</summary>
    public BrainCloudClient Client => _brainCloudWrapper.Client;

    internal BrainCloudWrapper Wrapper => _brainCloudWrapper;

    internal ChatUploads Uploads { get; }

    public static string GetChannelIdForTeam(string? teamUid) => $"{GameConstants.BrainCloudAppId}:gr:{teamUid}";

    public void InitializeByContext(IContext context)
    {
        _gameMessenger = context.Resolve<IGameMessenger>();

        SystemConfig system = context.Resolve<IConfig>().TryGetDefaultFromDictionary<SystemConfig>();
        string version = PlatformUtil.GetAppVersion();
        if (!system.IsNull() && system.BrainCloudSettings is { } settings)
        {
            _brainCloudWrapper.Init(settings.ServerUrl ?? "", settings.SecretKey ?? "", settings.AppId ?? "", version);
        }
        else
        {
            _brainCloudWrapper.Init(
                GameConstants.BrainCloudServerUrl, GameConstants.BrainCloudSecretKey, GameConstants.BrainCloudAppId, version);
        }

        _initialized = true;
        Client.LoggingEnabled = AppDefinesConverter.QzvLog;
    }

    /// <summary>Leaves the client running; only destroying the component shuts it down.</summary>
    public void ReleaseByContext(IContext context) => _gameMessenger = null;

    /// <summary>Signs in and then sets the clock. Fails at once while another sign-in is under way.</summary>
    /// <param name="authUserId">The user id of a linked account; null or empty for the device's own.</param>
    public void RequestAuthentication(
        Profile profile, PlayerProgress progress, string? authUserId, Action<BCAuthResponse>? success, Action? failure)
    {
        if (IsAuthenticating)
        {
            failure?.Invoke();
            return;
        }

        string externalId = string.IsNullOrEmpty(authUserId) ? MultiDevice.GetUserId() : authUserId;
        CrashLoggerService.Log("[Braincloud] Auth with externalId userId:" + MultiDevice.Mark(externalId));
        IsAuthenticating = true;
        _brainCloudWrapper.AuthenticateAdvanced(
            AuthenticationType.Universal,
            IdsOf(externalId),
            forceCreate: true,
            Describe(profile, progress),
            (reply, _) => OnAuthenticated(reply, success, failure),
            ErrorHandlerCallback((_, _, _, _) => OnAuthenticationFailed(failure)));
    }

    /// <summary>Returns whether the account with this user id holds a saved game, or null if the server can't tell.</summary>
    /// <remarks>The player stays signed in, and an account that does not exist is not created.</remarks>
    /// <param name="userId">The user id of an account that is linked to one of the player's platforms.</param>
    /// <param name="profile">The profile of the current player, whose id tells the server that the account is another one.</param>
    public async Task<bool?> HasSavedGameAsync(string userId, Profile profile)
    {
        ServiceReply reply = await _brainCloudWrapper.LookInto(IdsOf(userId), Describe(profile, PlayerProgress.Default));
        if (reply.ReasonCode == ReasonCodes.MISSING_RECORD)
            return false;

        return reply.IsSuccess && JsonConvertExtensions.TryDeserializeObject<BCAuthResponse>(reply.Text) is { } response
            ? !string.IsNullOrEmpty(response.Data.GameData)
            : null;
    }

    /// <summary>Forgets the stored identity. The session and its flags stay as they are.</summary>
    public void Logout()
    {
        _brainCloudWrapper.ResetStoredAnonymousId();
        _brainCloudWrapper.ResetStoredProfileId();
    }

    /// <summary>Opens the session again after a long pause. It does not make up for a sign-in that failed.</summary>
    public void Reconnect()
    {
        if (IsAuthenticated || SessionExpired)
            _brainCloudWrapper.Reconnect();
    }

    /// <summary>Sets the game's clock by the server's. A failure leaves it unchanged.</summary>
    public void SyncTimeManager(Action? success, Action? failure)
    {
        Client.TimeService.ReadServerTime(OnReply, Failing(failure));

        void OnReply(string reply, object? cbObject)
        {
            if (JsonConvertExtensions.TryDeserializeObject<BCTimeResponse>(reply) is not { Data.ServerTime: > 0 } time)
            {
                failure?.Invoke();
                return;
            }

            var command = new UpdateServerTime(time.Data.ServerTime / MillisecondsPerSecond);
            _gameMessenger?.TriggerMessage(new TimeManagerMessage(command));
            success?.Invoke();
        }
    }

    /// <summary>Notes an expired session, or logs the error. A time-out while offline is expected and leaves no trace.</summary>
    public void ProcessError(int status, int reasonCode, string? error, object? cbObject)
    {
        if (status == BCResponseBase.StatusBadRequest && reasonCode == ReasonCodes.NO_REASON_CODE)
            return;

        if (reasonCode == ReasonCodes.CLIENT_NETWORK_ERROR_TIMEOUT && !ConnectivityStatusManager.ConnectivityReachable)
            return;

        if (reasonCode is not (ReasonCodes.PLAYER_SESSION_EXPIRED or ReasonCodes.NO_SESSION or ReasonCodes.CLIENT_DISABLED))
        {
            QzvDebug.LogError(LogCat.General, $"BC Manager failed {status} code={reasonCode} error={error} cbObject:{cbObject}");
        }
        else if (!SessionExpired && !IsAuthenticating)
        {
            IsAuthenticated = false;
            SessionExpired = true;
        }
    }

    /// <summary>Wraps a failure callback so that <see cref="ProcessError"/> runs before it.</summary>
    public FailureCallback ErrorHandlerCallback(FailureCallback? callback) => (status, reasonCode, error, cbObject) =>
    {
        ProcessError(status, reasonCode, error, cbObject);
        callback?.Invoke(status, reasonCode, error, cbObject);
    };

    /// <summary>Wraps a failure callback that takes no arguments.</summary>
    internal FailureCallback Failing(Action? failure) => ErrorHandlerCallback((_, _, _, _) => failure?.Invoke());

    /// <summary>True when signed in; otherwise calls the failure callback.</summary>
    internal bool RequireSession(Action? failure)
    {
        if (IsAuthenticated)
            return true;

        failure?.Invoke();
        return false;
    }

    internal void RTTChatCallback(string text)
    {
        if (JsonConvertExtensions.TryDeserializeObject<BCRTTChatResponse>(text) is { } chatEvent)
            RTTChatCallbackReceived?.Invoke(chatEvent);
    }

    internal void RTTPresenceCallback(string text)
    {
        if (JsonConvertExtensions.TryDeserializeObject<BCRTTPresenceResponse>(text) is { } presenceEvent)
            RTTPresenceCallbackReceived?.Invoke(presenceEvent);
    }

    protected override void OnCreated() => _brainCloudWrapper = SceneObject.Add<BrainCloudWrapper>();

    protected override void OnFrame()
    {
        if (_initialized)
            _brainCloudWrapper.RunCallbacks();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _brainCloudWrapper?.Client.ShutDown();
    }

    private static AuthenticationIds IdsOf(string userId) =>
        new(userId, BitConverter.ToString(SHA1.HashData(Encoding.UTF8.GetBytes(userId))));

    private static Dictionary<string, object?> Describe(Profile profile, PlayerProgress progress) => new()
    {
        ["Profile"] = profile.Serialize(MultiDevice.GetOldUserId()),
        ["PlayerProgress"] = progress,
        ["UnifiedIdentifier"] = PlatformUtil.UnifiedIdentifier,
    };

    private void OnAuthenticated(string reply, Action<BCAuthResponse>? success, Action? failure)
    {
        if (JsonConvertExtensions.TryDeserializeObject<BCAuthResponse>(reply) is not { } response)
        {
            OnAuthenticationFailed(failure);
            return;
        }

        IsAuthenticated = true;
        IsAuthenticating = false;
        SessionExpired = false;
        OnAuthenticationFinished?.Invoke();
        success?.Invoke(response);
        SyncTimeManager(null, null);
    }

    private void OnAuthenticationFailed(Action? failure)
    {
        IsAuthenticated = false;
        IsAuthenticating = false;

        Client.DropSession();
        failure?.Invoke();
    }
}
