/*
 * Turns the bytes of a batch into a web request and its outcome into a task. ExecuteRequestAsync
 * starts the Request coroutine on the runner that InitializeByContext resolves, so that call has
 * to come first, as does SetServerUrl with an address. Request receives the reply into a pooled
 * stream and completes the task once, as a result or as cancelled. GetPayload is separate and uses
 * up the id overrides.
 */
using System.Collections;
using Engine.Web;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Pools;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Sends each RPC batch as one HTTP PUT. It never retries and logs nothing.</summary>
public sealed class RpcComm : IRpcComm, IContextInitializable
{
    private const string RpcServiceName = "rpc/v2";
    private const int TimeoutSeconds = 10;
    private const int ReplyStreamBytes = 102400;

    private static readonly RpcCommResponse s_noConnectionResponse = new(ResultType.NoInternet);
    private static readonly ProcessValue<string?> s_serverUrl = new(null);
    private static readonly ProcessValue<string?> s_userIdOverride = new(null);
    private static readonly ProcessValue<string?> s_deviceIdOverride = new(null);

    private readonly Payload _payload = DevicePayload.Create();
    private readonly MemoryStreamPool _streamPool = new(initialCapacity: 1, ReplyStreamBytes) { Name = "RpcComm Pool" };
    private ICoroutineExecutor _routineRunner = null!;

    public RpcComm() => DevicePayload.FetchAdvertisingId(_payload).Forget();

    /// <summary>The address ends in a slash.</summary>
    public static void SetServerUrl(string? url) => s_serverUrl.Value = url;

    /// <summary>Replaces the user id in the next payload only.</summary>
    public static void SetUserIdOverride(string? userId) => s_userIdOverride.Value = userId;

    /// <summary>Replaces the device id in the next payload only.</summary>
    public static void SetDeviceIdOverride(string? deviceId) => s_deviceIdOverride.Value = deviceId;

    public void InitializeByContext(IContext context)
    {
        _routineRunner = context.Resolve<ICoroutineExecutor>();
        _streamPool.Prewarm();
    }

    public Payload GetPayload()
    {
        // Refresh has to read the overrides before they are cleared below; the clearing is what
        // limits them to one payload.
        DevicePayload.Refresh(_payload, GetSessionId(), s_userIdOverride.Value, s_deviceIdOverride.Value);
        s_userIdOverride.Value = null;
        s_deviceIdOverride.Value = null;
        return _payload;
    }

    /// <summary>Always null: this channel has no session, and the server knows the player by the user id.</summary>
    public string? GetSessionId() => null;

    public Task<RpcCommResponse> ExecuteRequestAsync(
        IReadOnlyCollection<string> commandNames, byte[] data, CancellationToken cancel)
    {
        // A missing address comes back as a failed task, so the caller meets it when awaiting and
        // not at the call.
        if (string.IsNullOrEmpty(s_serverUrl.Value))
            return Task.FromException<RpcCommResponse>(new InvalidOperationException("Server URL is missing"));

        // Without RunContinuationsAsynchronously, SetResult can run the awaiting code inline,
        // which Request needs because the reply's stream goes back to the pool right after.
        var outcome = new TaskCompletionSource<RpcCommResponse>();
        _routineRunner.StartCoroutine(Request(data, outcome, cancel));
        return outcome.Task;
    }

    private IEnumerator Request(byte[] data, TaskCompletionSource<RpcCommResponse> outcome, CancellationToken cancel)
    {
        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            outcome.SetResult(s_noConnectionResponse);
            yield break;
        }

        // Both using declarations also end at the yield break for a cancelled request, so the
        // stream is returned on that path too.
        using var downloader = new CustomRpcDownloader(_streamPool);
        using var request = new WebRequest(s_serverUrl.Value + RpcServiceName, "PUT")
        {
            Body = data,
            Receiver = downloader,
            TimeoutSeconds = TimeoutSeconds,
        };
        // Send gets no token; the loop below watches cancel instead. Once sending has completed,
        // the task gets a result even if cancel is requested by then.
        Task sending = request.Send(CancellationToken.None);
        while (!sending.IsCompleted)
        {
            if (cancel.IsCancellationRequested)
            {
                outcome.SetCanceled(cancel);
                yield break;
            }

            yield return null;
        }

        // The batch reads its reply inside this call, before the downloader gives the stream back.
        outcome.SetResult(request.Result == WebResult.Success && downloader.ContentLength > 0
            ? new RpcCommResponse(ResultType.Success, downloader.Stream, downloader.ContentLength)
            : s_noConnectionResponse);
    }
}
