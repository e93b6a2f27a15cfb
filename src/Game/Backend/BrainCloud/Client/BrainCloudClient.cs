using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Engine.Web;
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;

namespace Tilewind.Backend.BrainCloud.Client;

/// <summary>The connection to the backend service. It speaks only to our own server.</summary>
/// <remarks>
/// A call is one HTTP POST of {"appId", "sessionId", "packetId", "service", "operation", "data"}, signed with the app secret.
/// Calls go out one at a time, so the server sees them in order and those behind a sign-in use its session. By the packet id,
/// which grows with each call, it knows one that was given up and arrives late. Each call ends in exactly one callback, which
/// runs inside <see cref="RunCallbacks"/>. Nothing is retried.
/// </remarks>
public sealed class BrainCloudClient
{
    private const string AuthenticationService = "authentication";
    private const double CallTimeoutSeconds = 15;

    /// <summary>Keeps the calls behind an unanswered one from adding up their time-outs.</summary>
    private const double LongestQueueSeconds = 30;

    /// <summary>From this length on, replies are read on a worker.</summary>
    private const int LongReplyLength = 16 * 1024;

    private readonly Queue<QueuedCall> _calls = new();
    private readonly Queue<Action> _callbacks = new();
    private readonly CancellationTokenSource _shutDown = new();
    private Connection? _connection;
    private bool _isSending;
    private long _packetCount;

    public BrainCloudClient()
    {
        ScriptService = new BrainCloudScript(this);
        TimeService = new BrainCloudTime(this);
        EntityService = new BrainCloudEntity(this);
        GroupService = new BrainCloudGroup(this);
        LeaderboardService = new BrainCloudSocialLeaderboard(this);
        RTTService = new BrainCloudRTT(this);
        ChatService = new BrainCloudChat(this);
        PresenceService = new BrainCloudPresence(this);
        FileService = new BrainCloudFile(this);
    }

    public BrainCloudScript ScriptService { get; }

    public BrainCloudTime TimeService { get; }

    public BrainCloudEntity EntityService { get; }

    public BrainCloudGroup GroupService { get; }

    public BrainCloudSocialLeaderboard LeaderboardService { get; }

    public BrainCloudRTT RTTService { get; }

    public BrainCloudChat ChatService { get; }

    public BrainCloudPresence PresenceService { get; }

    public BrainCloudFile FileService { get; }

    /// <summary>Empty while there is no session.</summary>
    public string SessionID { get; private set; } = "";

    /// <summary>Logs the name and the status of each call, never its content.</summary>
    public bool LoggingEnabled { get; set; }

    /// <summary>Without an address every call fails with <see cref="ReasonCodes.CLIENT_DISABLED"/>.</summary>
    public void Initialize(string serverUrl, string secretKey, string appId, string appVersion) =>
        _connection = serverUrl.Length == 0
            ? null
            : new Connection(serverUrl, Encoding.UTF8.GetBytes(secretKey), appId, appVersion);

    /// <summary>Runs the callbacks that are due. One that throws is logged and does not hold up the others.</summary>
    public void RunCallbacks()
    {
        for (int left = _callbacks.Count; left > 0 && _callbacks.TryDequeue(out Action? callback); left--)
            RunGuarded(callback);
    }

    /// <summary>Abandons all calls for good, without their callbacks.</summary>
    public void ShutDown()
    {
        RTTService.DisableRTT();
        _connection = null;
        _calls.Clear();
        _callbacks.Clear();
        _shutDown.Cancel();
    }

    /// <summary>Queues a call of any service.</summary>
    /// <param name="data">Written as JSON.</param>
    public void Send(
        string service, string operation, object? data, SuccessCallback? success, FailureCallback? failure, object? cbObject) =>
        Enqueue(service, operation, data, reply => Post(() => reply.Deliver(success, failure, cbObject)));

    /// <summary>Queues a call whose reply is read into an object.</summary>
    /// <remarks>A long reply is read on a worker, but delivered in its turn.</remarks>
    /// <param name="read">Reads the text of a successful reply, on any thread.</param>
    /// <param name="success">Receives what was read, and the text.</param>
    internal void Send<T>(
        string service,
        string operation,
        object? data,
        Func<string, T> read,
        Action<T, string> success,
        FailureCallback? failure,
        object? cbObject) =>
        Enqueue(service, operation, data, async reply =>
        {
            // If reading fails, the callback below throws the same exception.
            var content = new Lazy<T>(() => read(reply.Text));
            if (reply.IsSuccess && reply.Text.Length >= LongReplyLength)
            {
                await Background.Run(() => { _ = content.Value; })
                    .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing);
                _shutDown.Token.ThrowIfCancellationRequested();
            }

            Post(() => reply.Deliver((text, _) => success(content.Value, text), failure, cbObject));
        });

    /// <summary>Does all the writing and reading of a sign-in, but sends nothing. It can run on any thread.</summary>
    internal static void Rehearse(SignInRequest data, string reply)
    {
        JsonElement json = JsonSerializer.SerializeToElement<object>(data, GameJson.Options);
        new Connection("", [], "", "").Compose("", 0, "", "", json, CallTimeoutSeconds);
        ServiceReply.Of(reply).ReadData<Session>();
    }

    internal static void RunGuarded(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }

    /// <summary>Forgets the session, so that calls fail with <see cref="ReasonCodes.NO_SESSION"/>.</summary>
    internal void DropSession() => SessionID = "";

    /// <param name="signedIn">Receives the profile id at once, before any callback.</param>
    internal void Authenticate(
        object data, Action<string> signedIn, SuccessCallback? success, FailureCallback? failure, object? cbObject) =>
        Enqueue(AuthenticationService, "Authenticate", data, reply =>
        {
            if (ReadSession(reply) is var (sessionId, profileId))
            {
                SessionID = sessionId;
                signedIn(profileId);
            }
            else if (reply.IsSuccess)
            {
                reply = ServiceReply.Unreadable();
            }

            Post(() => reply.Deliver(success, failure, cbObject));
        });

    /// <summary>Signs in with a connection of its own, and returns the reply. This client's session is not touched.</summary>
    internal async Task<ServiceReply> SignInAsideAsync(SignInRequest data)
    {
        var aside = new BrainCloudClient { _connection = _connection, LoggingEnabled = LoggingEnabled };
        ServiceReply reply = await aside.ExchangeAsync(
            AuthenticationService, "Authenticate", data, CallTimeoutSeconds, isLarge: false, _shutDown.Token);
        return reply.IsSuccess && ReadSession(reply) is null ? ServiceReply.Unreadable() : reply;
    }

    /// <param name="ended">Runs on the main thread, but outside <see cref="RunCallbacks"/>.</param>
    internal void Enqueue(string service, string operation, object? data, Action<ServiceReply> ended) =>
        Enqueue(service, operation, data, reply =>
        {
            ended(reply);
            return Task.CompletedTask;
        });

    /// <summary>Runs an action inside the next <see cref="RunCallbacks"/>.</summary>
    internal void Post(Action callback) => _callbacks.Enqueue(callback);

    /// <summary>Makes one request beside the queue, for what takes long: uploads and waiting for real-time events.</summary>
    /// <param name="isLarge">Writes and signs the request on a worker.</param>
    internal async Task<ServiceReply> ExchangeAsync(
        string service, string operation, object data, double timeoutSeconds, bool isLarge, CancellationToken cancel)
    {
        if (_connection is not { } connection)
            return ServiceReply.Disabled;

        string sessionId = SessionID;
        if (sessionId.Length == 0 && service != AuthenticationService)
            return ServiceReply.NoSession;

        long packetId = ++_packetCount;
        WebRequest Compose() => connection.Compose(sessionId, packetId, service, operation, data, timeoutSeconds);
        using WebRequest request = isLarge ? await Background.Run(Compose) : Compose();
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(cancel, _shutDown.Token);
        await request.Send(stop.Token);

        ServiceReply reply = request.Data.Length < LongReplyLength
            ? ServiceReply.Of(request)
            : await Background.Run(() => ServiceReply.Of(request));
        _shutDown.Token.ThrowIfCancellationRequested();
        if (reply.ReasonCode == ReasonCodes.PLAYER_SESSION_EXPIRED && SessionID == sessionId)
            DropSession();

        if (LoggingEnabled)
            QzvDebug.Log(LogCat.Rpc, $"{service}/{operation}: {reply.Status} {reply.ReasonCode}");

        return reply;
    }

    /// <param name="ended">Runs on the main thread, but outside <see cref="RunCallbacks"/>. The next call waits for it.</param>
    private void Enqueue(string service, string operation, object? data, Func<ServiceReply, Task> ended)
    {
        JsonElement json = JsonSerializer.SerializeToElement(data, GameJson.Options);
        _calls.Enqueue(new QueuedCall(service, operation, json, FrameTime.UnscaledNow, ended));
        if (!_isSending)
            SendQueuedAsync().Forget();
    }

    /// <summary>Returns null for a reply that describes no account.</summary>
    private static (string SessionId, string ProfileId)? ReadSession(ServiceReply reply) =>
        reply.ReadData<Session>() is { SessionId: { Length: > 0 } sessionId, ProfileId: { Length: > 0 } profileId }
            ? (sessionId, profileId)
            : null;

    private async Task SendQueuedAsync()
    {
        _isSending = true;
        try
        {
            while (_calls.TryDequeue(out QueuedCall? call))
            {
                await call.Ended(FrameTime.UnscaledNow - call.QueuedAt > LongestQueueSeconds
                    ? ServiceReply.Silence("Request timeout")
                    : await ExchangeAsync(call.Service, call.Operation, call.Data, CallTimeoutSeconds, isLarge: false, default));
            }
        }
        finally
        {
            _isSending = false;
        }
    }

    private sealed record QueuedCall(
        string Service, string Operation, JsonElement Data, double QueuedAt, Func<ServiceReply, Task> Ended);

    private sealed record Session(string? SessionId, string? ProfileId);

    private sealed class Connection(string url, byte[] secretKey, string appId, string appVersion)
    {
        public WebRequest Compose(
            string sessionId, long packetId, string service, string operation, object data, double timeoutSeconds)
        {
            byte[] body = JsonSerializer.SerializeToUtf8Bytes(
                new { appId, appVersion, sessionId, packetId, service, operation, data }, GameJson.Options);
            return new WebRequest(url, "POST") { Body = body, TimeoutSeconds = timeoutSeconds }
                .WithHeader("Content-Type", "application/json")
                .WithHeader("X-Signature", Convert.ToHexStringLower(HMACSHA256.HashData(secretKey, body)));
        }
    }
}
