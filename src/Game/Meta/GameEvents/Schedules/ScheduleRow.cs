using FBConfig;

namespace Tilewind.Meta.GameEvents.Schedules;

/// <summary>A copy of a row's schedule. Unlike the row, it can be read at every tick without allocating its strings.</summary>
public sealed class ScheduleRow(ISchedulableConfig row) : ISchedulableConfig
{
    public string Uid { get; } = row.Uid;

    public string? SchedulingType { get; } = row.SchedulingType;

    public DayMonthYear? AbsoluteStartTime { get; } = row.AbsoluteStartTime;

    public int DurationInDays { get; } = row.DurationInDays;

    public string? WeekdaysSchedule { get; } = row.WeekdaysSchedule;

    public int RelativeSortIndex { get; } = row.RelativeSortIndex;
}
