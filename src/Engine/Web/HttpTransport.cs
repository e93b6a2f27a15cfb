using System.Net.Http.Headers;

namespace Engine.Web;

/// <summary>Carries requests over the network, on worker threads.</summary>
internal sealed class HttpTransport : IWebTransport
{
    public static readonly HttpTransport Shared = new();

    /// <summary>A request that receives no byte for this long fails.</summary>
    private static readonly TimeSpan s_longestSilence = TimeSpan.FromSeconds(60);

    /// <summary>Created lazily on the first request's worker thread, because that is slow and most runs never need it.</summary>
    private readonly Lazy<HttpClient> _client = new(static () => new HttpClient(new SocketsHttpHandler
    {
        ConnectTimeout = TimeSpan.FromSeconds(15),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    });

    public Task<WebAnswer> Send(WebRequest request, CancellationToken cancel) =>
        Task.Run(() => SendSafely(request, cancel), CancellationToken.None);

    public WebAnswer SendAndHold(WebRequest request) => Send(request, CancellationToken.None).GetAwaiter().GetResult();

    private static HttpRequestMessage Compose(WebRequest request)
    {
        var address = new Uri(request.Address);
        if (address.Scheme is not ("http" or "https"))
            throw new InvalidOperationException($"'{address.Scheme}' is no web address");

        var message = new HttpRequestMessage(new HttpMethod(request.Method), address);
        if (request.Body is not null)
            message.Content = new ByteArrayContent(request.Body);

        if (request.Range is { } range)
            message.Headers.Range = new RangeHeaderValue(range.First, range.Last);

        foreach ((string name, string value) in request.Headers)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        }

        return message;
    }

    private static Dictionary<string, string> ReadHeaders(HttpResponseMessage response) =>
        response.Headers
            .Concat(response.Content.Headers)
            .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);

    private static async Task<byte[]> ReadBody(
        WebRequest request, HttpResponseMessage response, CancellationTokenSource silence)
    {
        long length = response.Content.Headers.ContentLength ?? -1;
        using Stream source = await response.Content.ReadAsStreamAsync(silence.Token);
        using var body = new MemoryStream();
        byte[] buffer = new byte[81920];
        int count;
        while (body.Length <= request.LongestAnswerBytes && (count = await source.ReadAsync(buffer, silence.Token)) > 0)
        {
            silence.CancelAfter(s_longestSilence);
            body.Write(buffer, 0, count);
            request.NoteProgress(body.Length, length);
        }

        return body.ToArray();
    }

    private async Task<WebAnswer> SendSafely(WebRequest request, CancellationToken cancel)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        if (request.TimeoutSeconds > 0)
            limit.CancelAfter(TimeSpan.FromSeconds(request.TimeoutSeconds));

        using var silence = CancellationTokenSource.CreateLinkedTokenSource(limit.Token);
        silence.CancelAfter(s_longestSilence);
        try
        {
            return await Exchange(request, silence);
        }
        catch (OperationCanceledException)
        {
            return cancel.IsCancellationRequested
                ? WebAnswer.Failed("Request cancelled")
                : WebAnswer.Failed("Request timeout", timedOut: true);
        }
        catch (Exception failure)
        {
            return WebAnswer.Failed(failure.Message);
        }
    }

    private async Task<WebAnswer> Exchange(WebRequest request, CancellationTokenSource silence)
    {
        using HttpRequestMessage message = Compose(request);
        using HttpResponseMessage response =
            await _client.Value.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, silence.Token);
        byte[] body = await ReadBody(request, response, silence);
        int status = (int)response.StatusCode;
        return new WebAnswer(response.IsSuccessStatusCode ? WebResult.Success : WebResult.ProtocolError)
        {
            StatusCode = status,
            Data = body,
            Headers = ReadHeaders(response),
            Error = response.IsSuccessStatusCode ? null : $"HTTP/{response.Version} {status} {response.ReasonPhrase}",
        };
    }
}
