using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.GameEvents.Schedules;

/// <summary>Turns rows of the configuration into times.</summary>
public static class SchedulableConfigUtils
{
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

    public static SchedulingType TypeOf(ISchedulableConfig config) => config.SchedulingType.TryParseToEnum<SchedulingType>();

    public static DayOfWeek[] GetActiveDays(string? scheduleKey, string uid)
    {
        const StringSplitOptions options = StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries;
        if (scheduleKey is not null && s_weekdayCache.Value.TryGetValue(scheduleKey, out DayOfWeek[]? known))
            return known;

        string[] names = scheduleKey?.Split(',', options) ?? [];
        if (names.Length == 0)
            throw new ArgumentException("WeekdaysSchedule missing for " + uid);

        return s_weekdayCache.Value[scheduleKey!] = Array.ConvertAll(
            names, static name => Enum.TryParse(name, ignoreCase: true, out DayOfWeek day) ? day : DayOfWeek.Sunday);
    }

    /// <summary>The last time that it was this day and time of day; seconds do not count.</summary>
    public static DateTime GetPreviousEdgeTime(DateTime now, int startHour, int startMinute, DayOfWeek edgeDay)
    {
        var timeOfDay = new TimeSpan(startHour, startMinute, 0);
        int days = (now.DayOfWeek - edgeDay + 7) % 7;
        if (days == 0 && now.TimeOfDay < timeOfDay)
            days = 7;

        return now.Date + timeOfDay - TimeSpan.FromDays(days);
    }

    private static DateTime GetAbsoluteStart(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        if (config.AbsoluteStartTime is not { } date)
        {
            QzvDebug.LogError(LogCat.Scheduling, "Absolute time is null for game event " + config.Uid);
            return DateTime.MinValue;
        }

        (int hour, int minute) = provider.GetUtcHourAndMinuteToStart();
        return new DateTime(date.Year, date.Month, date.Day, hour, minute, 0, DateTimeKind.Utc);
    }

    private static DateTime GetLastRelativeStart(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        DateTime current = GetRelativeStart(config, provider, cycleOffset: 0);
        return current < provider.GetCurrentUtcDateTime() ? current : GetRelativeStart(config, provider, cycleOffset: -1);
    }

    private static DateTime GetRelativeStart(ISchedulableConfig config, ISchedulableDataProvider provider, int cycleOffset)
    {
        DateTime timelineStart = provider.GetRelativeTimelineStart();
        double days = (provider.GetCurrentUtcDateTime() - timelineStart).TotalDays;
        if (days < 0)
            QzvDebug.LogError(LogCat.Scheduling, $"RelativeTimelineStart is in the future. It is UTC {timelineStart}");

        int length = provider.TotalRelativeDuration;
        int cycle = length == 0 ? 0 : (int)days / length;
        int preceding = provider.GetTotalPrecedingDuration(config.RelativeSortIndex);
        return timelineStart.AddDays(preceding + (length * (cycle + cycleOffset)));
    }

    private static DateTime GetWeekdayStart(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        (int hour, int minute) = provider.GetUtcHourAndMinuteToStart();
        DayOfWeek first = GetActiveDays(config.WeekdaysSchedule, config.Uid)[0];
        return GetPreviousEdgeTime(provider.GetCurrentUtcDateTime(), hour, minute, first);
    }

    private static DateTime GetDebugStart(ISchedulableConfig config, ISchedulableDataProvider provider)
    {
        DateTime now = provider.GetCurrentUtcDateTime();
        int rest = config.DurationInDays switch
        {
            0 => now.Minute,
            -1 => 0,
            int minutes => now.Minute % minutes,
        };
        return now.Date.AddHours(now.Hour).AddMinutes(now.Minute - rest);
    }
}
