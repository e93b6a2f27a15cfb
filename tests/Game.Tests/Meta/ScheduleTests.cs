/*
 * Checks the window calculations for relative, weekday and absolute schedules. The test class is
 * itself the data provider, so the clock, the cycle length and the start hour that the
 * calculations ask for come from the members below. Each case sets the clock first and then
 * compares all results for one packed config row.
 */
using Engine.Testing;
using FBConfig;
using Tilewind.DevTools.Boards;
using Tilewind.Meta.GameEvents.Schedules;

namespace Tilewind.Tests.Meta;

public sealed class ScheduleTests : ISchedulableDataProvider
{
    private static readonly DateTime s_monday = new(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private DateTime _now;

    public int TotalRelativeDuration => 10;

    /// <summary>All times are days after the first Monday's 08:00. The relative row has days 4 to 7 of a cycle of ten.</summary>
    [Theory]
    [InlineData("Relative", 5.5, true, 4, 14, 7)]
    [InlineData("Relative", 8, false, 4, 14, 17)]
    [InlineData("Relative", 2, false, -6, 4, 7)]
    [InlineData("Weekday", 4, true, 4, 11, 7)]
    [InlineData("Weekday", 3.999, false, -3, 4, 7)]
    [InlineData("Weekday", 6.5, true, 4, 11, 7)]
    [InlineData("Weekday", 7, false, 4, 11, 14)]
    [InlineData("Absolute", 4, true, 4, 4, 7)]
    [InlineData("Absolute", 7, false, 4, 4, 7)]
    public void A_window_includes_its_start_and_excludes_its_end(
        string type, double now, bool isInside, double lastStart, double nextStart, double nextEnd)
    {
        using var stage = new TestStage();
        // Must be set before the calls below, since those that take no time read it through the
        // provider.
        _now = Day(now);
        // One row serves all three types. The weekdays and the absolute date both start on Friday
        // 5 January, day 4, and the three adjoining weekdays form one window: on day 6.5 the last
        // start is still day 4.
        GameEventConfig row = SampleEvent.Pack(new GameEventConfigT
        {
            Uid = "cup",
            SchedulingType = type,
            DurationInDays = 3,
            WeekdaysSchedule = "Friday,Saturday,Sunday",
            AbsoluteStartTime = new DayMonthYearT { Day = 5, Month = 1, Year = 2024 },
        });

        Assert.Equal(isInside, SchedulableConfigUtils.DoesMyTimeSpanContain(row, this, _now));
        Assert.Equal(Day(lastStart), SchedulableConfigUtils.GetLastStartTime(row, this));
        Assert.Equal(Day(nextStart), SchedulableConfigUtils.GetNextStartTime(row, this));
        // Inside a window this is the end of the running one, so it can lie before the next start:
        // on day 5.5 the end is 7 and the start 14. An absolute window keeps its only dates after
        // it has passed.
        Assert.Equal(Day(nextEnd), SchedulableConfigUtils.GetNextEndTime(row, this));
        Assert.Equal(isInside ? Day(nextEnd) - _now : TimeSpan.Zero, SchedulableConfigUtils.GetTimeLeft(row, this));
    }

    public DateTime GetCurrentUtcDateTime() => _now;

    /// <summary>
    /// Four days precede the row in the cycle of ten, so on day 2 its last start was day -6.
    /// </summary>
    public int GetTotalPrecedingDuration(int relativeSortIndex) => 4;

    public DateTime GetRelativeTimelineStart() => Day(0);

    public (int Hour, int Minute) GetUtcHourAndMinuteToStart() => (8, 0);

    private static DateTime Day(double days) => s_monday.AddHours(8).AddDays(days);
}
