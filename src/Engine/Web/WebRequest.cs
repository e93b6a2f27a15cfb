using System.Text;
using Engine.Loop;

namespace Engine.Web;

/// <summary>One call to a web server. It can be awaited, or polled each frame.</summary>
public sealed class WebRequest(string address, string method = "GET") : IDisposable
{
    private static readonly ProcessValue<IWebTransport> s_transport = new(HttpTransport.Shared);

    private readonly CancellationTokenSource _abort = new();
    private readonly Dictionary<string, string> _headers = new(StringComparer.OrdinalIgnoreCase);
    private WebAnswer _answer = new(WebResult.InProgress);
    private long _received;
    private long _length = -1;

    /// <summary>The transport that sends all requests. Tests replace it.</summary>
    public static IWebTransport Transport
    {
        get => s_transport.Value;
        set => s_transport.Value = value;
    }

    /// <summary>The transport that goes over the real network.</summary>
    public static IWebTransport Network => HttpTransport.Shared;

    public string Address { get; } = address;

    public string Method { get; } = method;

    public IReadOnlyDictionary<string, string> Headers => _headers;

    /// <summary>The request body, or null.</summary>
    public byte[]? Body { get; init; }

    /// <summary>The bytes that are wanted, the last one included; null for all.</summary>
    public (long First, long? Last)? Range { get; init; }

    /// <summary>How long the whole request may take; 0 lets it run as long as data keeps coming.</summary>
    public double TimeoutSeconds { get; init; }

    /// <summary>A longer answer is not read to its end and fails the request as a data error.</summary>
    public long LongestAnswerBytes { get; init; } = long.MaxValue;

    public IWebReceiver? Receiver { get; init; }

    public bool IsDone => _answer.Result != WebResult.InProgress;

    public WebResult Result => _answer.Result;

    public int StatusCode => _answer.StatusCode;

    public string? Error => _answer.Error;

    public bool TimedOut => _answer.TimedOut;

    /// <summary>The response body, unless a receiver consumed it.</summary>
    public byte[] Data => _answer.Data;

    public string Text => Encoding.UTF8.GetString(Data);

    public long ReceivedBytes => Interlocked.Read(ref _received);

    /// <summary>The received share of the answer, 0 to 1; 0 while its length is unknown.</summary>
    public float Progress
    {
        get
        {
            if (Result == WebResult.Success)
                return 1;

            long length = Interlocked.Read(ref _length);
            return length > 0 ? Math.Clamp(ReceivedBytes / (float)length, 0, 1) : 0;
        }
    }

    public WebRequest WithHeader(string name, string value)
    {
        _headers[name] = value;
        return this;
    }

    /// <summary>Sends the request and resumes on the main thread when it ended in any way. Only cancelling throws.</summary>
    public async Task<WebResult> Send(CancellationToken cancel = default)
    {
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(cancel, _abort.Token);
        WebAnswer answer = await Transport.Send(this, stop.Token);
        if (cancel.IsCancellationRequested)
        {
            _answer = WebAnswer.Failed("Request cancelled");
            cancel.ThrowIfCancellationRequested();
        }

        _answer = _abort.IsCancellationRequested ? WebAnswer.Failed("Request aborted") : Deliver(answer);
        return Result;
    }

    /// <summary>Holds the calling thread until the request ended, for code that can't wait otherwise.</summary>
    public WebResult SendAndHold()
    {
        _answer = Deliver(Transport.SendAndHold(this));
        return Result;
    }

    /// <summary>Ends the request as a connection error.</summary>
    public void Abort() => _abort.Cancel();

    public void Dispose()
    {
        if (!IsDone)
            Abort();
    }

    /// <summary>Called by the transport, on any thread, to report download progress.</summary>
    public void NoteProgress(long received, long length)
    {
        Interlocked.Exchange(ref _received, received);
        Interlocked.Exchange(ref _length, length);
    }

    private WebAnswer Deliver(WebAnswer answer)
    {
        NoteProgress(answer.Data.Length, answer.Data.Length);
        if (answer.Data.Length > LongestAnswerBytes)
            return answer with { Result = WebResult.DataError, Data = [], Error = "The answer is too long" };

        if (Receiver is not { } receiver || answer.Result != WebResult.Success)
            return answer;

        try
        {
            receiver.OnLength(answer.Data.Length);
            if (answer.Data.Length > 0 && !receiver.OnData(answer.Data, answer.Data.Length))
                return answer with { Result = WebResult.DataError, Data = [], Error = "The receiver refused the data" };

            receiver.OnCompleted();
            return answer with { Data = [] };
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, receiver);
            return answer with { Result = WebResult.DataError, Data = [], Error = failure.Message };
        }
    }
}
