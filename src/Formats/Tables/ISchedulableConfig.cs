namespace FBConfig;

/// <summary>A row that says when something runs: an event or a theme.</summary>
public interface ISchedulableConfig
{
    string Uid { get; }

    /// <summary>"Absolute", "Relative", "Weekday" or "Debug".</summary>
    string? SchedulingType { get; }

    DayMonthYear? AbsoluteStartTime { get; }

    int DurationInDays { get; }

    string? WeekdaysSchedule { get; }

    int RelativeSortIndex { get; }
}
