using Tilewind.Backend.Records.Events;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Core;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The periods of a competition as the backend gives them, the current one first. They are not saved.</summary>
internal sealed class CompetitionPeriods
{
    private const int MillisecondsPerSecond = 1000;

    private readonly List<(long Start, long End)> _periods = [];

    /// <summary>The running or next period; null until the backend has answered.</summary>
    public (DateTime Start, DateTime End)? Current { get; private set; }

    /// <summary>Takes the periods that have not ended. Without any it returns false, and the current one stays.</summary>
    public bool TryReplace(BCUserGameEventData data, DateTime now)
    {
        _periods.Clear();
        foreach (TScheduledTime? period in (data.Schedule ?? []).Prepend(data.CurrentPeriod))
        {
            if (period is { StartingAt: { } start, EndingAt: { } end } && now.ToUnixTimeMilliseconds() < end)
                _periods.Add((start, end));
        }

        if (_periods.Count == 0)
            return false;

        DropEnded(now);
        return true;
    }

    /// <summary>Returns the start of the first period that has not begun, or the default date.</summary>
    public DateTime FindNextStart(DateTime now) =>
        _periods.Select(static period => Util.UnixTimeStampInMsecsToDateTime(period.Start)).FirstOrDefault(start => start > now);

    public void DropEnded(DateTime now)
    {
        while (_periods is [var first, ..]
            && now.ToUnixTimeMilliseconds() / MillisecondsPerSecond >= first.End / MillisecondsPerSecond)
            _periods.RemoveAt(0);

        Current = _periods is [var (start, end), ..]
            ? (Util.UnixTimeStampInMsecsToDateTime(start), Util.UnixTimeStampInMsecsToDateTime(end))
            : null;
    }
}
