using Tilewind.Core;

namespace Tilewind.Backend.Records.Leaderboards;

/// <summary>Tests whether an instant lies in a period, start included and end excluded, after moving both by an offset.</summary>
public static class BrainCloudModelsExtensions
{
    public static bool ContainsTime(
        this Period period, DateTime dateTime, int startOffsetInSeconds = 0, int endOffsetInSeconds = 0) =>
        Contains(period.StartingAt, period.EndingAt, dateTime, startOffsetInSeconds, endOffsetInSeconds);

    public static bool ContainsTime(
        this TScheduled scheduled, DateTime dateTime, int startOffsetInSeconds = 0, int endOffsetInSeconds = 0) =>
        Contains(scheduled.StartingAt, scheduled.EndingAt, dateTime, startOffsetInSeconds, endOffsetInSeconds);

    /// <summary>A missing start or end counts as the epoch.</summary>
    public static bool ContainsTime(
        this TScheduledTime scheduled, DateTime dateTime, int startOffsetInSeconds = 0, int endOffsetInSeconds = 0) =>
        Contains(scheduled.StartingAt ?? 0, scheduled.EndingAt ?? 0, dateTime, startOffsetInSeconds, endOffsetInSeconds);

    private static bool Contains(long startingAt, long endingAt, DateTime dateTime, int startOffset, int endOffset) =>
        Util.UnixTimeStampInMsecsToDateTime(startingAt).AddSeconds(startOffset) <= dateTime
        && dateTime < Util.UnixTimeStampInMsecsToDateTime(endingAt).AddSeconds(endOffset);
}
