/*
 * Requests whose address starts with the server's become ServerRequests; the rest go to the other
 * transport. Send answers without blocking, and while an answer has hold time left it asks again
 * after a push or a second. SendAndHold takes the first answer on the calling thread. Both paths
 * end in Translate, which turns a ServerAnswer into what a web request would report.
 */
using Engine.Devices;
using Engine.Loop;
using Engine.Web;
using HttpStatusCode = System.Net.HttpStatusCode;

namespace Tilewind.LocalServer.Hosting;

/// <summary>
/// Carries the requests for the stand-in's address to it, on a worker, and leaves all others to another transport.
/// </summary>
public sealed class StandInTransport(StandInServer server, IWebTransport others) : IWebTransport
{
    private const double AskAgainSeconds = 1;

    /// <summary>The timeout for a request that has none of its own.</summary>
    private const double LongestWaitSeconds = 60;

    private static readonly WebAnswer s_timeOut = WebAnswer.Failed("Request timeout", timedOut: true);

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancel) =>
        Translate(request) is { } own ? AnswerAsync(own, request.TimeoutSeconds, cancel) : others.Send(request, cancel);

    /// <summary>
    /// HoldSeconds is ignored here, so a held answer comes back at once with the data it has.
    /// </summary>
    public WebAnswer SendAndHold(WebRequest request) =>
        Translate(request) is { } own ? Translate(server.Answer(own)) : others.SendAndHold(request);

    private static WebAnswer Translate(ServerAnswer answer)
    {
        // The two special answers are known by reference, so a copy made using "with" would pass
        // for an ordinary reply.
        if (ReferenceEquals(answer, ServerAnswer.Silent))
            return s_timeOut;

        if (ReferenceEquals(answer, ServerAnswer.Dropped))
            return WebAnswer.Failed("Cannot connect to destination host");

        bool isGood = answer.Status == HttpStatusCode.OK;
        return new WebAnswer(isGood ? WebResult.Success : WebResult.ProtocolError)
        {
            StatusCode = (int)answer.Status,
            Data = answer.Body,
            Error = isGood ? null : $"HTTP/1.1 {(int)answer.Status} {answer.Status}",
        };
    }

    /// <summary>
    /// Null means that the request belongs to the other transport. Otherwise the path is what
    /// follows the server's address, such as "rpc".
    /// </summary>
    private ServerRequest? Translate(WebRequest request) => request.Address.StartsWith(server.Address, StringComparison.Ordinal)
        ? new ServerRequest(
            request.Method,
            request.Address[server.Address.Length..],
            request.Body ?? [],
            request.Headers.GetValueOrDefault(ServerRequest.SignatureHeader))
        : null;

    private async Task<WebAnswer> AnswerAsync(ServerRequest request, double timeoutSeconds, CancellationToken cancel)
    {
        double start = FrameTime.UnscaledNow;
        double deadline = start + (timeoutSeconds > 0 ? timeoutSeconds : LongestWaitSeconds);
        // Read before the first ask, so that a push arriving during it differs from this count and
        // leads to a new ask without the one-second wait.
        long pushCount = server.PushCount;

        // A paused game has no frame to hold up, and what it sends as it leaves must arrive in order without one.
        ServerAnswer? atOnce = AppEvents.IsPaused ? server.Answer(request) : server.AnswerAtOnce(request);
        ServerAnswer answer = await Ask(atOnce is not null
            ? Task.FromResult(atOnce)
            : Background.Run(() => server.Answer(request)));
        // The hold is counted from the start but read from the latest answer. If 30 seconds were
        // promised and a push at 4 seconds brings an answer with a hold of 0, the loop ends there.
        while (FrameTime.UnscaledNow < start + answer.HoldSeconds && !cancel.IsCancellationRequested)
        {
            double next = FrameTime.UnscaledNow + AskAgainSeconds;
            await Until(() => server.PushCount != pushCount || FrameTime.UnscaledNow >= next);
            pushCount = server.PushCount;
            ServerAnswer held = answer;
            if (!cancel.IsCancellationRequested)
                answer = await Ask(Background.Run(() => server.AskAgain(held)), held);
        }

        // Never true, so this waits for the deadline or a cancel, after which Translate reports a
        // timeout.
        if (ReferenceEquals(answer, ServerAnswer.Silent))
            await Until(static () => false);

        return Translate(answer);

        Task Until(Func<bool> condition) => Frames.Until(
            () => condition() || cancel.IsCancellationRequested || FrameTime.UnscaledNow >= deadline, Frames.BeyondScene);

        async Task<ServerAnswer> Ask(Task<ServerAnswer> asking, ServerAnswer? ifLate = null)
        {
            await Until(() => asking.IsCompleted);
            // Until may also return on a cancel or the deadline. An unfinished ask is then left to
            // run and its result dropped: a renewal falls back to the held answer, a first ask to
            // Silent.
            return asking.IsCompleted ? await asking : ifLate ?? ServerAnswer.Silent;
        }
    }
}
