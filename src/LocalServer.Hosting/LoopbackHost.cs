using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Tilewind.LocalServer.Features;

namespace Tilewind.LocalServer.Hosting;

/// <summary>Serves a stand-in over HTTP on this machine only, so that several games can share it.</summary>
public sealed class LoopbackHost : IDisposable
{
    /// <summary>A file grows by a third as Base64, and by a little more in JSON.</summary>
    private const int LargestRequestBytes = 2 * Files.LargestFileBytes;

    private static readonly TimeSpan s_lookInterval = TimeSpan.FromMilliseconds(20);
    private static readonly TimeSpan s_askAgainInterval = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan s_longestSilence = TimeSpan.FromSeconds(90);

    private readonly HttpListener _listener = new();
    private readonly CancellationTokenSource _stop = new();

    /// <param name="server">Its address must be one that <see cref="AddressOf"/> gives.</param>
    /// <exception cref="HttpListenerException">The port is taken.</exception>
    public LoopbackHost(StandInServer server)
    {
        Server = server;
        _listener.Prefixes.Add(server.Address);
        _listener.Start();
        _ = Task.Run(ListenAsync);
    }

    public StandInServer Server { get; }

    /// <param name="port">0 for any port that is free.</param>
    public static string AddressOf(int port)
    {
        if (port == 0)
        {
            using var probe = new TcpListener(IPAddress.Loopback, 0);
            probe.Start();
            port = ((IPEndPoint)probe.LocalEndpoint).Port;
        }

        return $"http://{IPAddress.Loopback}:{port}/";
    }

    public void Dispose()
    {
        _stop.Cancel();

        // The listener waits a second for each upload that has stopped sending.
        _ = Task.Run(_listener.Abort);
    }

    private static bool IsBrokenConnection(Exception failure) =>
        failure is HttpListenerException or IOException or InvalidOperationException or OperationCanceledException
            or TimeoutException;

    private async Task ListenAsync()
    {
        try
        {
            while (true)
            {
                HttpListenerContext context = await _listener.GetContextAsync();
                _ = Task.Run(() => ServeAsync(context));
            }
        }
        catch (Exception failure) when (IsBrokenConnection(failure))
        {
            // The host has been disposed.
        }
    }

    private async Task ServeAsync(HttpListenerContext context)
    {
        try
        {
            ServerAnswer answer = context.Request.ContentLength64 is < 0 or > LargestRequestBytes
                ? new ServerAnswer(HttpStatusCode.RequestEntityTooLarge, [])
                : await AnswerAsync(context.Request);
            await ReplyAsync(context, answer);
        }
        catch (Exception failure) when (IsBrokenConnection(failure))
        {
            // The client has gone, or the host is stopping.
            context.Response.Abort();
        }
    }

    private async Task<ServerAnswer> AnswerAsync(HttpListenerRequest request)
    {
        byte[] body = new byte[request.ContentLength64];
        await request.InputStream.ReadExactlyAsync(body, _stop.Token).AsTask().WaitAsync(s_longestSilence, _stop.Token);
        string path = request.Url!.AbsolutePath[1..];

        long start = Stopwatch.GetTimestamp();
        long pushCount = Server.PushCount;
        ServerAnswer answer = Server.Answer(
            new ServerRequest(request.HttpMethod, path, body, request.Headers[ServerRequest.SignatureHeader]));
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < answer.HoldSeconds)
        {
            long asked = Stopwatch.GetTimestamp();
            while (Server.PushCount == pushCount && Stopwatch.GetElapsedTime(asked) < s_askAgainInterval)
                await Task.Delay(s_lookInterval, _stop.Token);

            pushCount = Server.PushCount;
            answer = Server.AskAgain(answer);
        }

        return answer;
    }

    private async Task ReplyAsync(HttpListenerContext context, ServerAnswer answer)
    {
        // The listener can't close a connection without sending headers. So a dropped answer promises a body that never comes,
        // and since the reply to HEAD has no body, that one stays silent instead.
        bool isDropped = ReferenceEquals(answer, ServerAnswer.Dropped);
        bool isSilent = ReferenceEquals(answer, ServerAnswer.Silent) || (isDropped && context.Request.HttpMethod == "HEAD");
        if (isSilent)
            await Task.Delay(s_longestSilence, _stop.Token);

        HttpListenerResponse response = context.Response;
        if (isDropped || isSilent)
        {
            response.ContentLength64 = 1;
            response.Abort();
            return;
        }

        response.StatusCode = (int)answer.Status;
        response.ContentLength64 = answer.Body.Length;
        await response.OutputStream.WriteAsync(answer.Body, _stop.Token);
        response.Close();
    }
}
