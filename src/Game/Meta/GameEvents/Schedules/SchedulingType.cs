namespace Tilewind.Meta.GameEvents.Schedules;

/// <summary>How a row of the configuration says when it runs. Rows hold the names.</summary>
public enum SchedulingType
{
    None = 0,
    Absolute = 1,

    /// <summary>Takes its turn in a cycle that restarts when all events had theirs.</summary>
    Relative = 2,
    Weekday = 3,

    /// <summary>Counts its days as minutes.</summary>
    Debug = 4,
}
