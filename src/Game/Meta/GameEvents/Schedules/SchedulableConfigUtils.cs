/*
 * Computes when scheduled events start and end, and whether a moment lies within a run. TypeOf
 * reads the scheduling type of a row, a start method for that type finds the run, and EndOf adds
 * the duration. The provider supplies the clock, the daily start time and the shared cycle of
 * relative events. Rows without a known type give DateTime.MinValue, false or zero. Backend
 * leaderboards go by the period that they carry, and the only state kept here is the cache of
 * parsed weekday lists.
 */
using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Backend.Records.Leaderboards;
using Tilewind.Core;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.GameEvents.Schedules;

/// <summary>Turns rows of the configuration into times.</summary>
public static class SchedulableConfigUtils
{
    private const int DaysPerWeek = 7;
    /// <summary>
    /// One week in seconds, the limit up to which IsYetToBegin accepts a start that lies ahead.
    /// </summary>
    private const double LongestLeadSeconds = DaysPerWeek * Util.SECONDS_IN_A_DAY;

    /// <summary>
    /// Keyed by the schedule text as written, ignoring case, so each text is split and parsed only
    /// when first seen.
    /// </summary>
    private static readonly ProcessValue<Dictionary<string, DayOfWeek[]>> s_weekdayCache =
        ProcessValue<Dictionary<string, DayOfWeek[]>>.MadeBy(static () => new(StringComparer.OrdinalIgnoreCase));

    /// <summary>The start of the run that is under way or was the last one.</summary>
    public static DateTime GetLastStartTime(ISchedulableConfig config, ISchedulableDataProvider provider) =>
        TypeOf(config) switch
        {
            SchedulingType.Absolute => GetAbsoluteStart(config, provider),
            SchedulingType.Relative => GetLastRelativeStart(config, provider),
            SchedulingType.Weekday => GetWeekdayStart(config, provider),
            SchedulingType.Debug => GetDebugStart(config, provider),
            _ => DateTime.MinValue,
        };

    /// <summary>The end of the run that is under way or was the last one.</summary>
    public static DateTime GetEndTime(ISchedulableConfig config, ISchedulableDataProvider provider) =>
        TypeOf(config) == SchedulingType.None ? DateTime.MinValue : EndOf(config, GetLastStartTime(config, provider));

    /// <summary>
    /// An absolute event has a single start, which is returned even when it has passed. Debug runs
    /// follow each other directly, so the end of one is the start of the next.
    /// </summary>
    public static DateTime GetNextStartTime(ISchedulableConfig config, ISchedulableDataProvider provider) => TypeOf(config) switch
    {
        SchedulingType.Absolute => GetAbsoluteStart(config, provider),
        SchedulingType.Relative => GetNextRelativeStart(config, provider, graceDays: 0),
        SchedulingType.Weekday => GetWeekdayStart(config, provider).AddDays(DaysPerWeek),
        SchedulingType.Debug => GetEndTime(config, provider),
        _ => DateTime.MinValue,
    };

    /// <summary>The end of the run that is under way, or else of the next one.</summary>
    public static DateTime GetNextEndTime(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        if (!IsScheduled(config))
            return DateTime.MinValue;

        // The grace period equals the duration, so a run under way is still chosen. With a 10-day
        // cycle, a start on day 3 and 4 days of length, day 5 gives the end on day 7, but day 8
        // gives day 17.
        if (TypeOf(config) == SchedulingType.Relative)
            return EndOf(config, GetNextRelativeStart(config, provider, graceDays: config.DurationInDays));

        DateTime end = GetEndTime(config, provider);
        // The last weekly run may be over already, and then the next one ends exactly a week
        // later. An absolute end is returned even if it has passed.
        return TypeOf(config) == SchedulingType.Weekday && end <= provider.GetCurrentUtcDateTime()
            ? end.AddDays(DaysPerWeek)
            : end;
    }

    /// <summary>Whether a moment lies in the current run, which includes its start and excludes its end.</summary>
    public static bool DoesMyTimeSpanContain(
        ISchedulableConfig config,
        ISchedulableDataProvider provider,
        DateTime now,
        int additionalStartOffsetInSeconds = 0,
        int additionalEndOffsetInSeconds = 0)
    {
        if (!IsScheduled(config))
            return false;

        // Takes this cycle's start even if it lies ahead. GetLastStartTime would go back a cycle
        // then, and a negative start offset could not admit the time just before the run.
        DateTime start = TypeOf(config) == SchedulingType.Relative
            ? GetRelativeStart(config, provider, cycleOffset: 0)
            : GetLastStartTime(config, provider);
        // Offsets shift the edges: a start offset of -3600 opens the span an hour early, and an
        // end offset of 3600 closes it an hour late.
        return (now - start).TotalSeconds >= additionalStartOffsetInSeconds
            && (now - EndOf(config, start)).TotalSeconds < additionalEndOffsetInSeconds;
    }

    /// <summary>
    /// Zero once the run is over. For an absolute event that has yet to start, the wait before the
    /// start is included.
    /// </summary>
    public static TimeSpan GetTimeLeft(ISchedulableConfig config, ISchedulableDataProvider provider) =>
        IsScheduled(config) ? TimeUntil(GetEndTime(config, provider), provider.GetCurrentUtcDateTime()) : TimeSpan.Zero;

    /// <summary>Whether a moment lies in the current period of a backend leaderboard.</summary>
    public static bool DoesMyTimeSpanContain(
        BrainCloudLeaderboardConfig config, DateTime now, int startOffsetInSeconds = 0, int endOffsetInSeconds = 0)
    {
        if (!Rotates(config))
        {
            QzvDebug.LogError(LogCat.Scheduling, "Unhandled leaderboard rotation type: " + config.RotationType);
            return false;
        }

        // A leaderboard without a current period contains no moment. The start is included and the
        // end is not, so adjoining periods do not overlap.
        return config.CurrentPeriod is { } period
            && Util.UnixTimeStampInMsecsToDateTime(period.StartingAt).AddSeconds(startOffsetInSeconds) <= now
            && now < Util.UnixTimeStampInMsecsToDateTime(period.EndingAt).AddSeconds(endOffsetInSeconds);
    }

    public static TimeSpan GetTimeLeft(BrainCloudLeaderboardConfig config, DateTime now)
    {
        // An unknown rotation gives zero without a log entry, while a rotating leaderboard that
        // lacks its period is logged below.
        if (!Rotates(config))
            return TimeSpan.Zero;

        if (config.CurrentPeriod is { } period)
            return TimeUntil(Util.UnixTimeStampInMsecsToDateTime(period.EndingAt), now);

        QzvDebug.LogError(
            LogCat.Scheduling, "WEEKLY leaderboard config is missing CurrentPeriod which is not supposed to happen");
        return TimeSpan.Zero;
    }

    /// <summary>Whether a launched event has yet to begin, because the clock has gone back a little since the launch.</summary>
    /// <remarks>It keeps its state until then. A start still further ahead means that the clock was wrong at the launch.</remarks>
    /// <param name="launchedStart">The start of the run for which the event was launched, in Unix seconds.</param>
    /// <param name="now">The current time.</param>
    public static bool IsYetToBegin(double launchedStart, DateTime now) =>
        launchedStart - now.ToUnixTimeSeconds() is > 0 and < LongestLeadSeconds;

    /// <summary>Returns zero for a moment that has passed.</summary>
    public static TimeSpan TimeUntil(DateTime moment, DateTime now) => moment > now ? moment - now : TimeSpan.Zero;

    /// <summary>The name must match exactly; any other text means <see cref="SchedulingType.None"/>.</summary>
    public static SchedulingType TypeOf(ISchedulableConfig config) => config.SchedulingType switch
    {
        nameof(SchedulingType.Absolute) => SchedulingType.Absolute,
        nameof(SchedulingType.Relative) => SchedulingType.Relative,
        nameof(SchedulingType.Weekday) => SchedulingType.Weekday,
        nameof(SchedulingType.Debug) => SchedulingType.Debug,
        _ => SchedulingType.None,
    };

    /// <summary>
    /// Keeps the order of the text, which matters because GetWeekdayStart takes the first day as
    /// the start. The returned array is the cached one, so callers must not change it.
    /// </summary>
    public static DayOfWeek[] GetActiveDays(string? scheduleKey, string uid)
    {
        const StringSplitOptions options = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;
        if (scheduleKey is not null && s_weekdayCache.Value.TryGetValue(scheduleKey, out DayOfWeek[]? known))
            return known;

        string[] names = scheduleKey?.Split(',', options) ?? [];
        // Null, empty text and text of only commas or blanks all end here, before anything is
        // cached.
        if (names.Length == 0)
            throw new ArgumentException("WeekdaysSchedule missing for " + uid);

        // The key cannot be null here, since a null key gave no names. A name that does not parse
        // counts as Sunday.
        return s_weekdayCache.Value[scheduleKey!] = Array.ConvertAll(
            names, static name => Enum.TryParse(name, ignoreCase: true, out DayOfWeek day) ? day : DayOfWeek.Sunday);
    }

    /// <summary>The last time that it was this day and time of day; seconds do not count.</summary>
    public static DateTime GetPreviousEdgeTime(DateTime now, int startHour, int startMinute, DayOfWeek edgeDay)
    {
        var timeOfDay = new TimeSpan(startHour, startMinute, 0);
        // Adding a week keeps the remainder from being negative. On a Wednesday (3) with Friday
        // (5) as the edge, (3 - 5 + 7) % 7 goes back 5 days.
        int days = (now.DayOfWeek - edgeDay + DaysPerWeek) % DaysPerWeek;
        // On the edge day itself but before the start time, the last edge was a full week ago. At
        // the exact time it is today.
        if (days == 0 && now.TimeOfDay < timeOfDay)
            days = DaysPerWeek;

        return now.Date + timeOfDay - TimeSpan.FromDays(days);
    }

    private static bool Rotates(BrainCloudLeaderboardConfig config) => config.RotationType is "DAILY" or "WEEKLY" or "ADHOC";

    private static bool IsScheduled(ISchedulableConfig config)
    {
        if (TypeOf(config) != SchedulingType.None)
            return true;

        QzvDebug.LogErrorFormat(LogCat.Scheduling, "Scheduling type is {0} for game event {1}", SchedulingType.None, config.Uid);
        return false;
    }

    /// <summary>
    /// For debug events the duration counts minutes instead of days.
    /// </summary>
    private static DateTime EndOf(ISchedulableConfig config, DateTime start) =>
        TypeOf(config) == SchedulingType.Debug ? start.AddMinutes(config.DurationInDays) : start.AddDays(config.DurationInDays);

    /// <summary>This cycle's start until it is more than some days past, then the next cycle's.</summary>
    private static DateTime GetNextRelativeStart(ISchedulableConfig config, ISchedulableDataProvider provider, int graceDays)
    {
        DateTime current = GetRelativeStart(config, provider, cycleOffset: 0);
        // A start that is exactly now, with no grace, still counts as the next one.
        return current.AddDays(graceDays) >= provider.GetCurrentUtcDateTime()
            ? current
            : GetRelativeStart(config, provider, cycleOffset: 1);
    }

    private static DateTime GetAbsoluteStart(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        if (config.AbsoluteStartTime is not { } date)
        {
            QzvDebug.LogError(LogCat.Scheduling, "Absolute time is null for game event " + config.Uid);
            return DateTime.MinValue;
        }

        (int hour, int minute) = provider.GetUtcHourAndMinuteToStart();
        // Only the date comes from the row; the time of day is the one shared by the provider's
        // table.
        return new DateTime(date.Year, date.Month, date.Day, hour, minute, 0, DateTimeKind.Utc);
    }

    private static DateTime GetLastRelativeStart(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        // Before this cycle's start, the last run belongs to the cycle before.
        DateTime current = GetRelativeStart(config, provider, cycleOffset: 0);
        return current < provider.GetCurrentUtcDateTime() ? current : GetRelativeStart(config, provider, cycleOffset: -1);
    }

    private static DateTime GetRelativeStart(ISchedulableConfig config, ISchedulableDataProvider provider, int cycleOffset)
    {
        DateTime timelineStart = provider.GetRelativeTimelineStart();
        double days = (provider.GetCurrentUtcDateTime() - timelineStart).TotalDays;
        // Only logs and goes on; up to one cycle before the timeline starts, the division below
        // still gives cycle 0.
        if (days < 0)
            QzvDebug.LogError(LogCat.Scheduling, $"RelativeTimelineStart is in the future. It is UTC {timelineStart}");

        int length = provider.TotalRelativeDuration;
        // Whole cycles that have passed; an empty timeline stays at cycle 0 to avoid a division by
        // zero.
        int cycle = length == 0 ? 0 : (int)days / length;
        int preceding = provider.GetTotalPrecedingDuration(config.RelativeSortIndex);
        // On day 25 of a 10-day timeline the cycle is 2, so an event with 3 preceding days starts
        // on day 23. An offset of -1 gives day 13, and 1 gives day 33.
        return timelineStart.AddDays(preceding + (length * (cycle + cycleOffset)));
    }

    private static DateTime GetWeekdayStart(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        (int hour, int minute) = provider.GetUtcHourAndMinuteToStart();
        // Only the first listed day begins a run; the length comes from the duration, not from the
        // other days.
        DayOfWeek first = GetActiveDays(config.WeekdaysSchedule, config.Uid)[0];
        return GetPreviousEdgeTime(provider.GetCurrentUtcDateTime(), hour, minute, first);
    }

    private static DateTime GetDebugStart(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        DateTime now = provider.GetCurrentUtcDateTime();
        // Minutes since the current run began, counted from the full hour. A duration of 15 at
        // 10:37 leaves 7, so the run began at 10:30. Zero has its own case because a remainder by
        // zero would throw, and goes back to the full hour.
        int rest = config.DurationInDays switch
        {
            0 => now.Minute,
            -1 => 0,
            int minutes => now.Minute % minutes,
        };
        return now.Date.AddHours(now.Hour).AddMinutes(now.Minute - rest);
    }
}
