/*
 * Collects requests in batches and posts them one after another. AddRequest fills the queue, and
 * ExecuteRequests takes it over and starts Post, which sends each batch and keeps its answer text.
 * Only when the posting is over does HandOut decode the texts, run the callbacks of the requests
 * and react to session errors. A server address must be set before ExecuteRequests; the session
 * may change between batches, since Compose reads it for each one.
 */
using System.Collections;
using System.Text.Json;
using Engine.Web;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Core.Bus;
using Tilewind.Core.Components;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.FormPost;

/// <summary>The older channel to the game server: named requests, posted in batches as forms with a checksum.</summary>
/// <remarks>
/// Every request that is sent gets exactly one answer; where the server gave none, that is <see cref="ResultType.NoInternet"/>.
/// When the server ends the session, sending is suspended until the player has confirmed it.
/// </remarks>
public sealed class RPCService : QzvComponent, IRPCService
{
    private const string RpcName = "rpc";
    private const int TimeoutSeconds = 10;

    private static readonly ProcessValue<string?> s_serverUrl = new(null);

    private readonly List<List<RPCRequest>> _requestBatches = [];
    private readonly Payload _payload = DevicePayload.Create();
    private IEventDispatcher _dispatcher = null!;
    /// <summary>
    /// While this is true, ExecuteRequests returns without running its callback, and the requests
    /// stay queued.
    /// </summary>
    private bool _noConnectionStopSending;
    private string? _sessionId;

    /// <summary>Never raised: failed requests are answered as offline, and the next send tries again.</summary>
    public event Action<string>? OnConnectionErrorDetails;

    /// <summary>The address ends in a slash.</summary>
    public static void SetServerUrl(string? url) => s_serverUrl.Value = url;

    public void InitializeByContext(IContext context)
    {
        _dispatcher = context.Resolve<IEventDispatcher>();
        DevicePayload.FetchAdvertisingId(_payload).Forget();
    }

    public void OnMessage(IGameMessage message) => (message as RpcServiceMessage)?.Apply(this);

    public void SetSession(string sessionId) => _sessionId = sessionId;

    /// <summary>
    /// A batch holds each name once: a second request replaces the first if it overrides, or opens a new batch.
    /// </summary>
    public void AddRequest(RPCRequest request)
    {
        // Only the newest batch is searched. Adding A, B, A gives [A, B] and [A]; a B after that
        // joins the second batch. If the last A overrides, the result is the single batch [B, A].
        List<RPCRequest>? newest = _requestBatches.LastOrDefault();
        if (request.Override)
            newest?.RemoveAll(earlier => earlier.Name == request.Name);

        if (newest is null || newest.Exists(earlier => earlier.Name == request.Name))
            _requestBatches.Add([request]);
        else
            newest.Add(request);
    }

    public void ExecuteRequests(Action<IReadOnlyDictionary<string, RPCResponse>?>? callback)
    {
        if (string.IsNullOrEmpty(s_serverUrl.Value))
            throw new InvalidOperationException("Server URL Is Missing");

        if (_noConnectionStopSending)
            return;

        // Batch builds a dictionary by name, which would throw on a null or repeated name. HasName
        // removes the nameless requests, which get no answer, and AddRequest has kept the names
        // apart.
        List<Batch> batches = _requestBatches.ConvertAll(static requests => new Batch(requests.FindAll(HasName)));
        // The queue is emptied before posting, so requests that callbacks add wait for the next
        // call.
        _requestBatches.Clear();
        if (batches.Count == 0)
            callback?.Invoke(null);
        else
            StartRoutine(Post(batches, callback));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Subtracting the event from itself removes all its handlers.
        OnConnectionErrorDetails -= OnConnectionErrorDetails;
    }

    private static bool HasName(RPCRequest request)
    {
        if (!string.IsNullOrEmpty(request.Name))
            return true;

        QzvDebug.LogErrorFormat(LogCat.Rpc, "<color=blue>Wrong Request Name: {0} params: {1}", request.Name, request.Params);
        return false;
    }

    /// <summary>Keeps the answer text of a reply. False when the check failed, so that no further batch may be posted.</summary>
    private static bool TryKeepAnswer(Batch batch, WebRequest request)
    {
        // A failed post still returns true: the batch keeps its offline text, and the next batch
        // is tried.
        if (request.Result != WebResult.Success)
            return true;

        try
        {
            if (SignedForm.Check(request.Text) is not { } answer)
                return false;

            batch.AnswerText = answer;
        }
        catch (JsonException)
        {
            // The check has logged it, and the batch counts as lost on the way.
        }

        return true;
    }

    private static Dictionary<string, object?> Decode(string answerText)
    {
        try
        {
            return JsonConvertExtensions.DeserializeDictionaryRecursively(
                JsonSerializer.Deserialize<Dictionary<string, object?>>(answerText, GameJson.Options) ?? []);
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private static void Answer(Batch batch, RPCRequest request, RPCResponse response, Dictionary<string, RPCResponse> answers)
    {
        // Removed before the callback runs, so that the last loop of HandOut can't answer the
        // request a second time.
        batch.Unanswered.Remove(request);
        request.IsCompleted = true;
        // Names repeat across batches. The first answer stays in the dictionary, and the callback
        // of the later request runs all the same.
        if (!answers.TryAdd(request.Name, response))
        {
            // This is no error: a batch may hold several requests of one name.
            string colon = response.Status == ResultType.NoInternet ? ":" : "";
            QzvDebug.LogWarning(LogCat.Rpc, $"Trying to add a duplicate{colon} {request.Name} response key: {batch.AnswerText}");
        }

        try
        {
            // A callback that throws is logged here, so the remaining requests still get their
            // answers.
            request.Callback?.Invoke(response);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
        }
    }

    private IEnumerator Post(List<Batch> batches, Action<IReadOnlyDictionary<string, RPCResponse>?>? callback)
    {
        foreach (Batch batch in batches)
        {
            using WebRequest request = Compose(batch);
            Task sending = request.Send();
            while (!sending.IsCompleted)
                yield return null;

            if (TryKeepAnswer(batch, request))
                continue;

            QzvDebug.LogWarning(LogCat.Rpc, "Connection lost, HandleConnectionError called!");
            // The batches after this one are never posted. They keep their offline text, and
            // HandOut answers them with it.
            break;
        }

        // Must come before HandOut, which sets the flag again if an answer says that the session
        // has ended.
        _noConnectionStopSending = false;
        Dictionary<string, RPCResponse> answers = [];
        foreach (Batch batch in batches)
            HandOut(batch, answers);

        callback?.Invoke(answers);
    }

    private WebRequest Compose(Batch batch)
    {
        DevicePayload.Refresh(_payload, _sessionId);
        var data = new Dictionary<string, object>
        {
            [RpcName] = batch.Parameters,
            ["payload"] = DevicePayload.ToForm(_payload),
        };
        return new WebRequest(s_serverUrl.Value + RpcName, "POST")
        {
            Body = SignedForm.Write(JsonSerializer.Serialize(data, GameJson.Options)),
            TimeoutSeconds = TimeoutSeconds,
        }.WithHeader("Content-Type", SignedForm.ContentType);
    }

    private void HandOut(Batch batch, Dictionary<string, RPCResponse> answers)
    {
        // An entry with one of the two session errors isn't matched to its request, which
        // therefore gets the offline answer below. Any other error value reaches the callback as a
        // successful Result.
        foreach ((string name, object? value) in batch.AnswerText == SignedForm.NoInternet ? [] : Decode(batch.AnswerText))
        {
            object? error = (value as Dictionary<string, object?>)?.GetValueOrDefault("error");
            if (error is RPCResponse.ERROR_SESSIONENDED)
                HandleSessionEndedError();
            else if (error is RPCResponse.ERROR_FORCESYNC)
                _dispatcher.TriggerEvent(_dispatcher.GetMessage<ForceSyncEvent>());
            else if (batch.Unanswered.Find(request => request.Name == name) is { } request)
                Answer(batch, request, new RPCResponse { Success = true, Result = value, Status = ResultType.Success }, answers);
        }

        // Loops over a copy because Answer removes from the list.
        foreach (RPCRequest request in batch.Unanswered.ToArray())
            Answer(batch, request, new RPCResponse { Success = true, Result = "", Status = ResultType.NoInternet }, answers);
    }

    private void HandleSessionEndedError()
    {
        _noConnectionStopSending = true;
        FrameTime.Scale = 0;
        var message = _dispatcher.GetMessage<ServerSyncRequiredEvent>();
        // ServerErrorManager runs this when the player confirms the modal, just before it restarts
        // the game.
        message.Set(() => _noConnectionStopSending = false);
        _dispatcher.TriggerEvent(message);
        QzvDebug.LogWarning(LogCat.Rpc, "Connection lost, HandleSessionEndedError called!");
    }

    private sealed class Batch(List<RPCRequest> requests)
    {
        public Dictionary<string, IDictionary<string, object>?> Parameters { get; } =
            requests.ToDictionary(static request => request.Name, static request => request.Params);

        public List<RPCRequest> Unanswered { get; } = requests;

        /// <summary>
        /// Starts as offline, so a batch that was not posted or whose post failed needs no marking.
        /// </summary>
        public string AnswerText { get; set; } = SignedForm.NoInternet;
    }
}
