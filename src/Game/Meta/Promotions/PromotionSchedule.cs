using FBConfig;
using Tilewind.Core;
using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Promotions;

/// <summary>The dates and the weekly window of a promotion, in Unix seconds.</summary>
/// <remarks>
/// Times on the device's clock are converted by subtracting the zone's offset from a number of seconds, so the first and the last
/// representable date, which stand for open ends, cannot overflow.
/// </remarks>
internal sealed class PromotionSchedule
{
    private const int DaysPerWeek = 7;

    private readonly List<DayOfWeek>? _activeWeekDays;
    private readonly DateTime _startDateTime;
    private readonly DateTime _endDateTime;

    /// <exception cref="ArgumentOutOfRangeException">The start or the end is no calendar date.</exception>
    public PromotionSchedule(UnifiedPromotionConfigT row)
    {
        if (!string.IsNullOrEmpty(row.WeeklySchedule))
        {
            _activeWeekDays =
                [.. row.WeeklySchedule.Split(',').Select(static day => day.Trim().TryParseToEnum<DayOfWeek>(ignoreCase: true))];
        }

        _startDateTime = ToDateTime(row.StartTime, DateTime.MinValue);
        _endDateTime = ToDateTime(row.EndTime, DateTime.MaxValue);
    }

    public bool IsCycled => _activeWeekDays is not null;

    public double Start => ToSeconds(_startDateTime);

    public double End => ToSeconds(_endDateTime);

    /// <summary>Returns the earliest weekly window that ends after now; without weekdays, the whole period.</summary>
    public (double Start, double End) GetCurrentWindow(double now)
    {
        if (_activeWeekDays is not [DayOfWeek first, ..])
            return (Start, End);

        DayOfWeek last = _activeWeekDays[^1];
        int lastDay = (int)last + (last > first ? 0 : DaysPerWeek);
        DateTime today = Util.UnixTimeStampToDateTime(now).Date;
        DateTime sunday = today.AddDays(-(int)today.DayOfWeek - (2 * DaysPerWeek));
        while (At(sunday.AddDays(lastDay), _endDateTime) <= now)
            sunday = sunday.AddDays(DaysPerWeek);

        return (At(sunday.AddDays((int)first), _startDateTime), At(sunday.AddDays(lastDay), _endDateTime));
    }

    private static double At(DateTime day, DateTime time) =>
        ToSeconds(new DateTime(day.Year, day.Month, day.Day, time.Hour, time.Minute, 0, time.Kind));

    private static DateTime ToDateTime(DayMonthYearT? date, DateTime openEnd) => date is null
        ? DateTime.SpecifyKind(openEnd, DateTimeKind.Local)
        : DateTime.SpecifyKind(
            new DateTime(date.Year, date.Month, date.Day, date.Hour, date.Minute, 0),
            date.UseLocalTime ? DateTimeKind.Local : DateTimeKind.Utc);

    private static double ToSeconds(DateTime time)
    {
        long seconds = (time.Ticks / TimeSpan.TicksPerSecond) - (DateTime.UnixEpoch.Ticks / TimeSpan.TicksPerSecond);
        if (time.Kind == DateTimeKind.Utc)
            return seconds;

        TimeZoneInfo zone = GameLoop.Current.Clock.LocalTimeZone;
        return seconds - zone.GetUtcOffset(DateTime.SpecifyKind(time, DateTimeKind.Unspecified)).TotalSeconds;
    }
}
