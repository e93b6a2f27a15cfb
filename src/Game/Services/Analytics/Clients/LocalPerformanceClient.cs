/*
 * Records spans from the times that callers pass in; it reads no clock. A started span exists just
 * as a Span object, and End or EndNetworkSpan completes its values and adds them to the journal,
 * so a span that is not ended leaves no entry.
 */
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Services.Analytics.Clients;

/// <summary>Keeps ended spans in a journal. The query of an address is discarded, since it may hold a token.</summary>
public sealed class LocalPerformanceClient : IPerformanceClient
{
    public const string StartKey = "start";
    public const string DurationKey = "duration";
    public const string ParentKey = "parent";

    public AnalyticsJournal Journal { get; } = new();

    public IPerformanceSpan StartSpan(
        string name, DateTimeOffset startTime, IPerformanceSpan? parent = null, bool isFirstClass = true) =>
        new Span(Journal, name, startTime, new() { [ParentKey] = parent?.Name, ["is_first_class"] = isFirstClass });

    /// <summary>
    /// An address ending in levels/7?token=a is kept up to levels/7, and one without a question
    /// mark is kept whole.
    /// </summary>
    public IPerformanceSpan StartNetworkSpan(string url, HttpVerb verb, DateTimeOffset startTime) =>
        new Span(Journal, url.Split('?')[0], startTime, new() { ["method"] = verb });

    /// <summary>
    /// Each span needs a dictionary of its own, because that object itself is handed to the
    /// journal.
    /// </summary>
    private sealed class Span(AnalyticsJournal journal, string name, DateTimeOffset start, Dictionary<string, object?> values)
        : IPerformanceSpan
    {
        public string Name => name;

        public void End(DateTimeOffset endTime)
        {
            values[StartKey] = start;
            values[DurationKey] = endTime - start;
            journal.Add(name, values);
        }

        public void EndNetworkSpan(int statusCode, int requestContentLength, int responseContentLength, DateTimeOffset endTime)
        {
            // The values are filled in before End passes the dictionary on, since it must not
            // change afterwards.
            values["status"] = statusCode;
            values["request_bytes"] = requestContentLength;
            values["response_bytes"] = responseContentLength;
            End(endTime);
        }
    }
}
