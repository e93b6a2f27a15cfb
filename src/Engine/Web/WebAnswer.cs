namespace Engine.Web;

/// <summary>The response to a web request.</summary>
public sealed record WebAnswer(WebResult Result)
{
    private static readonly Dictionary<string, string> s_none = [];

    /// <summary>The HTTP status code; 0 without an answer.</summary>
    public int StatusCode { get; init; }

    public byte[] Data { get; init; } = [];

    public IReadOnlyDictionary<string, string> Headers { get; init; } = s_none;

    /// <summary>The error message for the log, or null.</summary>
    public string? Error { get; init; }

    public bool TimedOut { get; init; }

    public static WebAnswer Failed(string error, bool timedOut = false) =>
        new(WebResult.ConnectionError) { Error = error, TimedOut = timedOut };
}
