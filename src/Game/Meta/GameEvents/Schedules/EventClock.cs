using FBConfig;
using Tilewind.Config;
using Tilewind.Core.Time;

namespace Tilewind.Meta.GameEvents.Schedules;

/// <summary>The clock and the relative timeline of one table of events.</summary>
public sealed class EventClock(TimeManager timeManager) : ISchedulableDataProvider
{
    private readonly List<(int SortIndex, int Days)> _relativeSlots = [];

    /// <summary>A copy of the row, so that reading the clock allocates nothing.</summary>
    private GameEventMetaConfigT _metaConfig = new();

    /// <summary>True lets the relative timeline ignore <c>UtcMinuteToStart</c>, as races and team events do.</summary>
    public bool TimelineStartsOnFullHour { get; init; }

    public int TotalRelativeDuration { get; private set; }

    /// <summary>Takes the settings and the rows that share the timeline. Call it whenever either changes.</summary>
    public void Configure<TRow>(GameEventMetaConfig metaConfig, IEnumerable<TRow> rows)
        where TRow : ISchedulableConfig
    {
        _metaConfig = metaConfig.IsNull() ? new GameEventMetaConfigT() : metaConfig.UnPack();
        _relativeSlots.Clear();
        _relativeSlots.AddRange(rows
            .Where(static row => SchedulableConfigUtils.TypeOf(row) == SchedulingType.Relative)
            .Select(static row => (row.RelativeSortIndex, row.DurationInDays)));
        TotalRelativeDuration = _relativeSlots.Sum(static slot => slot.Days);
    }

    public DateTime GetCurrentUtcDateTime() =>
        timeManager.GetCurrentDateTime().AddSeconds(_metaConfig.DebugLocalTimeOffsetInSeconds);

    public int GetTotalPrecedingDuration(int relativeSortIndex) =>
        _relativeSlots.Where(slot => slot.SortIndex < relativeSortIndex).Sum(static slot => slot.Days);

    /// <summary>Without a configured first day, the timeline begins on the first day of Unix time.</summary>
    public DateTime GetRelativeTimelineStart()
    {
        (int hour, int minute) = GetUtcHourAndMinuteToStart();
        DateTime firstDay = _metaConfig.RelativeTimelineStart is { } day
            ? new DateTime(day.Year, day.Month, day.Day, 0, 0, 0, DateTimeKind.Utc)
            : DateTime.UnixEpoch;
        return firstDay + new TimeSpan(hour, TimelineStartsOnFullHour ? 0 : minute, 0);
    }

    public (int Hour, int Minute) GetUtcHourAndMinuteToStart() => (_metaConfig.UtcHourToStart, _metaConfig.UtcMinuteToStart);
}
