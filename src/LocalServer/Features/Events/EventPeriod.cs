using FBConfig;

namespace Tilewind.LocalServer.Features.Events;

/// <summary>One window of an event's schedule, in Unix seconds. It includes its start and excludes its end.</summary>
public readonly record struct EventPeriod(long Start, long End)
{
    private const long Minute = 60;
    private const long Day = 24 * 60 * Minute;
    private const int DaysPerWeek = 7;

    /// <summary>
    /// Names the period to clients. It is the minute of the start, so an old period can be found again from it.
    /// </summary>
    public int Version => (int)(Start / Minute);

    /// <summary>Returns the window that runs now or ran last. Before a row's only window, it returns that one.</summary>
    public static EventPeriod Latest(ISchedulableConfig row, World world)
    {
        (long origin, long cycle) = RhythmOf(row, world.Tables);
        return From(row, cycle == 0 ? origin : origin + (cycle * (long)Math.Floor((world.Now - origin) / cycle)));
    }

    /// <summary>Returns the windows that have not ended, in order. It is endless for a row that repeats.</summary>
    public static IEnumerable<EventPeriod> Coming(ISchedulableConfig row, World world)
    {
        long cycle = RhythmOf(row, world.Tables).Cycle;
        EventPeriod period = Latest(row, world);
        do
        {
            if (period.End > world.Now)
                yield return period;

            period = From(row, period.Start + cycle);
        }
        while (cycle > 0);
    }

    public static EventPeriod WithVersion(ISchedulableConfig row, int version) => From(row, version * Minute);

    public bool Contains(double time) => Start <= time && time < End;

    /// <summary>Returns the period as answers carry it.</summary>
    public object Describe() => new { versionId = Version, startingAt = Start * 1000, endingAt = End * 1000 };

    private static EventPeriod From(ISchedulableConfig row, long start) =>
        new(start, start + (row.DurationInDays * (row.SchedulingType == "Debug" ? Minute : Day)));

    /// <summary>Returns the start of one window, and the seconds between starts; 0 for a row that runs once.</summary>
    private static (long Origin, long Cycle) RhythmOf(ISchedulableConfig row, ServerTables tables)
    {
        GameEventMetaConfig meta = tables.Rows<GameEventMetaConfig>()["default"];
        long timeOfDay = ((meta.UtcHourToStart * 60) + meta.UtcMinuteToStart) * Minute;
        switch (row.SchedulingType)
        {
            case "Weekday":
                DayOfWeek first = Enum.Parse<DayOfWeek>(row.WeekdaysSchedule!.Split(',')[0], ignoreCase: true);
                return (((first - DateTime.UnixEpoch.DayOfWeek) * Day) + timeOfDay, DaysPerWeek * Day);
            case "Relative":
                List<GameEventConfig> turns =
                    [.. tables.Rows<GameEventConfig>().Values.Where(static turn => turn.SchedulingType == "Relative")];
                long before = turns.Where(turn => turn.RelativeSortIndex < row.RelativeSortIndex)
                    .Sum(static turn => turn.DurationInDays);
                return (MidnightOf(meta.RelativeTimelineStart) + (before * Day) + timeOfDay,
                    turns.Sum(static turn => turn.DurationInDays) * Day);
            case "Debug":
                return (0, row.DurationInDays * Minute);
            default:
                return (MidnightOf(row.AbsoluteStartTime) + timeOfDay, 0);
        }
    }

    private static long MidnightOf(DayMonthYear? date) =>
        date is { } day ? new DateTimeOffset(day.Year, day.Month, day.Day, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds() : 0;
}
